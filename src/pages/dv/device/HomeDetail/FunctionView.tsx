import type { Route } from '@/core_kit/pages/DvPageController';
import type { Page } from '@/core_kit/pages/page';
import { PartView } from '@/core_kit/pages/PartView';
import { S } from '@/resources/S';
import * as detail from '../HomeMacDetail/HomeMacDetailPage';
import type { DeviceHome } from './DeviceHome';
import type { HomeDetailController } from './HomeDetailController';
import style from './HomeDetailPage.module.css';

/** A page whose controller also gets the device home. */
interface Tab extends Omit<Page, 'Controller'> {
  Controller: new (route: Route, home: DeviceHome) => any;
}
type TabFile = Record<string, Tab>;

/** The tabs' pages, by function. The detail comes along with the page, which nearly always opens on it. */
const tabs: Record<string, (() => Promise<TabFile> | TabFile) | undefined> = {
  '1': () => detail,
  '2': () => import('../HomeTask/HomeTaskPage'),
  '3': () => import('@/pages/dv/stop/StopRecordList/HomeStopPage'),
  '10': () => import('@/pages/dv/call/CallFragment/CallFragmentPage'),
  '11': () => import('../HomeProduction/HomeProductionPage'),
};

/** Gives the controller what the tab knows of the page around it. */
function withHome(file: TabFile, home: DeviceHome) {
  const { Controller, View } = Object.values(file)[0]!;
  class TabController extends Controller {
    constructor(route: Route) {
      super(route, home);
    }
  }
  return { tab: { Controller: TabController, View } };
}

interface Props {
  of: HomeDetailController;
  id: string;
  shown: boolean;
}

/** The tab of a function. */
export function FunctionView({ of, id, shown }: Props) {
  const load = tabs[id];
  const loadWithHome = () => {
    const file = load!();
    const home = of.homeOf(id);
    return file instanceof Promise ? file.then((loaded) => withHome(loaded, home)) : withHome(file, home);
  };
  return load ? (
    <PartView of={of} load={loadWithHome} shown={shown} />
  ) : (
    <p hidden={!shown} class={style.unsupported}>
      {S.loaded.un_support_function_now}
    </p>
  );
}
