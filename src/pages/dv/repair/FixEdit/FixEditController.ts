import { dateOf, toMinute } from '@/core_kit/dates';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DateLineEntity } from '@/entity/DateLineEntity';
import type { FixOrderEntity } from '@/entity/repair/FixOrderEntity';
import type { RequestOptions } from '@/network/Api';
import { RepairFormApi, type HangReason } from '@/network/api/RepairFormApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { currentUser } from '@/page_kit/form/currentUser';
import { S } from '@/resources/S';
import { goChooseUserPage } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { choiceOf, edit, type FormValues, gap, pictures, select, storedChoice, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { FixFormController, peopleOf } from '../FixFormController';
import { askWhySuspended } from './askWhySuspended';

const twins = {
  device: {
    title: 'fix_device',
    key: ['fixDeviceId', 'fixDeviceName'],
    folder: 'AddMacFix',
    done: 'do_ok',
  },
  mold: {
    title: 'fix_mold',
    key: ['fixMoldId', 'fixMoldName'],
    folder: 'AddMoldFix',
    done: 'setting_success',
  },
} as const;

/** On a phone that keeps the time of another zone, the repair may not have begun yet. */
const nowIn = ({ fixStartTime }: FixOrderEntity) => new Date(Math.max(Date.now(), dateOf(fixStartTime)?.getTime() ?? 0));

/** What a repairer writes down of a machine's or a mould's repair, and how he ends it. */
export class FixEditController extends FixFormController {
  private readonly own = twins[this.target];
  readonly title = S.loaded[this.own.title];
  override readonly rights = new Rights(this, `${this.target}Fix`);
  private order?: FixOrderEntity;
  private isSuspended = false;
  private isEnding = false;
  private reasons: HangReason[] = [];
  /** Whoever has asked for the repair, unless others are chosen. */
  private confirmers: string | null = null;
  /** How the repair was to end when the user last began to complete it; from then on the server is told with all that is kept. */
  private ending: FormValues = {};
  form?: ReturnType<FixEditController['rowsOf']>;

  override onInit() {
    void this.readOrder();
    void this.readReasons({ showLoading: false, showErrorMsg: false }); // nobody has asked for them yet
  }

  private get record() {
    return { recordId: this.recordId, processType: this.processType };
  }

  private async readOrder() {
    const order = await this.load(RepairFormApi.getFixRecordDetails(this.target, this.record));
    if (!order) return;
    if (this.target === 'device') this.sysType = order.systemType || this.sysType;
    this.isSuspended = order.isSuspend === '1';
    this.confirmers = order.applyId;
    this.order = order;
    this.form = this.rowsOf(order);
    if (this.hasCustoms) void this.customs.load(order.customs);
    else this.customs.show(order.customs, false);
    this.quote(order.objId, order.productId);
    this.update();
    this.lookForReturn(order);
  }
  /** Where something has happened since the repair had ended, it was sent back and goes on: it ends anew. */
  private lookForReturn(order: FixOrderEntity) {
    const end = dateOf(order.fixEndTime);
    if (!end) return;
    const { recordId: fixRecordId, processType } = this;
    const request = RepairFormApi.getFixRecordTimeLine(this.target, { fixRecordId, processType }, false);
    const take = (events: DateLineEntity[]) => {
      if (!events.some(({ day, timePoint }) => (dateOf(`${day} ${timePoint}`) ?? end) > end)) return;
      order.fixEndTime = null;
      suggest(this.form!.end, choiceOf(toMinute(nowIn(order))));
      this.update();
    };
    // Completed before the answer, the repair would keep its old end.
    const isNeeded = () => this.isEnding && !this.form!.end.touched;
    void this.questions.ask('return', request, take, { showErrorMsg: false, isNeeded });
  }
  private async readReasons(options?: RequestOptions) {
    this.reasons = (await this.send(RepairFormApi.getFixHangUpCategory(this.target), options)).data ?? [];
  }

  private rowsOf(order: FixOrderEntity) {
    const t = S.loaded;
    const { own, twin, customs } = this;
    const object = storedChoice(order.objName, order.objId);
    const product = customs.productRow((productId) => this.quote(order.objId, productId), order);

    const part = select(t.fault_location, this.chooseParts, {
      key: ['fixObjId', 'fixObj'],
      required: true,
      value: storedChoice(order.fixObj, order.fixObjId),
    });
    const problems = this.chooseProblems(() => part.value);
    const repairTime = choose.time(() => ({ min: dateOf(order.fixStartTime), max: nowIn(order) }));
    return {
      person: select(t.fix_main_person, this.chooseStaff({ isSingleChoose: true }), {
        key: ['mainFixManId', 'mainFixMan'],
        required: true,
        value: order.mainFixMan && order.mainFixManId ? choiceOf(order.mainFixMan, order.mainFixManId) : currentUser(),
      }),
      part,
      problem: select(t.problem_type, problems, {
        key: ['questionTypeId', 'questionType'],
        required: true,
        value: storedChoice(order.questionType, order.questionTypeId),
      }),
      result: select(t.fix_results, this.chooseResult, {
        key: ['fixResultId', 'fixResultName'],
        required: true,
        value: storedChoice(order.fixResultName, order.fixResultId),
      }),
      gap: gap(),
      object: select(t[twin.object], null, { key: own.key, value: object }),
      helpers: select(t.fix_help_person, this.chooseStaff(), {
        key: ['helpFixManId', 'helpFixMan'],
        value: peopleOf(order.helpFixMan),
      }),
      start: edit(t.fix_start_time, { key: 'fixStartTime', readOnly: true, value: order.fixStartTime }),
      end: select(t.fix_end_time, repairTime, {
        key: 'repairEndTime',
        value: choiceOf(order.fixEndTime || toMinute(nowIn(order))),
      }),
      work: edit(t.fix_content, { key: 'fixCase', clearable: true, multiline: true, value: order.fixCase }),
      cost: edit(t.fix_costs, { key: 'cost', clearable: true, value: order.cost }),
      spareParts: this.usedParts(() => object),
      note: edit(t.remarks, { key: 'note', clearable: true, multiline: true, value: order.note }),
      pictures: pictures(t.picture, own.folder, {
        key: 'images',
        hideCount: true,
        value: BoxUploadUtil.stored(order.fixImg),
      }),
      product,
      customs,
    };
  }

  private get suspension(): Action {
    const { fix_pend, fix_cancel_pend } = S.loaded;
    return {
      text: this.isSuspended ? fix_cancel_pend : fix_pend,
      color: 'lineGrey',
      right: 'hangUp',
      done: S.loaded[this.own.done],
      run: () => this.tell(this.suspend()),
    };
  }
  /** A repair whose order can't be read can still be suspended. */
  override get menu(): Action[] {
    return this.loadFailure === undefined ? [] : [this.suspension];
  }
  get actions(): Action[] {
    const { fix_staging, fix_completed, fix_note_action } = S.loaded;
    const { own, target } = this;
    return [
      this.suspension,
      { text: fix_staging, color: 'lineGrey', run: () => this.tell(this.keep()) },
      {
        text: fix_completed,
        right: 'finishFix',
        closes: true,
        done: S.loaded[own.done],
        refusal: () => target === 'device' && this.isSuspended && fix_note_action,
        run: () => this.tell(this.finish()),
      },
    ];
  }

  /** A colleague may have suspended the repair, or an answer was lost. What the user has written down stays, and can be sent meanwhile. */
  override lookAgain() {
    const request = RepairFormApi.getFixRecordDetails(this.target, this.record);
    const take = ({ isSuspend }: FixOrderEntity) => {
      this.isSuspended = isSuspend === '1';
      this.update();
    };
    void this.questions.propose('suspension', request, take, { showErrorMsg: false });
    return super.lookAgain();
  }

  private async suspend() {
    const { target, record, isSuspended } = this;
    if (!isSuspended && !this.reasons.length) await untilBack(this.readReasons()); // a weak network may have kept them away
    const reason = isSuspended ? {} : await askWhySuspended(this.reasons);
    if (!reason) return undefined;
    const form = filled({ ...record, isSuspend: isSuspended ? '0' : '1', ...reason });
    this.questions.drop('suspension'); // the answer would tell what was before
    const response = await this.send(RepairFormApi.suspendFixing(target, form));
    if (response.code === '1') this.isSuspended = !isSuspended;
    return response;
  }

  /** Nobody has said when the repair ended, though the form proposes a time: then it ends once it is completed. */
  private get isEndOpen() {
    return !this.order?.fixEndTime && !this.form?.end.touched;
  }
  private keep() {
    return this.submit((values) => {
      const end = this.isEndOpen && { repairEndTime: null };
      const form = { ...filled({ ...this.record, ...this.ending }), ...filled(values, this.storedRecord), ...end };
      return this.send(RepairFormApi.submitFixRecordProcess(this.target, form));
    });
  }

  private async finish() {
    this.isEnding = true;
    const isComplete = await this.isComplete();
    this.isEnding = false;
    if (!isComplete || !(await this.askHow())) return undefined;
    if (this.isEndOpen) this.form!.end.value = choiceOf(toMinute(nowIn(this.order!))); // the form may have been open for hours
    const values = await this.collect();
    if (!values) return undefined;
    const form = { ...filled({ ...this.record, ...this.ending, pid: this.confirmers }), ...filled(values, this.storedRecord) };
    return this.send(RepairFormApi.finishFixProcess(this.target, form));
  }

  /** Whether others are to confirm the repair, and whether the mould is tried out. False when the user has changed his mind. */
  private async askHow() {
    const { fix_sure_check, end_fix, end_and_confirm, fix_end_and_trial } = S.loaded;
    if (this.target === 'device') {
      const toConfirm = await DvDialog.showWhetherDialog(fix_sure_check);
      if (toConfirm === undefined) return false;
      this.ending = { fixCompleteCheck: toConfirm ? '1' : '0' };
      return !toConfirm || this.askWho();
    }
    const way = (await DvDialog.showListDialog([end_fix, end_and_confirm, fix_end_and_trial]))?.item;
    if (!way) return false;
    this.ending = { trial: way === fix_end_and_trial ? '3' : '0', fixCompleteCheck: way === end_and_confirm ? '1' : '0' };
    return way !== end_and_confirm || this.askWho();
  }

  private async askWho() {
    const { select_hint, public_choose_hint, fix_choose_label } = S.loaded;
    const users = await goChooseUserPage({
      chooseMode: this.twin.confirmers,
      title: select_hint(fix_choose_label),
      emptyChooseNeedHint: true,
      emptyChooseHint: public_choose_hint(fix_choose_label),
      businessType: this.sysType,
      progressType: this.processType ?? '',
    });
    if (users) this.confirmers = users.ids;
    return Boolean(users);
  }
}
