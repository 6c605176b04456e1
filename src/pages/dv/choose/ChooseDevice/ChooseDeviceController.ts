/*
 * Loads the machines for a system type, splits them into monitored and other ones, and closes the
 * route with those chosen. The arguments decide which lists appear, how many may be ticked and
 * which machines are barred. A scanned code skips the lists and closes the route with one machine,
 * while program distribution sends to the tapped machine after a confirmation. The fields build on
 * one another, so their order matters.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { DeviceEntity, DeviceListEntity } from '@/entity/choose/DeviceListEntity';
import { ChooseDeviceApi } from '@/network/api/ChooseDeviceApi';
import { ScanApi } from '@/network/api/ScanApi';
import { lookUp } from '@/page_kit/lookUp';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import type { ChooseDeviceArgs, ChosenDevice } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { sendProgram } from './sendProgram';

export const isAssociated = (machine: DeviceEntity) =>
  Boolean(machine.associatedMold || machine.associatedProcedure || machine.associateProgram || machine.relevanceTdDocRoute);

/** Machines whose controllers are of different makes cannot be backed up together. */
export const deviceTypeOf = ({ ctrlManuf }: DeviceEntity) => (ctrlManuf === 'Sigmatek' ? ctrlManuf : '');

/** Lets the user choose machines, other devices or assembly lines. */
export class ChooseDeviceController extends PickerController<DeviceEntity, ChooseDeviceArgs> {
  /**
   * Initialisers run from top to bottom: canScan and isProgram need forWho, isAssembly needs
   * systemType, and listOf reads isAssembly. Moving the lists above these would build them from
   * undefined values.
   */
  readonly systemType = this.getArg('systemType') ?? AccountUtils.getSystemType();
  readonly forWho = this.getArg('forWho');
  readonly isShowUnderRepair = this.getArg('isShowUnderRepair') ?? true;
  readonly canScan = this.forWho === 'fix';
  private readonly isProgram = this.forWho === 'programDistribute';
  /**
   * Repairs and program distribution force a single choice even when the caller passes
   * isSingleChoose as false.
   */
  override readonly isSingle = this.isProgram || this.canScan || (this.getArg('isSingleChoose') ?? true);
  private readonly isAssembly = AccountUtils.isAssembleMode(this.systemType);
  private readonly isImm = !this.isAssembly && !AccountUtils.isCncMode(this.systemType);

  readonly title = this.getArg('title') ?? (this.isAssembly ? S.loaded.choose_product_line : S.loaded.choose_device);
  private readonly monitor = this.listOf(this.isAssembly ? S.loaded.product_line : S.loaded.monitor_device, {
    isRelated: isAssociated,
    hasAll: this.getArg('isShowMonitorAllSelectBtn'),
  });
  private readonly other = this.listOf(S.loaded.other_device);
  /**
   * Program distribution takes precedence over both arguments, and isOnlyChooseMonitor over
   * isOnlyChooseOther. A list left out here is still filled by offer.
   */
  readonly lists =
    this.isProgram || this.getArg('isOnlyChooseMonitor')
      ? [this.monitor]
      : this.getArg('isOnlyChooseOther')
        ? [this.other]
        : [this.monitor, this.other];

  private listOf(title: string, options: ChoiceList<DeviceEntity>['options'] = {}) {
    return new ChoiceList<DeviceEntity>(this, {
      ...options,
      title,
      texts: ({ name, machineSN }) => [name, machineSN],
      unit: this.isAssembly ? S.loaded.format_product_line_count : S.loaded.format_device_count,
      chosen: this.getArg('chosenData'),
      ignored: this.getArg('ignoreData'),
    });
  }

  protected load() {
    const { systemType, isAssembly, isProgram } = this;
    const relDataId = this.getArg('relDataId') ?? null;
    const relRouteId = this.getArg('relRouteId');
    // Assembly lines of a route come from a request of their own that yields a plain array, so it
    // is wrapped in the shape that offer expects. Without a route id the general request below
    // serves assembly as well.
    if (isAssembly && relRouteId) {
      const lines = ChooseDeviceApi.getProductionLineByQuery(relDataId, relRouteId);
      return this.ask(lines, (monitor) => this.offer({ monitor, other: null }));
    }
    const request = isProgram
      ? ChooseDeviceApi.getDevicesForProgram(relDataId)
      : ChooseDeviceApi.getDeviceListChoose(systemType, relDataId);
    return this.ask(request, (all) => this.offer(all));
  }

  private offer({ monitor, other }: DeviceListEntity) {
    // The mark is set here on copies, because mayBeChosen and finish see a machine without knowing
    // its list. A null list is offered as an empty one.
    this.monitor.offer((monitor ?? []).map((machine) => ({ ...machine, isMonitor: true })));
    this.other.offer(other ?? []);
  }

  /**
   * The limits apply to monitored machines when isImm holds; all others may be chosen freely. Both
   * limits must be met if both are set.
   */
  override mayBeChosen(machine: DeviceEntity) {
    if (!this.isImm || !machine.isMonitor) return true;
    const way = this.getArg('onlyChooseSameConnectWay');
    // The first ticked machine sets the kind for the rest: after a 'Sigmatek' one, a machine whose
    // type is '' is barred. With nothing ticked, first is undefined and bars none.
    const [first] = this.forWho === 'submitCurrentWork' && !this.isSingle ? this.monitor.ticks.chosen : [];
    return (!way || machine.connectWay === way) && (!first || deviceTypeOf(machine) === deviceTypeOf(first));
  }

  /**
   * For a program the tap itself starts the sending, so the machine is neither ticked nor passed
   * to finish.
   */
  override tap(list: ChoiceList<DeviceEntity>, machine: DeviceEntity) {
    if (this.isProgram) void this.once(() => this.sendProgramTo(machine));
    else super.tap(list, machine);
  }

  /**
   * Copies just the fields the caller gets. connectWay and deviceType are added for monitored
   * machines when isImm holds, so callers must expect them to be absent.
   */
  protected override finish(chosen: readonly DeviceEntity[]) {
    const results = chosen.map((machine): ChosenDevice => {
      const { id, name, machineSN, underRepair, underMaintain, isMonitor, connectWay } = machine;
      const result = { id, name, machineSN, underRepair, underMaintain, isMonitor };
      return isMonitor && this.isImm ? { ...result, connectWay, deviceType: deviceTypeOf(machine) } : result;
    });
    this.route.close(results);
  }

  scan() {
    return this.once(async () => {
      const code = await ScanCodeUtils.scanText({ thing: true });
      if (code) await this.parseDevice(code);
    });
  }

  /**
   * Checks in order of cost: the code must name a machine, then fit the page's system type, and
   * only then is the server asked. Each refusal shows a message and leaves the page open for
   * another try.
   */
  private async parseDevice(code: string) {
    const text = S.loaded;
    const { machineId, machineType, systemType } = ScanParseUtil.parseDevice(code) ?? {};
    if (!machineId) return DvToast.showError(text.qrcode_not_match_device_hint);
    if (systemType !== this.systemType) {
      // Names the workshop the page expects, not the one in the code; a system type outside these
      // three falls back to the general message.
      const workshop = { IMM: text.imm_work_shop, CNC: text.cnc_work_shop, ASSEMBLY: text.assy_work_shop }[this.systemType];
      return DvToast.showError(
        workshop ? text.qrcode_non_conformance_workshop_rechoose_hint(workshop) : text.work_shop_type_error,
      );
    }
    const answer = await lookUp(this, ScanApi.scanCodeGetMacId(machineId, machineType ?? null), { showErrorMsg: true });
    if (!answer) return;
    const { data } = answer;
    if (!data) return DvToast.showError(text.qrcode_not_match_device_hint);
    if (data.isInvalid) return DvToast.showError(text.device_invalid_hint);
    const { machineName: name, machineNo: machineSN, connectWay } = data;
    // A code without a type counts as monitored, as does type '0'; '1' does not.
    const isMonitor = !machineType || machineType === '0'; // as the list has it
    // A scanned machine carries no repair or maintenance state and no deviceType, unlike one
    // chosen from the lists.
    const scanned: ChosenDevice = { id: data.machineId, name, machineSN, isMonitor, connectWay };
    this.route.close([scanned]);
  }

  /**
   * Closes the route without a result once sendProgram reports success. If the user declines or
   * the sending does not succeed, the page stays open.
   */
  private async sendProgramTo(machine: DeviceEntity) {
    const { empty_machine_id_exception, program_distribute_final_confirm_text } = S.loaded;
    if (!machine.id) return DvToast.showNormal(empty_machine_id_exception);
    const title = machine.name ?? undefined;
    if (!(await DvDialog.showConfirmDialog(program_distribute_final_confirm_text, { title }))) return;
    if (await sendProgram(this, this.getArg('relDataId') ?? '', machine)) this.route.close();
  }
}
