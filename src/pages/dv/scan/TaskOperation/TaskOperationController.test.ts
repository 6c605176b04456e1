/*
 * Checks which page each operation of a scanned task opens, and with which arguments. Only the two
 * ends are replaced: Api.get answers from a table of canned data, and Navigator.push records its
 * call instead of opening a page. Between them the controller, the readers of the answers and the
 * route functions run as they are. Each test calls tap with the operation's label and whatever
 * should differ from the canned answers, then compares the recorded path and arguments.
 */
import { expect, test, vi } from 'vitest';
import { Navigator } from '@/core_kit/pages/Navigator';
import { Api } from '@/network/Api';
import { readResponse } from '@/network/ApiResponse';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';
import { TaskOperationController } from './TaskOperationController';

const record = { recordId: 'R1', qty: 12 };
const facts = { taskNo: 'T1', planNo: 'P1', productName: 'Lid' };
const task = { ...facts, machineId: 'M1', machineName: 'A01' };
/**
 * Another machine than the task's own M1, so a result shows whether it came from the scanned task
 * or from the later question where the task stands.
 */
const place = { macId: 'M2', macName: 'A02', macType: '0', taskState: '1', tourId: '7' };

/** Taps an operation of a scanned task: the page that it opens, with its arguments. */
async function tap(operation: string, answers: { task?: object; place?: object; modes?: string[] } = {}) {
  S.loaded = zh;
  vi.spyOn(Api, 'get').mockImplementation((path, reader) => {
    const data: Record<string, unknown> = {
      'v2/GET/scanCodeGetTask': { ...facts, macId: 'M1', macName: 'A01', taskStatus: '1', ...answers.task },
      'v1/GET/taskNavigateDynamic': { ...place, ...answers.place },
      'v2/GET/getTableAppSort': { workAppIdSort: '1,2,10,16' },
      'v1/GET/hasInterfacePermission': [
        { path: 'v2/GET/getTaskDetailInfo', hasPermission: 1 },
        { path: 'v2/POST/taskSingleCut', hasPermission: 1 },
      ],
    };
    // A path that is no plain string is taken for the question about report modes; the others are
    // looked up in the table.
    const answer = { code: '1', data: typeof path === 'string' ? data[path] : answers.modes };
    return { send: async () => readResponse(answer, reader) };
  });
  // One test may tap twice, and a second spy on the same method keeps the earlier calls. Without
  // the reset, calls[0] would still be the first tap's page.
  const open = vi.spyOn(Navigator, 'push').mockReset().mockResolvedValue(undefined);
  const args = { data: { objectType: 'taskNo', objectId: 'T1', companyId: '1' } };
  const controller = new TaskOperationController({ name: '', args, params: {}, close() {} });
  controller.onInit();
  // The controller sets its task last, after the functions, so the operations that depend on these
  // can be found from here on.
  await vi.waitUntil(() => controller.task);
  controller.operations.find(({ name }) => name === operation)!.onTap();
  await vi.waitUntil(() => open.mock.calls.length);
  return open.mock.calls[0]!.slice(0, 2);
}

// In state '2', for example, the details are told the number 1 but the inspection the string '1';
// in state '1' they are told 1 and '0'.
test.each([
  ['0', 0, '0'],
  ['1', 1, '0'],
  ['2', 1, '1'],
  ['3', 2, '2'],
])('tells other pages of a task in state %s', async (taskStatus, inDetail, inInspection) => {
  const answers = { task: { taskStatus } };
  expect(await tap('详情', answers)).toEqual([
    '/ImmTaskDetailPage',
    { taskNo: 'T1', isHome: true, taskStatus: inDetail, isShowHistoryQuestion: true },
  ]);
  expect(await tap('质量检验', answers)).toEqual([
    '/QualityCheckHomePage',
    { ...task, fromHome: '0', openFromScanTask: '1', taskStatus: inInspection },
  ]);
});

test('switches the machine on which the task now stands', async () => {
  expect(await tap('切单')).toEqual([
    '/HomeDetailPage',
    { machineId: 'M2', machineName: 'A02', machineType: '0', fromHome: '1', isTaskScan: '1', taskNo: 'T1', taskState: '1' },
  ]);
});

// State '2' is needed here: with the default '1' the task has not begun, and the tap would end in
// a toast without opening a page.
test('hands the task to its defects', async () => {
  expect(await tap('次品记录', { task: { taskStatus: '2' } })).toEqual([
    '/HomeQualityPage',
    { pushType: '2', machineId: 'M1', machineName: 'A01', taskNo: 'T1', qualityTaskData: { machineId: 'M1', ...facts } },
  ]);
});

test('reports on the production record, as the server sent it', async () => {
  expect(await tap('生产报工', { place: { productionRecord: record } })).toEqual([
    '/ReportWorkListPage',
    { taskNo: 'T1', isTaskScan: true, productName: 'Lid', chosenRecords: [record], tour: '7', showMoreBtn: true },
  ]);
});

// The second row has a last mode '3' that is not on offer, so the first one offered, '1', is
// taken; without modes the result is '0'.
test.each([
  [['1', '2'], '2', '2'],
  [['1', '2'], '3', '1'],
  [[], '2', '0'],
])('reports without a record: of the modes %j, the last one being %s, in mode %s', async (modes, lastMode, mode) => {
  localStorage.setItem('ReportModeIMM', lastMode);
  expect(await tap('生产报工', { modes })).toEqual([
    '/ReportWorkNoRecordPage',
    { mode, taskNo: 'T1', isTaskScan: true, productName: 'Lid', tour: '7' },
  ]);
});
