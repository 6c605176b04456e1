import { DvToast } from '@/core_kit/DvToast';
import type { CheckItemDetailEntity } from '@/entity/check/CheckItemEntity';
import { S } from '@/resources/S';
import type { Rows } from '@/ui_kit/DvForm/DvFormEntity';
import type { Action } from '../action/Action';
import { FormController } from '../form/FormController';
import type { CheckItemDetailArgs } from './Check';
import { openGroup } from './CheckItems';
import { Conclusions } from './Conclusions';
import { itemRows } from './itemRows';
import { wordsOf } from './wordsOf';

/** One item: its conclusion, a remark and pictures. They are sent together, and the next item is a tap away. */
export class CheckItemDetailController extends FormController<CheckItemDetailArgs> {
  private readonly check = this.getArg('check')!;
  private readonly siblings = this.getArg('siblings')!;
  /** As the list knows it. */
  private item = this.getArg('item')!;
  private detail?: CheckItemDetailEntity;
  private conclusions?: Conclusions<CheckItemDetailEntity>;
  readonly title = wordsOf(this.check.kind).detail;
  override readOnly = this.check.readOnly;
  form?: Rows;

  override onInit() {
    void this.read();
  }

  private async read() {
    const { check } = this;
    this.form = undefined;
    const read = await this.load(check.getItem(this.item.itemId));
    if (!read) return;
    const detail = { ...read, conclusionId: read.pointConclusionId };
    const conclusions = new Conclusions<CheckItemDetailEntity>(this, {
      sample: check.sample && { ...check.sample, save: undefined },
      mayEdit: (item) => check.lock.open(item),
      isOpen: () => check.lock.isOpen,
      plain: check.plain,
      signed: check.signed,
    });
    this.detail = detail;
    this.conclusions = conclusions;
    this.form = itemRows(detail, conclusions, check);
    this.update();
  }

  get actions(): Action[] {
    const { save_label, save_success, next_item } = S.loaded;
    const next: Action = { text: next_item, color: 'lineBlue', run: () => this.goNext() };
    return this.readOnly ? [next] : [{ text: save_label, done: save_success, closes: true, run: () => this.sendItem() }, next];
  }

  private get isEdited() {
    return this.conclusions?.isTouched || this.rows.some(({ touched }) => touched);
  }

  /** What has to be there is marked, yet may come later. */
  private async sendItem() {
    const values = await this.collect();
    if (!values) return undefined;
    const { itemId, conclusionId, conclusionName, conclusionList } = this.detail!;
    const sent = values.pointConclusionId ?? null;
    const response = await this.send(this.check.submitItem({ itemId, ...values }), { showLoading: true });
    if (response.code === '1') {
      this.route.outcome = true;
      const name = conclusionName === conclusionId ? sent : conclusionName; // what was typed is its own name
      Object.assign(this.item, { conclusionId: sent, conclusionName: name, conclusionList }); // in place of what may wait there to be saved
    }
    return response;
  }

  private async goNext() {
    if (this.isEdited && (await this.sendItem())?.code !== '1') return;
    const place = this.siblings.findIndex(({ itemId }) => itemId === this.item.itemId);
    const next = place < 0 ? undefined : this.siblings[place + 1];
    if (!next) return DvToast.showNormal(S.loaded.already_last_item);
    if (next.hasChild) {
      if (await openGroup(this.check, next)) this.route.outcome = true;
      return this.route.close();
    }
    this.item = next;
    await this.read();
  }
}
