import { AccountUtils } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';

/** The page that the app's link names, `#/FixListPage?macId=12` for instance. */
let linked = location.hash.slice(1);

/** Opens the first page: what the link names, else the home shell. Whoever is not signed in signs in before, except for the guide. */
export async function goMainPage() {
  const name = AccountUtils.isLogin() || linked.startsWith('/UserGuidePage') ? linked : '';
  if (!name) return Navigator.clearAndPush('/MainPage');
  linked = '';
  const file = await import('./links').catch(() => undefined);
  return Navigator.clearAndPush((await file?.leadsSomewhere(name)) ? name : '/MainPage');
}
/** After a logout: the main page, which asks to sign in. */
export const goLoginPage = () => Navigator.clearAndPush('/MainPage');

export const goMsgCenterPage = () => Navigator.push('/MsgCenterPage');
export const goHomeShowListPage = () => Navigator.push('/ShowSetListPage');
export const goDeviceShowPage = () => Navigator.push('/DeviceShowPage');

export interface HomeDetailArgs {
  macId: string | null;
  macName: string | null;
  macType: string | null;
  fromHome: '1';
  isTaskScan: '0' | '1';
  taskNo?: string | null;
  taskState?: string | null;
}
export const goHomeDetailPage = (
  macId: string | null,
  macName: string | null,
  macType: string | null,
  { isTaskScan = false, taskNo, taskState }: { isTaskScan?: boolean; taskNo?: string | null; taskState?: string | null } = {},
) => {
  const args: HomeDetailArgs = { macId, macName, macType, fromHome: '1', isTaskScan: isTaskScan ? '1' : '0', taskNo, taskState };
  return Navigator.push('/HomeDetailPage', args);
};
