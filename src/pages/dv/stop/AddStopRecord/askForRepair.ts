/*
 * Finds out whether a stop can lead on to a repair, and hands back a function that opens it. The
 * repair process of the target is read first, because it decides for which path the user needs
 * permission.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { StopStartRecordEntity } from '@/entity/stop/StopStartRecordEntity';
import { RepairApi } from '@/network/api/RepairApi';
import { PermissionUtil } from '@/page_kit/action/PermissionUtil';
import { goOffFixPage } from '@/router/RepairRoute';

/** Of the mould, or of the machine. */
type Repair = '1' | '2';
export const isRepair = (code: string): code is Repair => code === '1' || code === '2';

interface StoppedMachine {
  id: string;
  name: string;
  memo: string | null;
}

/** What opens the repair that a stop calls for; nothing when the user may not ask for one. */
export async function askForRepair(
  page: DvPageController,
  repair: Repair,
  mould: StopStartRecordEntity['mold'],
  { id, name, memo }: StoppedMachine,
) {
  const isMould = repair === '1';
  const target = isMould ? 'mold' : 'device';
  const { code, data } = await page.send(RepairApi.getFixProcess(target));
  if (code !== '1' || !data) return;
  const { processType } = data;
  // Repair '1' with processType '0' gives moldFix/v2/POST/submitFixRecords; repair '2' with
  // another type gives deviceFix/v2/POST/addFixApply. The same string is used to look up the
  // answer.
  const path = `${target}Fix/v2/POST/${processType === '0' ? 'submitFixRecords' : 'addFixApply'}`;
  if (!(await PermissionUtil.apply(page, [path]))?.get(path)) return;
  const object = isMould
    ? { objId: mould?.mouldId, objName: mould?.mouldName }
    : { objId: id, objName: name, sysType: AccountUtils.getSystemType() };
  // Nothing is opened yet: the caller passes this function on together with the response of the
  // stop.
  return () => goOffFixPage(target, { processType, memo, ...object });
}
