/*
 * Reads the machine behind a scanned code and builds the list of what the user may do with it.
 * `load` runs at the start and on a retry; it asks for the rights, the machine and then the user's
 * functions. The answers land in fields, and the `operations` getter works the list out anew from
 * them, so it stays empty until both machine and functions are there. An invalid machine closes
 * the page instead.
 */
import archive from 'assets/images/home/details.svg';
import upkeep from 'assets/images/home/maintenance.svg';
import repair from 'assets/images/home/repair.svg';
import records from 'assets/images/home/resume.svg';
import check from 'assets/images/home/spotCheck.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { WorkFunction } from '@/entity/home/functionIds';
import type { ScanDeviceDetailEntity } from '@/entity/scan/ScanDeviceDetailEntity';
import { ScanApi } from '@/network/api/ScanApi';
import { Rights } from '@/page_kit/action/Rights';
import { Questions } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { goMacMaintainHomePage } from '@/router/DeviceMaintainRoute';
import { goEquipmentResumePage, goMonitorDeviceAddAndDetailPage, goOtherDeviceAddAndDetailPage } from '@/router/EquipmentRoute';
import { pushMacSpotCheckList } from '@/router/MacSpotCheckRoute';
import { goFixListPage } from '@/router/RepairRoute';
import type { DeviceOperationArgs } from '@/router/ScanRoute';
import { type Functions, readFunctions } from '../Operation/functions';
import type { OperationEntity } from '../Operation/OperationEntity';

export class DeviceOperationController extends DvPageController<DeviceOperationArgs> {
  detail: ScanDeviceDetailEntity | null = null;
  /** Why the machine could not be read, if so. */
  failure?: string | null;
  /** What the user may see, once the server has said it. */
  private functions?: Functions;
  readonly machineId = this.getArgOrParams('machineId') ?? null;
  readonly machineType = this.getArgOrParams('machineType') ?? null;
  /** The plant type that the code names. */
  readonly systemType = this.getArgOrParams('systemType') ?? null;
  private readonly questions = new Questions(this);
  /**
   * Field initialisers run from top to bottom, and `isMonitored` reads `machineType`. This line
   * must stay below that field: above it, `machineType` would still be undefined and even a
   * monitored machine would get 'deviceManageOther'.
   */
  private readonly rights = new Rights(this, this.isMonitored ? 'deviceManageMonitor' : 'deviceManageOther');

  /** Connected to the data collection; in an assembly plant, a production line. */
  get isMonitored() {
    return this.machineType === '0';
  }

  get isAssembly() {
    return AccountUtils.isAssembleMode(this.systemType);
  }

  override onInit() {
    void this.load();
  }

  /**
   * What `Loading.hold()` returns runs when the reading settles, whether it succeeded or failed.
   */
  readonly load = () => this.read().finally(Loading.hold());

  private async read() {
    const { machineId, machineType } = this;
    // Not awaited, so a slow answer about rights does not hold up the machine; `operations` looks
    // at `granted` each time it is read.
    void this.rights.areKnown();
    const { code, msg, data } = await this.send(ScanApi.scanCodeGetMacId(machineId, machineType));
    // A machine marked invalid leaves `detail` and `failure` untouched: the page goes away, so
    // neither a head nor a retry is needed.
    if (code === '1' && data?.isInvalid) {
      this.route.close();
      return DvToast.showError(S.loaded.device_invalid_hint);
    }
    if (code === '1' && data) {
      // The functions are asked for before `detail` is set, so that the head can appear together
      // with its buttons. The callback may run again later, hence its own `update()`.
      await readFunctions(this.questions, (functions) => {
        this.functions = functions;
        this.update();
      });
      this.detail = data;
    } else this.failure = msg;
    this.update();
  }

  /** What the user may do with the machine. What takes a right joins the rest once the server has granted it. */
  get operations(): OperationEntity[] {
    const { detail: machine, functions } = this;
    if (!machine || !functions) return [];
    const { machineName } = machine;
    const { workIds, manageIds } = functions;
    const { machineId, systemType, isMonitored } = this;
    const { deviceDetail, productionLineDetail, public_record, point_check, maintenance_label, fix_label } = S.loaded;
    const mayReadRecords = this.rights.granted.has('resume');
    // Monitored and other machines have separate detail pages that take the same arguments; for
    // machine type '0' the monitored one opens.
    const openDetail = isMonitored ? goMonitorDeviceAddAndDetailPage : goOtherDeviceAddAndDetailPage;
    // An entry whose condition fails is `false`, and the filter at the end keeps only objects. The
    // order here is the order on the page.
    return [
      manageIds.includes(WorkFunction.machines) && {
        name: this.isAssembly ? productionLineDetail : deviceDetail,
        icon: archive,
        onTap: () => openDetail(systemType, { isAdd: false, machineId, onlyRead: true }),
      },
      mayReadRecords && { name: public_record, icon: records, onTap: () => goEquipmentResumePage(!isMonitored, machineId) },
      workIds.includes(WorkFunction.machineChecks) && {
        name: point_check,
        icon: check,
        onTap: () => pushMacSpotCheckList(machineId, machineName),
      },
      workIds.includes(WorkFunction.machineMaintenance) && {
        name: maintenance_label,
        icon: upkeep,
        onTap: () => goMacMaintainHomePage({ isScan: '1', scanSystemType: systemType, machineId, machineName }),
      },
      workIds.includes(WorkFunction.machineRepairs) && {
        name: fix_label,
        icon: repair,
        onTap: () => goFixListPage('device', { fromScan: '1', objId: machineId, objName: machineName }),
      },
    ].filter((operation) => typeof operation === 'object');
  }
}
