import { PartView } from '@/core_kit/pages/PartView';
import { S } from '@/resources/S';
import type { HomeController } from './HomeController';
import style from './HomePage.module.css';

const tabs = [
  () => import('@/pages/dv/work/WorkHome/WorkHomePage'),
  () => import('@/pages/dv/work/ReportHome/ReportHomePage'),
  () => import('../Find/FindPage'),
  () => import('@/pages/dv/me/Me/MePage'),
];

/** A tab can be chosen before the texts beyond the first screen have come. */
const withTexts = (load: (typeof tabs)[number]) => async () => (await Promise.all([load(), S.loadRest()]))[0];
const loaders = tabs.map(withTexts);

interface Props {
  controller: HomeController;
  /** Which tab shows; the first is the machine list. */
  tab: number;
}

/** The tabs beside the machine list. Each is loaded when it is first chosen. */
export const OtherTabs = ({ controller, tab }: Props) => (
  <>
    {loaders.map((load, i) => (
      <PartView key={i} whole={controller} load={load} shown={tab === i + 1} class={style.tab} />
    ))}
  </>
);
