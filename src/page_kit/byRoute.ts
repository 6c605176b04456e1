import type { Route } from '@/core_kit/pages/DvPageController';

/** What a table has for the page that a route opens: the name of a link goes on with its query. */
export const byRoute = <T>(route: Route, table: Record<string, T>) =>
  Object.entries(table).find(([name]) => route.name.startsWith(name))![1];
