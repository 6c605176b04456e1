import { AccountUtils } from '@/account/AccountUtils';
import { untilThere } from '@/core_kit/http/readFile';
import type { Page } from '@/core_kit/pages/page';
import { HomePage } from '@/pages/dv/home/Home/HomePage';

let findOther: typeof findPage | undefined;

async function load(path: string, link?: URLSearchParams) {
  findOther ??= (await import('./otherPages')).findOther;
  return findOther(path, link);
}

/** Gives the page of a route. Only the home shell comes with the first screen; the others when first needed. */
export async function findPage(path: string, link?: URLSearchParams): Promise<Page | undefined> {
  if (path !== '/MainPage') return load(path, link);
  return AccountUtils.isLogin() ? HomePage : untilThere(() => load('/LoginPage')); // without it, nothing would show
}
