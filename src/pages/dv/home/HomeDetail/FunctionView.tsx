/*
 * Shows the tab of one function by wrapping its page, so that the page's controller also receives
 * the machine page's DeviceHome.
 */
import type { Route } from '@/core_kit/pages/DvPageController';
import type { Page } from '@/core_kit/pages/page';
import { PartView } from '@/core_kit/pages/PartView';
import { S } from '@/resources/S';
import type { HomeDetailController } from './HomeDetailController';
import style from './HomeDetailPage.module.css';

type Load = () => Promise<Record<string, Page>>;

/** The tabs' pages, by function. */
const pages: Record<string, Load | undefined> = {
  '1': Object.values(import.meta.glob<Record<string, Page>>('@/pages/dv/device/HomeMacDetail/HomeMacDetailPage.tsx'))[0],
};

interface Props {
  of: HomeDetailController;
  id: string;
  shown: boolean;
}

/** The tab of a function. */
export function FunctionView({ of, id, shown }: Props) {
  const load = pages[id];
  // A function without a page gets a text instead, and only while its tab shows.
  if (!load) return shown && <p class={style.unsupported}>{S.loaded.un_support_function_now}</p>;
  const loadTab: Load = async () => {
    // The page must be the first value of its module, as the export's name is not checked.
    const { Controller, View } = Object.values(await load())[0]!;
    // PartView passes only a route, so this subclass adds homeOf(id) as the second constructor
    // argument.
    class Tab extends (Controller as new (...args: unknown[]) => any) {
      constructor(route: Route) {
        super(route, of.homeOf(id));
      }
    }
    return { tab: { Controller: Tab, View } };
  };
  return <PartView of={of} load={loadTab} shown={shown} class={style.tab} />;
}
