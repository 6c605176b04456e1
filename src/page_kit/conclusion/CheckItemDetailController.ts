/*
 * Shows one item of a check as a form, sends it, and moves on to the next sibling without leaving
 * the page. Reading an item builds its conclusions and rows; sending waits for the list's own
 * saving, then writes the result into the item object that the list handed over. The check, the
 * item and the lock together decide whether the form can be edited, and the lock may answer after
 * the item already shows.
 */
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { CheckItemDetailEntity } from '@/entity/check/CheckItemEntity';
import type { RequestOptions } from '@/network/Api';
import { patience } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import type { Rows } from '@/ui_kit/DvForm/DvFormEntity';
import type { Action } from '../action/Action';
import { FormController } from '../form/FormController';
import type { CheckItemDetailArgs } from './Check';
import { openGroup } from './CheckItems';
import { type CheckItem, conclusionOf, isFixed, isSaved } from './conclusionRules';
import { Conclusions } from './Conclusions';
import { itemRows } from './itemRows';
import { wordsOf } from './wordsOf';

/** One item: its conclusion, a remark and pictures. They are sent together, and the next item is a tap away. */
export class CheckItemDetailController extends FormController<CheckItemDetailArgs> {
  private readonly check = this.getArg('check')!;
  private readonly siblings = this.getArg('siblings')!;
  /** As the list knows it. */
  private item: CheckItem = this.getArg('item')!;
  private detail?: CheckItemDetailEntity;
  private conclusions?: Conclusions<CheckItemDetailEntity>;
  readonly title = wordsOf(this.check.kind).detail;
  override readOnly = this.check.readOnly;
  form?: Rows;

  /** Nobody knows yet whether the user may change the item. */
  private isUnsure = false;

  override onInit() {
    void this.read();
    // Asks again, quietly, only while the last answer was that nobody knows.
    this.every(patience, () => this.isUnsure && this.unlock(this.item, { showErrorMsg: false, showLoading: false }));
  }

  private async read() {
    const { check, item } = this;
    const { lock, plain, hasFixed, sample } = check;
    this.form = undefined;
    const said = !isSaved(item) && conclusionOf(item); // newer than what the server says
    // A lock that keeps all of an item holds the form read-only until `unlock` has its answer.
    const isKept = !check.readOnly && Boolean(lock.keepsAll) && !lock.isOpen;
    this.readOnly = check.readOnly || isFixed(item) || isKept;
    if (isKept) void this.unlock(item);
    const read = await this.load(check.getItem(item.itemId));
    if (!read) return;
    // `said` is spread last so that the list's unsaved conclusion wins; when it is false, it adds
    // nothing.
    const detail = { ...read, conclusionId: read.pointConclusionId, ...said };
    const conclusions = new Conclusions<CheckItemDetailEntity>(this, {
      sample,
      mayEdit: lock.keepsAll ? undefined : (one) => lock.open(one),
      isOpen: () => lock.isOpen,
      plain,
      hasFixed,
    });
    this.detail = detail;
    this.conclusions = conclusions;
    this.form = itemRows(detail, conclusions, check);
    this.update();
  }

  /** The item can be read meanwhile. */
  private async unlock(item: CheckItem, options?: RequestOptions) {
    // Cleared before asking, so that the timer does not ask a second time while this answer is
    // pending.
    this.isUnsure = false;
    const isOpen = await this.check.lock.open(item, options);
    // The user may have gone on to the next item meanwhile, and this answer is not about that one.
    if (item !== this.item) return;
    this.isUnsure = isOpen === undefined;
    this.readOnly = !isOpen;
    this.update();
  }

  get actions(): Action[] {
    const { save_label, save_success, next_item } = S.loaded;
    // `run` gives back nothing after moving on, so the action ends there, with no message and no
    // reload.
    const next: Action = { text: next_item, run: () => this.goNext() };
    if (this.readOnly) return [next];
    return [
      { text: save_label, done: save_success, closes: true, run: () => this.save() },
      { ...next, color: 'lineBlue' },
    ];
  }

  private async save() {
    if (!this.check.namesAuthors || this.hasEdits) return this.sendItem();
    this.route.close();
    return undefined;
  }

  /** What has to be there is marked, yet may come later. */
  private async sendItem() {
    if (!(await this.conclusions!.havePictures())) return undefined;
    const values = await this.collect();
    if (!values) return undefined;
    const { itemId, conclusionId, conclusionName, conclusionList } = this.detail!;
    const sent = values.pointConclusionId ?? null;
    // Back gives up this wait, and then nothing is sent.
    const isSettled = await untilBack(
      this.getArg('autoSave')!
        .settled(this.item)
        .then(() => true),
    ); // the newest comes last
    if (!isSettled) return undefined;
    const response = await this.send(this.check.submitItem({ itemId, ...values }), { showLoading: true });
    if (response.code === '1') {
      this.route.outcome = true;
      this.hasEdits = false;
      // If id and name were both 7.5 and 8 is sent, the name becomes 8; an option whose name
      // differs from its id keeps the name.
      const name = conclusionName === conclusionId ? sent : conclusionName; // what was typed is its own name
      // In place of what may wait there to be saved.
      Object.assign(this.item, { conclusionId: sent, conclusionName: name, conclusionList, known: undefined });
    }
    return response;
  }

  private async goNext() {
    if (this.hasEdits) {
      const response = await this.sendItem();
      // A failed or abandoned sending keeps the user on this item, and the action deals with the
      // response.
      if (response?.code !== '1') return response;
    }
    await this.showNext();
    return undefined;
  }
  private async showNext() {
    const place = this.siblings.findIndex(({ itemId }) => itemId === this.item.itemId);
    // Without the check for -1, an item missing from the list would lead to the first sibling.
    const next = place < 0 ? undefined : this.siblings[place + 1];
    if (!next) return DvToast.showNormal(S.loaded.already_last_item);
    if (next.hasChild) {
      const outcome = await openGroup(this.check, next);
      // True, once set, stays; a group closed without an outcome changes nothing.
      if (outcome !== undefined) this.route.outcome ||= outcome;
      return this.route.close();
    }
    // Set before reading, as `read` and a pending `unlock` both go by it.
    this.item = next;
    const isRead = await untilBack(this.read().then(() => true)); // till then this one shows
    // After Back the old form would still show while `item` is already the next one, so the page
    // closes.
    if (!isRead) this.route.close();
  }
}
