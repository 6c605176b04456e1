import { AccountUtils } from '@/account/AccountUtils';
import type { Page } from '@/core_kit/pages/page';
import { HomePage } from '@/pages/dv/home/Home/HomePage';
import { S } from '@/resources/S';

/** Pages that were opened before, or prepared: on a slow phone, even an `import()` of what is there takes its time. */
const found = new Map<string, Page | undefined>();

/** Gives the page of a route. Only the home shell comes with the first screen; the others, and their texts, when first needed. */
export async function findPage(path: string): Promise<Page | undefined> {
  const isMain = path === '/MainPage';
  if (isMain && AccountUtils.isLogin()) return HomePage;
  const name = isMain ? '/LoginPage' : path;
  if (!found.has(name) || !S.isComplete) {
    const [{ routes }] = await Promise.all([import('./routes'), S.loadRest()]);
    const file = Object.hasOwn(routes, name) && (await routes[name]!());
    found.set(name, file ? Object.values(file)[0] : undefined);
  }
  return found.get(name);
}
