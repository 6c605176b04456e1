/*
 * Holds the table behind the workbench tiles and reads it in two directions. definitionsOf turns a
 * section into plain entries with id, icon path and title; functionOf takes such an entry and
 * finds the tile again by its appId, giving the picture, title and opener to show and run. The
 * appId is the only link between the two, so it must stay the same on both sides. Titles and the
 * choices by mode are functions, so they are worked out when asked for, with the texts and mode of
 * that moment, and not when the table is built.
 */
import machineRepair from 'assets/images/partner/repairTile.svg';
import energy from 'assets/images/report/energy.svg';
import inspection from 'assets/images/report/inspection.svg';
import machineUpkeep from 'assets/images/report/machineUpkeep.svg';
import mouldRepair from 'assets/images/report/mouldRepair.svg';
import mouldUpkeep from 'assets/images/report/mouldUpkeep.svg';
import stops from 'assets/images/report/stops.svg';
import alarms from 'assets/images/work/alarms.svg';
import bom from 'assets/images/work/bom.svg';
import call from 'assets/images/work/calls.svg';
import processFiles from 'assets/images/work/craftFiles.svg';
import defects from 'assets/images/work/defects.svg';
import incoming from 'assets/images/work/incoming.svg';
import machines from 'assets/images/work/machines.svg';
import machineCheck from 'assets/images/work/machineSpotCheck.svg';
import binding from 'assets/images/work/materialBinding.svg';
import moulds from 'assets/images/work/moulds.svg';
import shots from 'assets/images/work/mouldShots.svg';
import mouldCheck from 'assets/images/work/mouldSpotCheck.svg';
import parameters from 'assets/images/work/parameterChanges.svg';
import organisation from 'assets/images/work/people.svg';
import planOrder from 'assets/images/work/plans.svg';
import production from 'assets/images/work/productionRecords.svg';
import products from 'assets/images/work/products.svg';
import programs from 'assets/images/work/programs.svg';
import workReport from 'assets/images/work/reportWork.svg';
import receive from 'assets/images/work/requisitions.svg';
import giveBack from 'assets/images/work/returns.svg';
import rework from 'assets/images/work/rework.svg';
import mainStations from 'assets/images/work/stations.svg';
import taskOrder from 'assets/images/work/tasks.svg';
import trace from 'assets/images/work/trace.svg';
import mouldTrial from 'assets/images/work/trials.svg';
import unqualified from 'assets/images/work/unqualified.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { WorkFunction } from '@/entity/home/functionIds';
import { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import { S } from '@/resources/S';
import { goCall } from '@/router/CallRoute';
import { goCloudPanPage, pushProgramCloudPanHome } from '@/router/CloudPanRoute';
import { goHomeQualityPage } from '@/router/DefectRoute';
import { goMacMaintainHomePage } from '@/router/DeviceMaintainRoute';
import { goEnergyManagerPage } from '@/router/EnergyRoute';
import { goDeviceHomePage } from '@/router/EquipmentRoute';
import { goInComingHomePage } from '@/router/IncomingRoute';
import { goQualityCheckHomePage } from '@/router/InspectionRoute';
import { pushMacSpotCheckList } from '@/router/MacSpotCheckRoute';
import { goMaterialBindingHomePage, goMaterialBindingTaskPage } from '@/router/MaterialBindRoute';
import { goMaterialReceiveHomePage } from '@/router/MaterialReceiveRoute';
import { goMaterialReturnHomePage } from '@/router/MaterialReturnRoute';
import { goMoldMaintainHomePage } from '@/router/MoldMaintainRoute';
import { pushMoldSpotCheckList } from '@/router/MoldSpotCheckRoute';
import { goMoldManageListPage } from '@/router/MouldRoute';
import { goOrgManageHome } from '@/router/OrganisationRoute';
import { goPlanListPage } from '@/router/PlanRoute';
import { goProductRecordListPage } from '@/router/ProductRoute';
import {
  goInfoModuleHomePage,
  goProductionRecord,
  pushAlertRecord,
  pushDateBack,
  pushParaEditRecord,
} from '@/router/RecordRoute';
import { goFixListPage } from '@/router/RepairRoute';
import { goReportRecordPage, goReportWorkListPage } from '@/router/ReportWorkRoute';
import { pushRemake } from '@/router/ReworkRoute';
import { pushMainStationManage } from '@/router/StationRoute';
import { goStopRecord } from '@/router/StopRoute';
import { goListTaskPage } from '@/router/TaskRoute';
import { goMoldTrialHomePage } from '@/router/TrialRoute';
import { goUnqualifiedHomePage } from '@/router/UnqualifiedRoute';

/**
 * A tuple read by position: functionOf skips the third element and definitionsOf the second, so
 * adding or moving an element means changing both destructurings and the rows together. The first
 * three elements are all strings, so the compiler won't notice a picture and an icon that have
 * changed places.
 */
type Tile = [
  appId: string,
  picture: string,
  /** Only what the phone keeps of the user's order names it. */
  icon: string,
  title: () => string,
  /** The bills of material have no page yet. */
  open?: () => void,
];

/**
 * The name and the title do different jobs. A new title only changes what is read on screen, while
 * a new name changes the keys, so choices kept under the old one are no longer found.
 */
interface Section {
  /** In the keys under which the phone keeps the user's choices. */
  name: string;
  /**
   * A function because S.loaded starts as an empty object and S.load puts a new one in its place.
   * A string taken while this table is being built would keep the text of that moment, or
   * undefined, and wouldn't follow a change of language.
   */
  title: () => string;
  /** For administrators: the server grants its functions apart from the others. */
  isManage?: boolean;
  /**
   * The order counts, since definitionsOf maps it one to one into the user's first arrangement. An
   * id belongs in one section only: functionOf searches all sections joined together and takes the
   * first match, so a second tile with the same id would never be found.
   */
  functions: Tile[];
}

/**
 * Asks for the mode when the tile is opened, not when the table is built, so a mode that becomes
 * known later still counts. Work reports, for example, open goReportRecordPage if isImmMode is
 * true and goReportWorkListPage in every other case. Neither opener gets an argument.
 */
const byType = (imm: () => void, others: () => void) => () => (AccountUtils.isImmMode() ? imm() : others());

/** All that the workbench offers, in the order in which it shows until the user arranges it. */
export const sections: Section[] = [
  {
    name: 'produce',
    // Apart from work reports, the tiles here hold the route function itself and no wrapper. Call
    // open without arguments, then: a press event handed along would arrive as the first parameter
    // of the route function.
    title: () => S.loaded.produce_manage_label,
    functions: [
      [WorkFunction.tasks, taskOrder, 'ic_work_order.png', () => S.loaded.remake_taskNo, goListTaskPage],
      [WorkFunction.plans, planOrder, 'ic_work_plan.png', () => S.loaded.plan_order_label, goPlanListPage],
      [WorkFunction.stops, stops, 'ic_work_stop.png', () => S.loaded.stop_mac_record_label, goStopRecord],
      [
        WorkFunction.workReports,
        workReport,
        'ic_shengcanbaogong.png',
        () => S.loaded.produce_and_report,
        byType(goReportRecordPage, goReportWorkListPage),
      ],
      [WorkFunction.productionRecords, production, 'ic_shengcanjilu.png', () => S.loaded.production_record, goProductionRecord],
      [WorkFunction.calls, call, 'ic_work_call.png', () => S.loaded.call, goCall],
      [WorkFunction.parameterChanges, parameters, 'ic_chanshuxiugai.png', () => S.loaded.parameter_label, pushParaEditRecord],
      [WorkFunction.alarms, alarms, 'ic_shebeijinbao.png', () => S.loaded.device_alert, pushAlertRecord],
      [WorkFunction.craftFiles, processFiles, 'ic_gongyiyunpan.png', () => S.loaded.work_art_cloud_pan, goCloudPanPage],
      [WorkFunction.programs, programs, 'ic_chengxuyunpan_fill.png', () => S.loaded.program_cloud_pan, pushProgramCloudPanHome],
      [WorkFunction.shots, shots, 'ic_meimoxinxi.png', () => S.loaded.info_module, goInfoModuleHomePage],
    ],
  },
  {
    name: 'quality',
    // As a worked case, definitionsOf makes five entries of this section, the first with the icon
    // 'assets/images/work/ic_cipinjilu.png'. That path comes from the third element alone;
    // replacing the imported picture leaves it as it was.
    title: () => S.loaded.quality_manage_label,
    functions: [
      [WorkFunction.defects, defects, 'ic_cipinjilu.png', () => S.loaded.bad_goods_record, goHomeQualityPage],
      [WorkFunction.inspections, inspection, 'ic_zhiliangjianyan.png', () => S.loaded.quality_check, goQualityCheckHomePage],
      [WorkFunction.unqualified, unqualified, 'ic_buhegepingculi.png', () => S.loaded.unqualified_handle, goUnqualifiedHomePage],
      [WorkFunction.rework, rework, 'ic_fanxiu.png', () => S.loaded.back_fix, pushRemake],
      [WorkFunction.trace, trace, 'ic_zuishu.png', () => S.loaded.product_date_back, pushDateBack],
    ],
  },
  {
    name: 'material',
    // The binding tile asks for the mode twice, once for its title and once for its page. In Imm
    // mode charge_label goes with goMaterialBindingHomePage, otherwise mat_bind goes with
    // goMaterialBindingTaskPage. Change both conditions together, or the title will announce
    // another page than the one that opens.
    title: () => S.loaded.material_manage_label,
    functions: [
      [WorkFunction.requisitions, receive, 'ic_linliao.png', () => S.loaded.material_receive_label, goMaterialReceiveHomePage],
      [WorkFunction.returns, giveBack, 'ic_tuiliao.png', () => S.loaded.material_return_label, goMaterialReturnHomePage],
      [WorkFunction.incoming, incoming, 'ic_lailiaojianyan.png', () => S.loaded.incoming_inspection_text, goInComingHomePage],
      [
        WorkFunction.binding,
        binding,
        'ic_wuliaobangding.png',
        () => (AccountUtils.isImmMode() ? S.loaded.charge_label : S.loaded.mat_bind),
        byType(goMaterialBindingHomePage, goMaterialBindingTaskPage),
      ],
    ],
  },
  {
    name: 'maintenance',
    // Both repair tiles lead to goFixListPage, and only the argument, 'device' or 'mold', tells
    // them apart. The arrow around the call is needed: without it the page would be opened while
    // this table is being built, and the tile would hold the result of the call.
    title: () => S.loaded.maintenance_manage_label,
    functions: [
      [
        WorkFunction.machineChecks,
        machineCheck,
        'ic_shebeidianjian.png',
        () => S.loaded.mac_spot_check_text,
        pushMacSpotCheckList,
      ],
      [
        WorkFunction.machineMaintenance,
        machineUpkeep,
        'ic_shebeibaoyang.png',
        () => S.loaded.mac_maintain,
        goMacMaintainHomePage,
      ],
      [
        WorkFunction.machineRepairs,
        machineRepair,
        'ic_shebeiweixiu.png',
        () => S.loaded.fix_device,
        () => goFixListPage('device'),
      ],
      [WorkFunction.mouldChecks, mouldCheck, 'ic_mojudianjian.png', () => S.loaded.mold_spot_check_text, pushMoldSpotCheckList],
      [WorkFunction.mouldMaintenance, mouldUpkeep, 'ic_mojubaoyang.png', () => S.loaded.mold_maintain, goMoldMaintainHomePage],
      [WorkFunction.mouldRepairs, mouldRepair, 'ic_mojuweixiu.png', () => S.loaded.fix_mold, () => goFixListPage('mold')],
      [WorkFunction.trials, mouldTrial, 'ic_shimo.png', () => S.loaded.mold_trial, goMoldTrialHomePage],
    ],
  },
  {
    name: 'staffs',
    // Two tiles here differ from the rest. The title of machines depends on isAssembleMode, though
    // its page doesn't. The row of bom ends after the title, so its open is undefined and must be
    // checked before it is called.
    title: () => S.loaded.staff_manage_label,
    isManage: true,
    functions: [
      [WorkFunction.moulds, moulds, 'ic_mojuguanli.png', () => S.loaded.mold_files_label, goMoldManageListPage],
      [WorkFunction.products, products, 'ic_chanpingguanli.png', () => S.loaded.product_record, goProductRecordListPage],
      [WorkFunction.organisation, organisation, 'ic_zhujiguanli.png', () => S.loaded.org_manage, goOrgManageHome],
      [
        WorkFunction.machines,
        machines,
        'ic_shebeidangan.png',
        () => (AccountUtils.isAssembleMode() ? S.loaded.product_lines_label : S.loaded.device_files_label),
        goDeviceHomePage,
      ],
      [
        WorkFunction.mainStations,
        mainStations,
        'ic_zhuzhanguanli.png',
        () => S.loaded.main_station_manage,
        pushMainStationManage,
      ],
      [WorkFunction.bom, bom, 'ic_bom.png', () => 'BOM'],
      [WorkFunction.energy, energy, 'ic_nengyuanshebeidangan.png', () => S.loaded.energy, goEnergyManagerPage],
    ],
  },
];

/**
 * Looks through all sections for the tile with the entry's id. The id has to be in the table,
 * because find gives undefined for an unknown one and taking that apart throws. The title is
 * fetched here, so a result kept over a change of language still has the old text, while open is
 * handed back without being called. An entry with the id of calls gives the picture call, the text
 * S.loaded.call and goCall.
 */
export function functionOf({ appId }: ReportSortEntity) {
  const [, picture, , title, open] = sections.flatMap(({ functions }) => functions).find(([id]) => id === appId)!;
  return { picture, title: title(), open };
}

/** An entry for every function of a section, as the user first finds it. */
export const definitionsOf = ({ functions }: Section) =>
  functions.map(([appId, , icon, title]) => ReportSortEntity.read({ appId, icon: `assets/images/work/${icon}`, title: title() }));
