import type { Page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { withTexts } from '@/resources/laterTexts';
import type { HomeController } from './HomeController';
import style from './HomePage.module.css';

const tabs: (() => Promise<Record<string, Page>>)[] = [
  () => import('@/pages/dv/work/WorkHome/WorkHomePage'),
  () => import('@/pages/dv/work/ReportHome/ReportHomePage'),
  () => import('../Find/FindPage'),
  () => import('@/pages/dv/me/Me/MePage'),
];

const loaders = tabs.map((load) => withTexts(load));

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
