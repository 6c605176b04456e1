/*
 * Collects machines, a remark, the plant's own fields and one reason, and sends them as the start
 * of a stop. The submit button runs enter, which hands submit a callback: mayStop first asks the
 * server about stops that still go on, then addStopRecord posts the new one. After a success the
 * repairStatus in the answer decides whether the page closes at once or a repair is offered first.
 * The chosen reason and the search text live on the controller rather than in a form value,
 * because the reason picker reads and sets them there.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { GetAllTheReasonsForDowntimeEntity } from '@/entity/stop/GetAllTheReasonsForDowntimeEntity';
import type { StopStartRecordEntity } from '@/entity/stop/StopStartRecordEntity';
import { StopApi } from '@/network/api/StopApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { choose, partsOf, several } from '@/page_kit/form/choose';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import type { AddStopRecordArgs } from '@/router/StopRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { edit, type FormValues, gap, own, select } from '@/ui_kit/DvForm/DvFormEntity';
import { askForRepair, isRepair } from './askForRepair';
import { StopReasons } from './StopReasons';

const chooseMachines = choose.machines({ isOnlyChooseMonitor: true, isShowUnderRepair: false, isShowMonitorAllSelectBtn: true });

/** Enters a stop of one machine or of several. */
export class AddStopStartController extends FormController<AddStopRecordArgs> {
  /** The page around it has one. */
  readonly title = '';
  readonly reasons = new OneRecord(this, () => StopApi.getAllTheReasonsForDowntime());
  reason?: GetAllTheReasonsForDowntimeEntity;
  search = '';

  readonly form = {
    machines: select(
      AccountUtils.isAssembleMode() ? S.loaded.stop_product_line_label : S.loaded.stop_device_label,
      chooseMachines,
      {
        key: 'machineId',
        required: true,
        readOnly: this.getArg('isHome') ?? false,
        missing: AccountUtils.isAssembleMode()
          ? S.loaded.please_choose_product_line_to_stop_text
          : S.loaded.please_choose_mac_to_stop_text,
        onChange: () => this.machinesChanged(),
      },
    ),
    remark: edit(S.loaded.remarks, { key: 'remark', value: '', multiline: true }),
    customs: new CustomFields(this, 'machineStopCustomColumn'),
    gap: gap(),
    reason: own(() => <StopReasons controller={this} />, {
      // Gives the message while no reason is chosen and false afterwards. The field has no value
      // of its own, so both check and send look at the controller.
      check: () => !this.reason && S.loaded.please_choose_stop_reason,
      send: () => ({ stopReasonId: this.reason?.stopReasonId }),
    }),
  };
  readonly actions: Action[] = [{ text: S.loaded.renovate_submit, run: () => this.enter() }];

  override onInit() {
    void this.form.customs.load();
    if (this.getArg('isHome')) {
      // With isHome the field is read-only, so the machine has to come from the page's arguments.
      this.form.machines.value = several([{ id: this.getArg('machineId') ?? null, name: this.getArg('machineName') ?? null }]);
      // Brings the count and the quoted fields in line with the machine just set.
      this.machinesChanged();
    }
    void this.reasons.read();
  }

  searchFor(text: string) {
    this.search = text;
    this.update();
  }
  /**
   * A new choice replaces the old one. Tapping the chosen reason again keeps it, as there is no
   * toggling here.
   */
  chooseReason(reason: GetAllTheReasonsForDowntimeEntity) {
    this.reason = reason;
    this.update();
  }

  private get machines() {
    return partsOf(this.form.machines.value);
  }

  /** The plant's own fields may quote a machine, but not several. */
  private machinesChanged(): void {
    // One machine leaves more empty, so its id is quoted; with two machines, or none, quote gets
    // null and the fields are tied to no machine.
    const [machine, ...more] = this.machines;
    // Without a machine the unit becomes undefined, so no count of 0 is set.
    this.form.machines.unit = machine && S.loaded.total_count_label(this.machines.length);
    if (AccountUtils.isImmMode()) void this.form.customs.quote(machine && !more.length ? { machineId: machine.id } : null);
  }

  private async enter() {
    // The question comes before the posting: unless mayStop gives something truthy, the callback
    // yields undefined and nothing is entered.
    const response = await this.submit(async (values) => ((await this.mayStop()) ? this.addStopRecord(values) : undefined));
    if (!response || response.code !== '1') return response;
    DvToast.showNormal(S.loaded.stop_entry_success);
    const { machines, remark } = this.form;
    // The answer holds one record or an array of them, and flat makes a list of either. One record
    // with repairStatus '2' gives next '2'; two records give '0' whatever their status, so a stop
    // of several machines leads to no repair.
    const [answer, ...more] = [response.data!].flat();
    const next = more.length ? '0' : (answer?.repairStatus ?? '0');
    if (next === '0') return void this.route.close(true);
    // Besides sorting out other codes, isRepair narrows next to the type that askForRepair takes.
    if (this.machines.length > 1 || !isRepair(next)) return undefined;
    const machine = { id: machines.value!.id!, name: machines.value!.name!, memo: remark.value || null };
    const openRepair = await untilBack(askForRepair(this, next, answer!.mold, machine));
    // Without an opener there is no repair to go to, but the stop has been entered, so the page
    // still closes with true.
    if (!openRepair) return void this.route.close(true);
    return void this.goOn(response, openRepair);
  }

  /** Where a stop goes on already, the user decides whether this one is entered too. */
  private async mayStop() {
    // Decides which texts and which rule apply below: a single machine can be refused outright,
    // several are only asked about.
    const isMulti = this.machines.length > 1;
    const answer = await untilBack(this.send(StopApi.getMacIfStopNoEnd(this.form.machines.value!.id!, isMulti)));
    if (!answer) return undefined;
    const { code, data } = answer;
    if (code !== '1' || !data) return DvToast.showBelow(S.loaded.stop_entry_failed);
    // Any state other than '1' lets the stop through without a question.
    if (data.state !== '1') return true;
    const text = S.loaded;
    const [isSame, hasOne, haveSome] = AccountUtils.isAssembleMode()
      ? [text.have_same_stop_reason_record_hint1, text.have_stop_record_hint1, text.have_stop_reason_label1]
      : [text.have_same_stop_reason_record_hint, text.have_stop_record_hint, text.have_stop_reason_label];
    const reasons = data.stopReasons ?? '';
    // For a single machine the same reason twice is refused with a toast. If a stop with reason
    // '7' goes on, choosing '7' ends here, while choosing '8' leads to the question below.
    if (!isMulti && data.stopReasonId === this.reason!.stopReasonId) return DvToast.showNormal(isSame(reasons));
    return DvDialog.showConfirmDialog(isMulti ? haveSome : hasOne(reasons));
  }

  private async addStopRecord(values: FormValues) {
    // Where the form gives no customs, the request carries '[]' instead of a missing value.
    const stop = { ...values, customs: values.customs ?? '[]' };
    const response: ApiResponse<StopStartRecordEntity | StopStartRecordEntity[]> = await (this.machines.length > 1
      ? this.send(StopApi.stopStartRecordForMulti(stop))
      : this.send(StopApi.stopStartRecord(stop)));
    // A response with mayHaveArrived set goes back as it is, without the toast that says the entry
    // failed.
    if (response.mayHaveArrived || (response.code === '1' && response.data)) return response;
    DvToast.showBelow(S.loaded.stop_entry_failed);
    // Code '1' without data becomes undefined, so that enter does not take it for a success and
    // read records that are not there.
    return response.code === '1' ? undefined : response;
  }
}
