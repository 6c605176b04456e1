import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DeviceEntity } from '@/entity/choose/DeviceListEntity';
import { ChooseDeviceApi } from '@/network/api/ChooseDeviceApi';
import { ScanApi } from '@/network/api/ScanApi';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { Tools } from '@/page_kit/Tools';
import { S } from '@/resources/S';
import type { ChooseDeviceArgs, ChosenDevice } from '@/router/ChooseRoute';

export const isAssociated = (device: DeviceEntity) =>
  Boolean(device.associatedMold || device.associatedProcedure || device.associateProgram || device.relevanceTdDocRoute);

/** Machines whose controllers are of different makes cannot be backed up together. */
export const deviceTypeOf = ({ ctrlManuf }: DeviceEntity) => (ctrlManuf === 'Sigmatek' ? ctrlManuf : '');

/** One of the two lists of the page. */
export class DeviceChoice {
  all: DeviceEntity[] = [];
  searchText = '';
  isAllChosen = false;

  constructor(
    readonly isMonitor: boolean,
    readonly canChooseAll: boolean,
  ) {}

  get shown() {
    const { all, searchText } = this;
    if (!searchText) return all;
    return all.filter(({ machineName, machineSN }) => Tools.search(searchText, [machineName, machineSN]));
  }

  get chosen() {
    return this.all.filter((device) => device.isChosen);
  }
}

export class ChooseDeviceController extends DvPageController<ChooseDeviceArgs> {
  readonly systemType = this.getArg('systemType') ?? AccountUtils.getSystemType();
  readonly isAssembly = AccountUtils.isAssembleMode(this.systemType);
  readonly forWho = this.getArg('forWho');
  readonly isSingleChoose = this.forWho === 'fix' || (this.getArg('isSingleChoose') ?? true);
  readonly isShowUnderRepair = this.getArg('isShowUnderRepair') ?? true;
  readonly monitor = new DeviceChoice(true, !this.isSingleChoose && Boolean(this.getArg('isShowMonitorAllSelectBtn')));
  readonly other = new DeviceChoice(false, false);
  /** The lists that the page shows, each on a tab of its own if there are two. */
  readonly choices = this.getArg('isOnlyChooseMonitor')
    ? [this.monitor]
    : this.getArg('isOnlyChooseOther')
      ? [this.other]
      : [this.monitor, this.other];
  isLoaded = false;

  private readonly isImm = !this.isAssembly && !AccountUtils.isCncMode(this.systemType);

  override onInit() {
    void this.load();
  }

  get title() {
    return this.getArg('title') ?? (this.isAssembly ? S.loaded.choose_product_line : S.loaded.choose_device);
  }

  get canConfirm() {
    return !this.isSingleChoose && this.monitor.all.length + this.other.all.length > 0;
  }

  /** Says which devices may be chosen, as the others stand now. */
  whichMayBeChosen({ isMonitor }: DeviceChoice): (device: DeviceEntity) => boolean {
    if (!this.isImm || !isMonitor) return () => true;
    const way = this.getArg('onlyChooseSameConnectWay');
    const [first] = this.forWho === 'submitCurrentWork' && !this.isSingleChoose ? this.monitor.chosen : [];
    return (device) => (!way || device.connectWay === way) && (!first || deviceTypeOf(device) === deviceTypeOf(first));
  }

  search(choice: DeviceChoice, text: string) {
    choice.searchText = text;
    this.update();
  }

  choose(choice: DeviceChoice, device: DeviceEntity) {
    if (this.isSingleChoose) return this.route.close([this.resultOf(choice, device)]);
    device.isChosen = !device.isChosen;
    this.update();
  }

  /** Those that the search hides are meant as well. */
  chooseAll(choice: DeviceChoice) {
    choice.isAllChosen = !choice.isAllChosen;
    for (const device of choice.all) device.isChosen = choice.isAllChosen;
    this.update();
  }

  confirm() {
    this.route.close(
      [this.monitor, this.other].flatMap((choice) => choice.chosen.map((device) => this.resultOf(choice, device))),
    );
  }

  async scan() {
    const code = await ScanCodeUtils.scanText();
    if (code) await this.parseDevice(code);
  }

  private async parseDevice(code: string) {
    const text = S.loaded;
    const { machineId, macType, systemType } = ScanParseUtil.parseDevice(code) ?? {};
    if (!machineId) return DvToast.showError(text.qrcode_not_match_device_hint);
    const ownType = AccountUtils.getSystemType();
    if (systemType !== ownType) {
      const workshop = { IMM: text.imm_work_shop, CNC: text.cnc_work_shop, ASSEMBLY: text.assy_work_shop }[ownType];
      return DvToast.showError(
        workshop ? text.qrcode_non_conformance_workshop_rechoose_hint(workshop) : text.work_shop_type_error,
      );
    }
    const { code: outcome, data } = await this.send(ScanApi.scanCodeGetMacId(machineId, macType ?? null), { showLoading: true });
    if (outcome !== '1') return;
    if (!data) return DvToast.showError(text.qrcode_not_match_device_hint);
    if (data.isInvalid) return DvToast.showError(text.device_invalid_hint);
    const { machineName: name, machineNo: machineSN, connectWay } = data;
    const scanned: ChosenDevice = { id: data.machineId, name, machineSN, isMonitor: true, connectWay };
    this.route.close([scanned]);
  }

  private async load() {
    const { monitor, other } = await this.request();
    this.isLoaded = true;
    this.monitor.all = this.prepare(monitor);
    this.monitor.all.sort((a, b) => Number(isAssociated(b)) - Number(isAssociated(a)));
    this.other.all = this.prepare(other);
    this.update();
  }

  private async request() {
    const { systemType } = this;
    const relDataId = this.getArg('relDataId') ?? null;
    const relRouteId = this.getArg('relRouteId');
    if (this.isAssembly && relRouteId) {
      const { data } = await this.send(ChooseDeviceApi.getProductionLineByQuery(relDataId, relRouteId));
      return { monitor: data, other: null };
    }
    const { data } = await this.send(ChooseDeviceApi.getDeviceListChoose(systemType, relDataId));
    return data ?? { monitor: null, other: null };
  }

  private prepare(devices: DeviceEntity[] | null) {
    const idsOf = (chosen: ChosenDevice[] = []) => new Set(chosen.map(({ id }) => id).filter(Boolean));
    const chosen = idsOf(this.getArg('chosenData'));
    const ignored = idsOf(this.getArg('ignoreData'));
    const left = (devices ?? []).filter(({ machineId }) => !ignored.has(machineId));
    for (const device of left) device.isChosen = chosen.has(device.machineId);
    return left;
  }

  private resultOf({ isMonitor }: DeviceChoice, device: DeviceEntity): ChosenDevice {
    const { machineId: id, machineName: name, machineSN, underRepair, underMaintain, connectWay } = device;
    const result = { id, name, machineSN, underRepair, underMaintain, isMonitor };
    return isMonitor && this.isImm ? { ...result, connectWay, deviceType: deviceTypeOf(device) } : result;
  }
}
