import type { Page } from '@/core_kit/pages/page';
import { MachineTab } from '@/entity/home/functionIds';
import { PartView } from '@/page_kit/PartView';
import { withTexts } from '@/resources/laterTexts';
import { S } from '@/resources/S';
import * as detail from '../HomeMacDetail/HomeMacDetailPage';
import type { HomeDetailController } from './HomeDetailController';
import style from './HomeDetailPage.module.css';

/** The pages of the tabs that are loaded when they first show, by function; their controllers are given the device home. */
const tabs: Record<string, (() => Promise<Record<string, Page>>) | undefined> = {
  [MachineTab.tasks]: () => import('@/pages/dv/task/HomeTask/HomeTaskPage'),
  [MachineTab.stops]: () => import('@/pages/dv/stop/StopRecord/HomeStopPage'),
  [MachineTab.defects]: () => import('@/pages/dv/defect/DefectList/DefectListPage'),
  [MachineTab.inspections]: () => import('@/pages/dv/inspection/InspectionHome/InspectionHomePage'),
  [MachineTab.workReports]: () => import('@/pages/dv/reportWork/ReportEntry/ReportEntryPage'),
  [MachineTab.spotChecks]: () => import('@/pages/dv/check/SpotChecks/HomeSpotChecksPage'),
  [MachineTab.maintenance]: () => import('@/pages/dv/maintenance/Maintenances/HomeMaintenancesPage'),
  [MachineTab.repairs]: () => import('@/pages/dv/repair/FixList/FixListPage'),
  [MachineTab.calls]: () => import('@/pages/dv/call/Call/CallPage'),
  [MachineTab.records]: () => import('@/pages/dv/report/ProductionRecords/ProductionRecordsPage'),
};

interface Props {
  controller: HomeDetailController;
  id: string;
  shown: boolean;
}

/** The tab of a function. */
export function FunctionView({ controller, id, shown }: Props) {
  // The detail comes along with the page, which nearly always opens on it.
  const load = id === MachineTab.detail ? () => detail : tabs[id] && withTexts(tabs[id]);
  return load ? (
    <PartView whole={controller} load={load} context={controller.outerOf(id)} shown={shown} />
  ) : (
    <p hidden={!shown} class={style.unsupported}>
      {S.loaded.un_support_function_now}
    </p>
  );
}
