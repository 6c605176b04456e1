/*
 * Checks that each type of link opens the right page with the right arguments, and that the same
 * type can lead elsewhere in another type of plant. The related id is "7" throughout, so it can be
 * traced into the arguments; type 6 uses the machine's id instead.
 */
import { expect, test, vi } from 'vitest';
import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';
import { onTapLink } from './taskLinks';

test.each<[linkType: string, SystemType, page: string, args: object]>([
  ['0', 'IMM', '/ProductDetailPage', { productId: '7', canEdit: true, onlyEdit: true }],
  ['1', 'IMM', '/MoldEditManagePage', { mouldId: '7', onlyEdit: true }],
  ['2', 'IMM', '/IMMPlanDetailPage', { planId: '7', isHasBOM: false, isChangeProduct: false, isNoEditItem: true }],
  ['2', 'CNC', '/CncPlanDetailPage', { planId: '7', isNoEdit: true }],
  ['2', 'ASSEMBLY', '/PlanDetailAssemblyPage', { planId: '7', isCanEdit: false, allocated: false, noRoute: false }],
  ['3', 'IMM', '/ImmTaskDetailPage', { taskNo: '7', isHome: true, taskStatus: 2, isShowHistoryQuestion: true }],
  ['3', 'CNC', '/CncTaskDetailPage', { taskNo: '7', isHome: true }],
  ['4', 'CNC', '/DeviceInstructionsPage', { title: '7', dataId: '7' }],
  ['5', 'ASSEMBLY', '/AssemblyParamDetailPage', { productLineId: 'M1', taskNo: 'T1', dataId: '7' }],
  ['6', 'ASSEMBLY', '/AssyProductionLineAddAndDetailPage', { isAdd: false, machineId: 'M1', onlyRead: true }],
])('a link of type %s leads, in a plant of type %s, to %s', (linkType, type, page, args) => {
  vi.spyOn(AccountUtils, 'getSystemType').mockReturnValue(type);
  // The spy is shared by all rows, so it is reset to forget earlier calls. It then resolves at
  // once, and no page is really opened.
  const open = vi.spyOn(Navigator, 'push').mockReset().mockResolvedValue(undefined);
  onTapLink({ linkType, relativeId: '7' }, 'M1', 'T1');
  // Comparing the whole list of calls also proves that there was exactly one. Only the first two
  // arguments of push are compared.
  expect(open.mock.calls.map(([name, given]) => [name, given])).toEqual([[page, args]]);
});
