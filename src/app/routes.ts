import type { Page } from '@/core_kit/pages/page';

/** Where names meet pages. The file of a page exports the page and nothing else. */
export const routes: Record<string, () => Promise<Record<string, Page>>> = {
  '/ContentShowSetPage': () => import('@/pages/dv/home/ContentShowSet/ContentShowSetPage'),
  '/DeviceShowPage': () => import('@/pages/dv/home/DeviceShow/DeviceShowPage'),
  '/ForgetPwdPage': () => import('@/pages/dv/home/ForgetPwd/ForgetPwdPage'),
  '/ImgPreview': () => import('@/ui_kit/ImgPreview/ImgPreviewPage'),
  '/LoginPage': () => import('@/pages/dv/home/Login/LoginPage'),
  '/MsgCenterPage': () => import('@/pages/dv/home/MsgCenter/MsgCenterPage'),
  '/MsgDetailPage': () => import('@/pages/dv/home/MsgDetail/MsgDetailPage'),
  '/MsgListPage': () => import('@/pages/dv/home/MsgList/MsgListPage'),
  '/ShowScanResultPage': () => import('@/pages/dv/home/ShowScanResult/ShowScanResultPage'),
  '/ShowSetListPage': () => import('@/pages/dv/home/ShowSetList/ShowSetListPage'),
  '/WebLoginPage': () => import('@/pages/dv/home/WebLogin/WebLoginPage'),
};
