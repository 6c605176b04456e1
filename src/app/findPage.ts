import { AccountUtils } from '@/account/AccountUtils';
import type { Page } from '@/core_kit/pages/page';
import { HomePage } from '@/pages/dv/home/Home/HomePage';
import { S } from '@/resources/S';

/** Gives the page of a route. Only the home shell comes with the first screen; the others, and their texts, when first needed. */
export async function findPage(path: string): Promise<Page | undefined> {
  const isMain = path === '/MainPage';
  if (isMain && AccountUtils.isLogin()) return HomePage;
  const [{ routes }] = await Promise.all([import('./routes'), S.loadRest()]);
  const file = await routes[isMain ? '/LoginPage' : path]?.();
  return file && Object.values(file)[0];
}
