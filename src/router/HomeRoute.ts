import { AccountUtils } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';
import { inOurWords } from './inOurWords';

const linkNow = () => inOurWords(location.hash.slice(1)).replace(/^\/$/, '/MainPage');
/** The page that a link to the app names, `#/FixListPage?macId=12` for instance, until it has opened. */
let linked: string | undefined;
/** Gives it for the one time that it is followed. Whoever is not signed in signs in before, except for the guide. */
function takeLink() {
  if (!linked || !(AccountUtils.isLogin() || linked.startsWith('/UserGuidePage'))) return undefined;
  const link = linked;
  linked = '';
  return link;
}

/** Opens the first page: what the link names, else the home shell. */
export async function goMainPage() {
  linked ??= linkNow();
  const link = takeLink();
  return link ? Navigator.clearAndFollow(link, '/MainPage') : Navigator.clearAndPush('/MainPage');
}
/** Opens what the address names since a moment ago: a bookmark was tapped, for instance, in the tab in which the app is open. */
export async function openLink() {
  linked = linkNow();
  const link = takeLink();
  return link && Navigator.push(link, undefined, { isLink: true });
}
/** The user has gone on from the page that the link names: a reload is not to lead back there. */
export function forgetLink() {
  if (location.hash) history.replaceState(history.state, '', location.pathname + location.search);
}
/**
 * The login has expired: the main page asks for another one. Whoever followed a link before follows it then; once, as a page that ends each
 * login would else keep him out.
 */
export function goLoginPage() {
  linked ||= linkNow();
  forgetLink();
  return Navigator.clearAndPush('/MainPage');
}

export const goMsgCenterPage = () => Navigator.push('/MsgCenterPage');
export const goHomeShowListPage = () => Navigator.push('/ShowSetListPage');
export const goDeviceShowPage = () => Navigator.push('/DeviceShowPage');

export interface HomeDetailArgs {
  machineId: string | null;
  machineName: string | null;
  machineType: string | null;
  fromHome: '1';
  isTaskScan: '0' | '1';
  taskNo?: string | null;
  taskState?: string | null;
}
export const goHomeDetailPage = (
  machineId: string | null,
  machineName: string | null,
  machineType: string | null,
  { isTaskScan = false, taskNo, taskState }: { isTaskScan?: boolean; taskNo?: string | null; taskState?: string | null } = {},
) => {
  const args: HomeDetailArgs = {
    machineId,
    machineName,
    machineType,
    fromHome: '1',
    isTaskScan: isTaskScan ? '1' : '0',
    taskNo,
    taskState,
  };
  return Navigator.push('/HomeDetailPage', args);
};
