/*
 * Runs the form by which a trial is added, changed or scheduled. The route and its arguments
 * settle the purpose once, whereas the flow can change while the form is open; together they
 * decide which rows stand in which order and which of them are fixed. The rows are built one time,
 * after the record has been read if there is an id, and are then kept in `form`. Saving sends
 * their values along with the flow, and if the server answers that the flow has changed, the user
 * is asked whether to go on with the new one.
 */
import type { MoldTrialDetailEntity } from '@/entity/trial/MoldTrialDetailEntity';
import { TrialFlow } from '@/entity/trial/trialStates';
import { TrialApi, trialFlowChange, type TrialSaving } from '@/network/api/TrialApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { proposeNow } from '@/page_kit/form/proposeNow';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { TrialFormArgs } from '@/router/TrialRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { type DvFormEntity, holds, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import { savingOf } from '../savingOf';
import { isFixed, orderOf, type Purpose, type RowName, rowsIn } from './rowOrders';
import { trialRows } from './trialRows';

const titles = {
  add: 'trial_add',
  edit: 're_edit',
  waitUpdate: 'edit',
  update: 'edit',
  schedule: 'trail_schedule',
} as const satisfies Record<TrialSaving, string>;

/** Asks for the trial of a mould, changes one, or says when and where it takes place. */
export class TrialFormController extends FormController<TrialFormArgs> {
  /**
   * An empty id becomes null here, so the checks below need to tell just an id from none.
   */
  private readonly recordId = this.getArgOrParams('recordId') || null;
  private readonly isSchedule = this.route.name.startsWith('/TrailScheduleActionPage');
  private readonly state = this.getArgOrParams('type');
  /**
   * Scheduling goes before the id, and without an id the trial is new, whatever state was passed.
   * The fields up to `title` are set from top to bottom and read the ones above them, so their
   * order matters.
   */
  private readonly purpose: Purpose = this.isSchedule ? 'schedule' : this.recordId ? this.state : undefined;
  private readonly saving = this.isSchedule ? 'schedule' : this.recordId ? savingOf(this.state) : 'add';
  /** The plant may begin to try its moulds in another way before this is sent. */
  private flow = this.isSchedule ? TrialFlow.full : (this.getArgOrParams('moldTestMode') ?? TrialFlow.simple);
  readonly title = S.loaded[titles[this.saving]];
  form?: ReturnType<typeof trialRows>['rows'];

  override onInit() {
    // The rows take their values when they are built, so a stored trial has to be read first. If
    // the reading gives no record, `form` stays unset and `rows` stays empty.
    if (this.recordId) void this.read();
    else this.begin();
  }

  private async read() {
    const record = await this.load(TrialApi.getDetailsForMoldTrial(this.recordId));
    if (record) this.begin(record);
  }
  private begin(record?: MoldTrialDetailEntity) {
    const t = S.loaded;
    const { rows, quote, complete } = trialRows(this, {
      record,
      folder: this.isSchedule ? 'moldTrail' : 'MoldTrialManage',
      chooseTime: this.isSchedule ? this.chooseComingTime : choose.time(),
      hasMachine: () => this.order !== 'request',
    });
    // These rules are functions because `followPlant` may replace the flow, and with it `order`,
    // while the same rows stay in use.
    rows.quantity.required = () => this.order !== 'request';
    rows.time.required = () => this.order === 'schedule';
    rows.spec.title = this.isSchedule ? t.type_spec : t.spec_model;
    for (const [name, row] of Object.entries(rows) as [RowName, DvFormEntity][]) {
      // The row's own rule is taken out before it is replaced. If the new function read
      // `row.readOnly` instead, it would call itself without end.
      const { readOnly } = row;
      row.readOnly = () => holds(readOnly) || this.isFixed(name);
      // Read-only doesn't stop a row's button by itself: the one of the mould writes the chosen
      // repair's mould straight into the row.
      if (this.isFixed(name)) row.buttons = [];
      if (this.isSchedule) row.missing = phrase(row.title, t.can_not_empty);
    }
    this.form = rows;
    // A time that the record already has is kept; now is proposed just where there is none.
    if (!record?.trialTime) proposeNow(this, rows.time);
    void rows.customs.load(record?.customs);
    // The custom fields are quoted for mould and products, which a new form doesn't have yet;
    // there it happens as soon as one of them is chosen.
    if (record) quote();
    // Comes after the loop above, since `complete` looks at the machine's `readOnly`, which the
    // loop has replaced.
    if (!this.isSchedule) complete();
    this.update();
  }

  /** Nothing is scheduled for the past. */
  private readonly chooseComingTime: SelectRow['choose'] = ({ title }) =>
    choose.time(() => ({ min: new Date() }))({ title, value: null });

  private isFixed(name: RowName) {
    return isFixed(name, this.flow, this.purpose);
  }
  private get order() {
    return orderOf(this.flow, this.purpose);
  }
  /**
   * Picks from rows that are already built, so a change of order keeps the row objects and what
   * they hold.
   */
  override get rows(): DvFormEntity[] {
    const { form } = this;
    return form ? rowsIn(this.order).map((name) => form[name]) : [];
  }

  get actions(): Action[] {
    const { renovate_submit, submit_success, save_label, do_ok } = S.loaded;
    const [text, done] = this.isSchedule ? [renovate_submit, submit_success] : [save_label, do_ok];
    return [{ text, done, closes: true, run: () => this.save() }];
  }

  private async save() {
    const { recordId, saving } = this;
    const moldTestMode = this.isSchedule ? null : this.flow;
    const response = await this.submit((values) =>
      this.send(TrialApi.save(saving, { ...filled(values, this.storedRecord), recordId, moldTestMode })),
    );
    // Every other answer goes back to the caller as it is, and so does none at all.
    if (response?.code !== trialFlowChange) return response;
    // Whether the user agrees or not, the caller gets no response for this attempt; agreeing just
    // brings the form into line with the plant's flow.
    if (await DvDialog.showConfirmDialog(S.loaded.trial_new_msg)) await this.followPlant();
    return undefined;
  }
  /** What was typed stays: the rows only stand in another order, some of them for the first time. */
  private async followPlant() {
    const { data } = await this.send(TrialApi.getMoldTestMode(), { showLoading: true });
    // If the server doesn't name the flow, the other one is assumed, because it has just turned
    // down the one held here and there are two in all: full becomes simple, simple becomes full.
    this.flow = data ?? (this.flow === TrialFlow.full ? TrialFlow.simple : TrialFlow.full);
    this.update();
  }
}
