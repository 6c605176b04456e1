import { PartView } from '@/core_kit/pages/PartView';
import type { HomeController } from './HomeController';
import style from './HomePage.module.css';

const tabs = [
  () => import('../WorkHome/WorkHomePage'),
  () => import('../ReportHome/ReportHomePage'),
  () => import('../Find/FindPage'),
  () => import('../Me/MePage'),
];

interface Props {
  controller: HomeController;
  /** Which tab shows; the first is the machine list. */
  tab: number;
}

/** The tabs beside the machine list. Each is loaded when it is first chosen. */
export const OtherTabs = ({ controller, tab }: Props) => (
  <>
    {tabs.map((load, i) => (
      <PartView key={i} of={controller} load={load} shown={tab === i + 1} class={style.tab} />
    ))}
  </>
);
