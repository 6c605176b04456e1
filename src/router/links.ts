/*
 * Decides whether a link from outside the app's own pages can be opened, before anything is
 * navigated to. A link is refused when its page takes its content from another page, or when the
 * one parameter that page depends on is absent or empty; what remains is left to Navigator to
 * confirm. The parameters go by the names that links use, such as macId, and since inOurWords adds
 * our names beside those instead of replacing them, a link passes this check before or after that
 * step.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

/** What a link has to name for its page to have anything to show. A page without an entry needs nothing. */
const needs: Record<string, string> = {
  '/AllotTaskPage': 'planId',
  '/AnalyzeSolutionPage': 'unqualifiedId',
  '/AssemblyParamDetailPage': 'productLineId',
  '/AssyEditTaskPage': 'taskNo',
  '/AssyTaskDetailPage': 'taskNo',
  '/AssyTaskTransferPage': 'taskNo',
  '/CallDetail': 'callId',
  '/CncEditTaskPage': 'taskNo',
  '/CncParamDetailPage': 'deviceId',
  '/CncTaskDetailPage': 'taskNo',
  '/CncTaskTransferPage': 'taskNo',
  '/DeleteBomPlanOrderPage': 'planId',
  '/DeviceInstructionsPage': 'dataId',
  '/DeviceOperationPage': 'macId',
  '/FilePreview': 'url',
  '/FixMacComplexDetailPage': 'fixRecordId',
  '/FixMacComplexEditPage': 'recordId',
  '/FixMoldComplexDetailPage': 'fixRecordId',
  '/FixMoldComplexEditPage': 'recordId',
  '/HandStopRecordList': 'macId',
  '/HelpMacAlarmRecordPage': 'helpMacId',
  '/HelpMacChangeRecordPage': 'helpMacId',
  '/HelpMacDetailPage': 'macId',
  '/HomeDetailPage': 'macId',
  '/ImmBulkEditPage': 'taskNo',
  '/ImmEditTaskPage': 'taskNo',
  '/IMMPlanDetailPage': 'planId',
  '/ImmTaskDetailPage': 'taskNo',
  '/MacMaintainDetailsPage': 'maintenanceId',
  '/MacSpotCheckTaskDetail': 'spotCheckId',
  '/MoldMaintainDetailsPage': 'maintenanceId',
  '/MoldOperationPage': 'moldId',
  '/MoldSpotCheckDetailPage': 'spotCheckId',
  '/MsgDetailPage': 'msgId',
  '/MsgListPage': 'msgTypeId',
  '/PlanAddAllotAssemblyPage': 'processTaskId',
  '/PlanAllotDetailAssemblyPage': 'processTaskId',
  '/PlanAllotListAssemblyPage': 'planId',
  '/PlanAllotListIMMPage': 'planId',
  '/PlanDetailAssemblyPage': 'planId',
  '/ProduceProgramPage': 'taskNo',
  '/SelectTransferTaskPage': 'taskNo',
  '/SparePartsDetailPage': 'spareId',
  '/StopDetail': 'downtimeId',
  '/TaskCrossStationRecordPage': 'taskNo',
  '/TaskOptMaterialPage': 'taskNo',
  '/TaskPackingRecordPage': 'taskNo',
  '/TaskSpecialTransferPage': 'taskNo',
  '/TaskTransferMaterialPage': 'taskNo',
  '/TaskTransferPage': 'taskNo',
};

/** These show what another page hands them, which no link can say. */
const onlyFromInside = new Set([
  '/AgreementPage',
  '/AlertDetail',
  '/ChoosePlanPage',
  '/device/maintain/item/detail',
  '/device/maintain/item/list',
  '/device/spotcheck/item/detail',
  '/device/spotcheck/item/list',
  '/ImgPreview',
  '/MacSpotCheckChildTaskPage',
  '/mold/maintain/item/detail',
  '/mold/maintain/item/list',
  '/mold/spotcheck/item/detail',
  '/mold/spotcheck/item/list',
  '/MoldInstallToolsPage',
  '/MoldSpotCheckChildTaskPage',
  '/SelectSpotCheckTemplate',
  '/ShowScanResultPage',
  '/TaskActionPage',
  '/TaskOperationPage',
  '/VideoPlayPage',
  '/WebLoginPage',
]);

/** Whether there is such a page, and the link says enough for it. */
export async function leadsSomewhere(link: string) {
  // Without a question mark query is undefined, which URLSearchParams reads as no parameters at
  // all.
  const [path = '', query] = link.split('?');
  // hasOwn keeps a path such as "constructor" from finding what every object inherits; a path
  // without an entry gives false, which skips the parameter check.
  const need = Object.hasOwn(needs, path) && needs[path];
  // An empty value counts as missing: "/CallDetail?callId=" is refused, while
  // "/CallDetail?callId=0" passes, as "0" is a string with content.
  if (onlyFromInside.has(path) || (need && !new URLSearchParams(query).get(need))) return false;
  // Navigator gets the whole link, query included. Callers have to await the answer, since the
  // promise itself is truthy even for a refusal.
  return Navigator.knows(link);
}
