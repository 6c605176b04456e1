import { readTexts } from 'texts:later';
import { forgetDrawn } from '@/core_kit/forgetDrawn';
import { FilePickerNativeUtil } from '@/core_kit/host/FilePickerNativeUtil';
import { fetchAhead } from '@/core_kit/http/files';
import { showPressed } from '@/core_kit/pressed';
import { filePickerStrings } from '@/page_kit/phone/filePickerStrings';
import { S } from '@/resources/S';
import './otherTab';

// What the first screen can do without. It is there from a moment later on, whatever becomes of the network or of the server's files.
export { greetHost, tellHostOfLogout } from '@/account/hostAccount';
export { renew } from './renew';

FilePickerNativeUtil.texts = filePickerStrings;
showPressed();
forgetDrawn();

/** What is needed most when the network is gone or slow: the way to sign in again, then the lists that most people open. */
const soon = [
  () => import('@/pages/dv/account/Login/LoginPage'),
  () => import('./routes'),
  () => import('@/page_kit/action/Rights'),
  () => import('@/core_kit/host/browser/browserShell'), // who picks a photo in a dead spot would else wait for nothing
  () => import('@/core_kit/host/browser/browserScanner'),
  () => import('@/pages/dv/work/WorkHome/WorkHomePage'), // with it comes what all pages share
  () => import('@/ui_kit/DvRefreshList/DvRefreshFooter'),
  () => import('@/pages/dv/task/TaskList/TaskListPage'),
  () => import('@/pages/dv/task/HomeTask/HomeTaskPage'),
  () => import('@/pages/dv/plan/PlanList/PlanListPage'),
  () => import('@/pages/dv/reportWork/ReportList/ReportListPage'),
  () => import('@/pages/dv/inspection/InspectionHome/InspectionHomePage'),
  () => import('@/pages/dv/repair/FixList/FixListPage'),
  () => import('@/pages/dv/call/Call/CallPage'),
  () => import('@/pages/dv/stop/StopRecord/StopRecordPage'),
  () => import('@/pages/dv/check/SpotChecks/SpotChecksPage'),
  () => import('@/pages/dv/maintenance/Maintenances/MaintenancesPage'),
  () => import('@/pages/dv/defect/DefectList/DefectListPage'),
  () => import('@/pages/dv/unqualified/UnqualifiedHome/UnqualifiedHomePage'),
  () => import('@/pages/dv/material/Orders/RequisitionsPage'),
  () => import('@/pages/dv/trial/TrialHome/TrialHomePage'),
];

async function lookAhead() {
  void readTexts('rest', S.language).catch(() => {});
  for (const open of soon) await fetchAhead(open);
}
setTimeout(lookAhead, 4000);
