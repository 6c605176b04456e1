/*
 * Holds the table of known reports, from which the tab gets pictures, titles, routes and the
 * default order. A row's position matters beyond that default: mergeEntries puts a report that a
 * kept order lacks right after its predecessor here, so a new 213 lands after 201. Two readers use
 * the table: definitions turns the rows into entities to be shown and kept, and reportOf leads
 * from an entity back to its row by appId.
 */
import tasks from 'assets/images/partner/ordersTile.svg';
import machineRepair from 'assets/images/partner/repairTile.svg';
import energy from 'assets/images/report/energy.svg';
import enterprise from 'assets/images/report/enterprise.svg';
import inspection from 'assets/images/report/inspection.svg';
import machineUpkeep from 'assets/images/report/machineUpkeep.svg';
import mouldRepair from 'assets/images/report/mouldRepair.svg';
import mouldUpkeep from 'assets/images/report/mouldUpkeep.svg';
import oee from 'assets/images/report/oee.svg';
import output from 'assets/images/report/output.svg';
import plans from 'assets/images/report/plans.svg';
import quality from 'assets/images/report/quality.svg';
import stops from 'assets/images/report/stops.svg';
import systemUsage from 'assets/images/report/systemUsage.svg';
import utilization from 'assets/images/report/utilization.svg';
import { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import { S } from '@/resources/S';
import * as route from '@/router/ReportsRoute';

/**
 * A row is a tuple, so the position of a value decides its meaning, and open may be left off.
 * Titles are functions, so S.loaded is read when a title is needed and not while the module loads.
 * The rows without open, 210 and 212, are also the keys of ReportConfig; the two places must
 * agree, as the controller opens by the first and picks the grid by the second.
 */
type Report = [
  appId: string,
  picture: string,
  /** The picture's name, as the phone keeps it. */
  icon: string,
  title: () => string,
  /** The monthly reports have none: they lie where the server says. */
  open?: () => void,
];

/** The reports that the app knows, in the order in which they show until the user arranges them. */
const reports: Report[] = [
  ['210', enterprise, 'ic_qiyeyunying.png', () => S.loaded.enterprise_operation_analysis_report],
  ['201', utilization, 'ic_liyonglvbaobiao_28.png', () => S.loaded.utilization_report, route.goUseRateReportPage],
  ['213', inspection, 'ic_zhijian.png', () => S.loaded.quality_inspection_report, route.goQualityCheckReportPage],
  ['207', quality, 'ic_zhiliangbaobiao_28.png', () => S.loaded.quality_report_label, route.goQualityReportPage],
  ['200', output, 'ic_shengchanbaobiao_28.png', () => S.loaded.produce_qty_report, route.goProduceQtyReportPage],
  ['203', tasks, 'ic_renwubaobiao_28.png', () => S.loaded.task_report_label, route.goTaskReportPage],
  ['202', plans, 'ic_jihuabaobiao_28.png', () => S.loaded.plan_report_label, route.goPlanReportPage],
  ['206', oee, 'ic_oee_28.png', () => 'OEE', route.goOeeHomeReportPage],
  ['205', machineUpkeep, 'ic_shebeibaoyangbaobiao_28.png', () => S.loaded.device_upkeep_report, route.goDeviceUpkeepListPage],
  ['204', machineRepair, 'ic_shebeiweixiubaobiao_28.png', () => S.loaded.device_fix_report, route.goDeviceFixReportPage],
  ['209', mouldUpkeep, 'ic_mujubaoyangbaobiao_28.png', () => S.loaded.mold_maintenance_report, route.goMoldReportHomePage],
  ['208', mouldRepair, 'ic_mujuweixiubaobiao_28.png', () => S.loaded.mold_fix_report, route.goMoldFixReportsPage],
  ['109', energy, 'ic_nengyuanbaobiao.png', () => S.loaded.energy_report_title, route.goEnergyReportPage],
  ['211', stops, 'ic_tingjibaobiao.png', () => S.loaded.stop_report_forms, route.goStopReportPage],
  ['212', systemUsage, 'ic_xitong.png', () => S.loaded.system_usage_report_label],
];

export function reportOf({ appId }: ReportSortEntity) {
  // The entry's appId must be in the table, or the destructuring throws. The tile draws picture;
  // icon is skipped, as it only goes into the kept entity, for 206 as
  // 'assets/images/report/ic_oee_28.png'.
  const [, picture, , title, open] = reports.find(([id]) => id === appId)!;
  return { picture, title: title(), open };
}

/** A tile for every report, as the user first finds it. */
export const definitions = () =>
  reports.map(([appId, , icon, title]) => ReportSortEntity.read({ appId, icon: `assets/images/report/${icon}`, title: title() }));
