import type { Page } from '@/core_kit/pages/page';
import { loadAllTexts, loadNextTexts } from '@/resources/laterTexts';
import { needs, type OpenPage } from './links';

/** These are got ready before anybody opens them, and so are their texts. */
const early: Record<string, OpenPage> = {
  '/HomeDetailPage': needs('machineId', () => import('@/pages/dv/device/HomeDetail/HomeDetailPage')),
  '/LoginPage': () => import('@/pages/dv/account/Login/LoginPage'),
};

/** Pages that were opened before, or prepared: on a slow phone, even an `import()` of what is there takes its time. */
const opened = new Map<string, Page>();

async function load(name: string, isEarly: boolean, link?: URLSearchParams) {
  const routes = isEarly ? early : (await import('./routes')).routes;
  const file = Object.hasOwn(routes, name) ? await routes[name]!(link) : undefined;
  const page = file && Object.values(file)[0];
  if (page) opened.set(name, page);
  return page;
}

/** Gives the page of a route, with its texts; for a link, only if that says enough. */
export async function findOther(name: string, link?: URLSearchParams) {
  const isEarly = Object.hasOwn(early, name);
  const known = link ? undefined : opened.get(name);
  const [page] = await Promise.all([known ?? load(name, isEarly, link), isEarly ? loadNextTexts() : loadAllTexts()]);
  return page;
}
