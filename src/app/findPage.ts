import { AccountUtils } from '@/account/AccountUtils';
import type { Page } from '@/core_kit/pages/page';
import { HomePage } from '@/pages/dv/home/Home/HomePage';

let findOther: typeof findPage | undefined;

/** Gives the page of a route. Only the home shell comes with the first screen; the others when first needed. */
export async function findPage(path: string, link?: URLSearchParams): Promise<Page | undefined> {
  const isMain = path === '/MainPage';
  if (isMain && AccountUtils.isLogin()) return HomePage;
  findOther ??= (await import('./otherPages')).findOther;
  return findOther(isMain ? '/LoginPage' : path, link);
}
