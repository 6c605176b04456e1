/*
 * Checks that requests for lists give an empty array when the server sends an object in place of
 * the list. The table builds one request for each row, and the shared test body sends it with
 * `Http.send` replaced, so that nothing reaches a network.
 */
import { expect, test, vi } from 'vitest';

// This has to stand before the modules below are loaded, and so they come by `await import`:
// static imports would run ahead of the stub.
vi.stubGlobal('document', { createElement: () => ({}) });
const { Http } = await import('@/core_kit/http/Http');
const { DefectApi } = await import('./DefectApi');
const { EquipmentApi } = await import('./EquipmentApi');
const { HistoryIssuesApi } = await import('./HistoryIssuesApi');
const { MouldArchiveApi } = await import('./MouldArchiveApi');
const { OrganisationApi } = await import('./OrganisationApi');
const { RepairApi } = await import('./RepairApi');
const { StopApi } = await import('./StopApi');
const { TaskApi } = await import('./TaskApi');
const { TaskFormApi } = await import('./TaskFormApi');
const { TaskTransferApi } = await import('./TaskTransferApi');
const { TrialApi } = await import('./TrialApi');

// The requests are built while the tests are collected, but sent only in the body, after
// `serverIp` has been stored.
test.each([
  ['stops', StopApi.downtimeRecord({})],
  ['tasks on a machine', DefectApi.getAListTasksOnMac('1')],
  ['parts of a product', TaskFormApi.getBOMChildProduct('1')],
  ['customers', TaskFormApi.listCustomer({})],
  ['warnings of moulds', TaskApi.checkMoldStatus('1')],
  ['materials of a task', TaskTransferApi.findTaskMaterialInfo('1')],
  ['moulds', MouldArchiveApi.getMoldList()],
  ['uses of a mould', MouldArchiveApi.getMoldDetailedList('1', 1)],
  ['repairs', RepairApi.getFixList('device', 'Pre', {})],
  ['uses of a machine', EquipmentApi.getMachineDetailedList('1', 1)],
  ['repairs of a machine', EquipmentApi.getMachineEndDeviceList('1', 1)],
  ['repairs of a mould', HistoryIssuesApi.getFinishedMoldFixList('1', '1', 1)],
  ['repairs that a trial can follow', TrialApi.getMoldFixRecords({})],
  ['members of a department', OrganisationApi.getSubBranchData('branch', '1')],
])('where there are no %s, the server may send something else than a list', async (_, request) => {
  localStorage.setItem('serverIp', 'http://plant/');
  // The code is that of a good answer, yet `data` is the object `{"list":[]}`. Callers must get
  // `[]` from it.
  vi.spyOn(Http, 'send').mockResolvedValue({ status: 200, body: '{"code":"1","data":{"list":[]}}' });
  expect(await request.send()).toMatchObject({ code: '1', data: [] });
});
