/*
 * Collects the machines, the reason and a remark for a stop, and enters it. The form's values live
 * in state and are changed through change, which also redraws the page. Submitting goes through
 * three steps in order: the input is checked, the server is asked whether a stop is already going
 * on, and only then is the new one entered. For a single machine the answer may lead on to a
 * repair.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { GetAllTheReasonsForDowntimeEntity } from '@/entity/stop/GetAllTheReasonsForDowntimeEntity';
import { StopRecordApi } from '@/network/api/StopRecordApi';
import { S } from '@/resources/S';
import { goChooseDevicePage, type ChosenDevice } from '@/router/ChooseRoute';
import type { AddStopRecordArgs } from '@/router/StopRecordRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { askForRepair, isRepair } from './askForRepair';

const masked = { showLoading: true, showLoadingDelay: 0 };

class AddStopStartState {
  machines: ChosenDevice[] = [];
  reasons: GetAllTheReasonsForDowntimeEntity[] = [];
  reason?: GetAllTheReasonsForDowntimeEntity;
  search = '';
  remark = '';
}

/** Enters a stop of one machine or of several. */
export class AddStopStartController extends DvPageController<AddStopRecordArgs> {
  readonly state = new AddStopStartState();
  /** The machine is given. */
  readonly isHome = this.getArg('isHome') ?? false;

  override onInit() {
    if (this.isHome) this.state.machines = [{ id: this.getArg('macId') ?? null, name: this.getArg('macName') ?? null }];
    void this.requestReasonData();
  }

  get macNames() {
    return this.state.machines.map(({ name }) => name).join();
  }

  /** The reasons that are searched for. */
  get showReasonList() {
    const { reasons, search } = this.state;
    // The search ignores case: 'mo' finds 'Mould'. A reason without text is left out while
    // searching, and an empty search shows them all.
    return search ? reasons.filter(({ stopReason }) => stopReason?.toUpperCase().includes(search.toUpperCase())) : reasons;
  }

  /** Shows what the user has changed. */
  change(values: Partial<AddStopStartState>) {
    Object.assign(this.state, values);
    this.update();
  }

  async chooseMachines() {
    const machines = await goChooseDevicePage({
      isSingleChoose: false,
      isShowUnderRepair: false,
      isShowMonitorAllSelectBtn: true,
      chosenData: this.state.machines,
    });
    // Leaving the choice without a result keeps the machines chosen before.
    if (machines) this.change({ machines });
  }

  async submit() {
    const { machines, reason } = this.state;
    const text = S.loaded;
    // Looks for an id rather than at the length, because a given machine may have come without
    // one.
    if (!machines.some(({ id }) => id)) {
      const isAssembly = AccountUtils.isAssembleMode();
      return DvToast.showNormal(isAssembly ? text.please_choose_product_line_to_stop_text : text.please_choose_mac_to_stop_text);
    }
    if (!reason) return DvToast.showNormal(text.please_choose_stop_reason);
    if (await this.mayStop(reason)) await this.addStopRecord(reason);
  }

  private get macIds() {
    // All ids go to the server as one string: M1 and M2 become 'M1,M2'. A single machine gives its
    // bare id.
    return this.state.machines.map(({ id }) => id).join();
  }

  /** Where a stop goes on already, the user decides whether this one is entered too. */
  private async mayStop({ stopReasonId }: GetAllTheReasonsForDowntimeEntity) {
    const isMulti = this.state.machines.length > 1;
    const { code, data } = await this.send(StopRecordApi.getMacIfStopNoEnd(this.macIds, isMulti));
    // Returning the toast's result ends the submission, as submit goes on only with a truthy
    // value.
    if (code !== '1' || !data) return DvToast.showNormal(S.loaded.stop_entry_failed);
    if (data.state !== '1') return true;
    const text = S.loaded;
    const [isSame, hasOne, haveSome] = AccountUtils.isAssembleMode()
      ? [text.have_same_stop_reason_record_hint1, text.have_stop_record_hint1, text.have_stop_reason_label1]
      : [text.have_same_stop_reason_record_hint, text.have_stop_record_hint, text.have_stop_reason_label];
    const reasons = data.stopReasons ?? '';
    // The same reason on a single machine is refused outright. With another reason, or with
    // several machines, the user may still go on.
    if (!isMulti && data.stopReasonId === stopReasonId) return DvToast.showNormal(isSame(reasons));
    return DvDialog.showConfirmDialog(isMulti ? haveSome : hasOne(reasons));
  }

  private async addStopRecord({ stopReasonId }: GetAllTheReasonsForDowntimeEntity) {
    const { machines, remark } = this.state;
    const stop = { machineId: this.macIds, stopReasonId: stopReasonId ?? '', remark, customs: '[]' };
    const isMulti = machines.length > 1;
    const { code, data } = await (isMulti
      ? this.send(StopRecordApi.stopStartRecordForMulti(stop))
      : this.send(StopRecordApi.stopStartRecord(stop)));
    if (code !== '1' || !data) return DvToast.showNormal(S.loaded.stop_entry_failed);
    DvToast.showNormal(S.loaded.stop_entry_success);
    // One machine is answered with an object, several may be with a list; wrapping and flattening
    // makes a list of either.
    const [answer, ...more] = [data].flat();
    // More than one answer gives '0', so no repair is proposed for them, and neither is it when
    // the status is missing.
    const next = more.length ? '0' : (answer?.repairStatus ?? '0');
    if (next === '0') return this.route.close(true);
    if (isMulti || !isRepair(next)) return;
    const machine = { id: this.macIds, name: this.macNames, memo: remark || null };
    // The answer exists here, since a status other than '0' can only have come from it.
    const openRepair = await askForRepair(this, next, answer!.mold, machine);
    // This page closes before the repair page opens, so that going back from there does not lead
    // to a form already entered.
    this.route.close(true);
    openRepair?.();
  }

  private async requestReasonData() {
    const { code, data } = await this.send(StopRecordApi.getAllTheReasonsForDowntime(), masked);
    // A failed request leaves the reasons as they were, which at the start means none.
    if (code === '1') this.change({ reasons: data ?? [] });
  }
}
