import type { Page } from '@/core_kit/pages/page';

/** Where names meet pages. The file of a page exports the page and nothing else. */
export const routes: Record<string, () => Promise<Record<string, Page>>> = {
  '/AboutUsPage': () => import('@/pages/dv/home/AboutUs/AboutUsPage'),
  '/AgreementPage': () => import('@/pages/dv/home/Agreement/AgreementPage'),
  '/ChangePasswordPage': () => import('@/pages/dv/home/ChangePassword/ChangePasswordPage'),
  '/ContentShowSetPage': () => import('@/pages/dv/home/ContentShowSet/ContentShowSetPage'),
  '/DebugInfoPage': () => import('@/pages/dv/home/DebugInfo/DebugInfoPage'),
  '/DeviceOperationPage': () => import('@/pages/dv/home/DeviceOperation/DeviceOperationPage'),
  '/DeviceShowPage': () => import('@/pages/dv/home/DeviceShow/DeviceShowPage'),
  '/FeedBackPage': () => import('@/pages/dv/home/FeedBack/FeedBackPage'),
  '/ForgetPwdPage': () => import('@/pages/dv/home/ForgetPwd/ForgetPwdPage'),
  '/HomeDetailPage': () => import('@/pages/dv/home/HomeDetail/HomeDetailPage'),
  '/ImgPreview': () => import('@/ui_kit/ImgPreview/ImgPreviewPage'),
  '/LoginPage': () => import('@/pages/dv/home/Login/LoginPage'),
  '/MoldInstallToolsPage': () => import('@/pages/dv/home/MoldInstallTools/MoldInstallToolsPage'),
  '/MoldOperationPage': () => import('@/pages/dv/home/MoldOperation/MoldOperationPage'),
  '/MsgCenterPage': () => import('@/pages/dv/home/MsgCenter/MsgCenterPage'),
  '/MsgDetailPage': () => import('@/pages/dv/home/MsgDetail/MsgDetailPage'),
  '/MsgListPage': () => import('@/pages/dv/home/MsgList/MsgListPage'),
  '/SettingPage': () => import('@/pages/dv/home/Setting/SettingPage'),
  '/ShowScanResultPage': () => import('@/pages/dv/home/ShowScanResult/ShowScanResultPage'),
  '/ShowSetListPage': () => import('@/pages/dv/home/ShowSetList/ShowSetListPage'),
  '/TaskActionPage': () => import('@/pages/dv/device/TaskAction/TaskActionPage'),
  '/TaskOperationPage': () => import('@/pages/dv/home/TaskOperation/TaskOperationPage'),
  '/UserGuidePage': () => import('@/pages/dv/home/UserGuide/UserGuidePage'),
  '/WebLoginPage': () => import('@/pages/dv/home/WebLogin/WebLoginPage'),
};
