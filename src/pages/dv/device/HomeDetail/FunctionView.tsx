import type { Page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { withTexts } from '@/resources/laterTexts';
import { S } from '@/resources/S';
import * as detail from '../HomeMacDetail/HomeMacDetailPage';
import type { HomeDetailController } from './HomeDetailController';
import style from './HomeDetailPage.module.css';

/** The pages of the tabs that are loaded when they first show, by function; their controllers are given the device home. */
const tabs: Record<string, (() => Promise<Record<string, Page>>) | undefined> = {
  '2': () => import('@/pages/dv/task/HomeTask/HomeTaskPage'),
  '3': () => import('@/pages/dv/stop/StopRecord/HomeStopPage'),
  '4': () => import('@/pages/dv/defect/DefectList/DefectListPage'),
  '5': () => import('@/pages/dv/inspection/InspectionHome/InspectionHomePage'),
  '6': () => import('@/pages/dv/reportWork/ReportEntry/ReportEntryPage'),
  '7': () => import('@/pages/dv/check/SpotChecks/HomeSpotChecksPage'),
  '8': () => import('@/pages/dv/maintenance/Maintenances/HomeMaintenancesPage'),
  '9': () => import('@/pages/dv/repair/FixList/FixListPage'),
  '10': () => import('@/pages/dv/call/Call/CallPage'),
  '11': () => import('@/pages/dv/report/ProductionRecords/ProductionRecordsPage'),
};

interface Props {
  controller: HomeDetailController;
  id: string;
  shown: boolean;
}

/** The tab of a function. */
export function FunctionView({ controller, id, shown }: Props) {
  // The detail comes along with the page, which nearly always opens on it.
  const load = id === '1' ? () => detail : tabs[id] && withTexts(tabs[id]);
  return load ? (
    <PartView whole={controller} load={load} context={controller.outerOf(id)} shown={shown} />
  ) : (
    <p hidden={!shown} class={style.unsupported}>
      {S.loaded.un_support_function_now}
    </p>
  );
}
