import { AccountUtils } from '@/account/AccountUtils';
import type { Page } from '@/core_kit/pages/page';
import type { RouteTable } from '@/core_kit/pages/Navigator';
import { HomePage } from '@/pages/dv/home/Home/HomePage';
import { S } from '@/resources/S';

/** A page that is loaded when it is first opened, together with the texts that the first screen did without. */
const later = (load: () => Promise<Page>) => async () => (await Promise.all([load(), S.loadRest()]))[0];

const login = later(() => import('@/pages/dv/home/Login/LoginPage').then((module) => module.LoginPage));

/** Where names meet pages. */
export const routes: RouteTable = {
  '/MainPage': () => (AccountUtils.isLogin() ? HomePage : login()),
  '/LoginPage': login,
};
