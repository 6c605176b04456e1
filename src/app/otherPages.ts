import { loadAllTexts, loadNextTexts } from '@/resources/laterTexts';
import { needs, type OpenPage } from './links';

/** These are got ready before anybody opens them, and so are their texts. */
const early: Record<string, OpenPage> = {
  '/HomeDetailPage': needs('machineId', () => import('@/pages/dv/device/HomeDetail/HomeDetailPage')),
  '/LoginPage': () => import('@/pages/dv/account/Login/LoginPage'),
};

/** Gives the page of a route, with its texts; for a link, only if that says enough. */
export async function findOther(name: string, link?: URLSearchParams) {
  const isEarly = Object.hasOwn(early, name);
  const open = async () => {
    const routes = isEarly ? early : (await import('./routes')).routes;
    return Object.hasOwn(routes, name) ? routes[name]!(link) : undefined;
  };
  const [file] = await Promise.all([open(), isEarly ? loadNextTexts() : loadAllTexts()]);
  return file && Object.values(file)[0];
}
