/*
 * Shows one further conclusion at a time and steps through the list given by the route. The place
 * in that list decides which record read loads, which buttons appear and whether the fields are
 * open. Saving sends the shown conclusion; going on saves it first if it is open, then moves the
 * place and reads the next one into a new form.
 */
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { picturesOf } from '@/page_kit/form/picturesOf';
import { S } from '@/resources/S';
import type { VerdictDetailArgs } from '@/router/UnqualifiedRoute';
import { type Choice, choiceOf, detail, edit, gap, type Rows, select } from '@/ui_kit/DvForm/DvFormEntity';

/** A further conclusion of a review, with what was noted beside it. "Next" leads through all of them. */
export class VerdictDetailController extends FormController<VerdictDetailArgs> {
  readonly title = S.loaded.trial_result_detail;
  private readonly all = this.getArg('itemList') ?? [];
  /**
   * Is -1 if the id is not in the list, and then current is undefined.
   */
  private place = this.all.findIndex(({ conclusionId }) => conclusionId === this.getArg('conclusionId'));
  private readonly mayEdit = this.getArg('isCanEdit') ?? false;
  form?: Rows;

  override onInit() {
    void this.read();
  }

  private get current() {
    return this.all[this.place];
  }
  /**
   * Both must hold: the page was opened for editing, and this conclusion may be changed. The
   * second can differ from one to the next.
   */
  private get isOpen() {
    return this.mayEdit && this.current?.isCanChange === 1;
  }
  /**
   * Worked out at each call, so the save button comes and goes with the conclusion shown.
   */
  get actions(): Action[] {
    const { save_label, next_item, save_success } = S.loaded;
    const next: Action = { text: next_item, done: '', run: () => this.next() };
    const save: Action = { text: save_label, color: 'lineBlue', closes: true, done: save_success, run: () => this.save() };
    return this.isOpen ? [save, next] : [next];
  }

  /** Not before the next conclusion is there can it be filled in. */
  private async read() {
    this.form = undefined;
    const record = await this.load(UnqualifiedApi.conclusionDetail(this.current?.conclusionId ?? ''));
    if (!record) return;
    const t = S.loaded;
    // Set again for each conclusion, since the previous one may have been open and this one not.
    this.readOnly = !this.isOpen;
    const options = (this.current?.conclusionChooseValue ?? []).map(({ conclusionId: id, conclusionName: name }) => ({
      id,
      name,
    }));
    const typed = edit(t.result_text, { key: 'conclusionContent', required: true, value: record.conclusionContent });
    // Sends the name and not the id, under the same key as the typed text, so the server gets
    // conclusionContent either way. Without options the typed field is used instead.
    const chosen = select<Choice>(t.result_text, choose.entry(options), {
      send: (result) => ({ conclusionContent: result?.name }),
      required: true,
      value: choiceOf(record.conclusionContent),
    });
    this.form = {
      name: detail(t.conclusion_name, record.conclusionName),
      result: options.length ? chosen : typed,
      remark: edit(t.remarks, { key: 'remark', multiline: true, maxLength: 200, value: record.remark }),
      person: detail(t.write_people, record.createUserName),
      time: detail(t.write_time, record.createTime),
      gap: gap(),
      pictures: picturesOf(record.linkFile, t.picture, 'mainStation', 'imgs'),
    };
    this.update();
  }

  /**
   * The id is written after the form's values and belongs to the conclusion on show, so save must
   * run before the place moves.
   */
  private save() {
    const { conclusionId } = this.current!;
    return this.submit((values) => this.send(UnqualifiedApi.saveConclusionDetail({ ...values, conclusionId })));
  }
  /**
   * A save that fails or yields no response stops here, and the user stays on the conclusion with
   * his input.
   */
  private async next() {
    if (this.isOpen) {
      const response = await this.save();
      if (response?.code !== '1') return response;
      this.route.outcome = true;
    }
    await this.showNext();
    return undefined;
  }
  private async showNext() {
    // Of three conclusions the last has place 2, and 2 + 1 reaches the length, so only the message
    // appears.
    if (this.place + 1 >= this.all.length) return DvToast.showNormal(S.loaded.already_last_item);
    // Must precede read, which loads whatever current points to.
    this.place++;
    // The reading itself yields nothing, so true stands for having finished; without it the route
    // is closed.
    const isRead = await untilBack(this.read().then(() => true)); // till then this one shows
    if (!isRead) this.route.close();
  }
}
