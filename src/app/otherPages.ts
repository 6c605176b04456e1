import type { Page } from '@/core_kit/pages/page';
import { loadAllTexts, loadNextTexts } from '@/resources/laterTexts';

type Routes = Record<string, () => Promise<Record<string, Page>>>;

/** These are got ready before anybody opens them, and so are their texts. */
const early: Routes = {
  '/HomeDetailPage': () => import('@/pages/dv/device/HomeDetail/HomeDetailPage'),
  '/LoginPage': () => import('@/pages/dv/account/Login/LoginPage'),
};
/** Pages that were opened before, or prepared: on a slow phone, even an `import()` of what is there takes its time. */
const found = new Map<string, Page | undefined>();

async function load(name: string, isEarly: boolean) {
  if (found.has(name)) return;
  const routes = isEarly ? early : (await import('./routes')).routes;
  const file = Object.hasOwn(routes, name) && (await routes[name]!());
  found.set(name, file ? Object.values(file)[0] : undefined);
}

/** Gives the page of a route, with its texts. */
export async function findOther(name: string) {
  const isEarly = Object.hasOwn(early, name);
  await Promise.all([load(name, isEarly), isEarly ? loadNextTexts() : loadAllTexts()]);
  return found.get(name);
}
