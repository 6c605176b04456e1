import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ConclusionResult, OptionEntity } from '@/entity/check/CheckItemEntity';
import type { ApiRequest } from '@/network/Api';
import type { FormValues } from '@/ui_kit/DvForm/DvFormEntity';
import { AutoSave } from '../form/AutoSave';
import { type CheckItem, colorOf, getSubmitValueFormat, kindOf } from './conclusionRules';
import { setAll, setCount } from './samples';

/** Pieces that were taken out to be checked. */
export interface Sample {
  /** How many there are. */
  size: () => string | null;
  save?: (item: CheckItem) => ApiRequest<unknown>;
  /** What is sent of the results together with the rest of an item. */
  write: (results: ConclusionResult[]) => FormValues;
}

interface Rules<Item> {
  /** Tells the server the conclusion of an item. Without it the page itself sends what has changed. */
  save?: (item: Item, conclusionId: string) => ApiRequest<unknown>;
  /** After the server has taken it. */
  onSaved?: (item: Item) => unknown;
  /** Asked before an item is changed, where not everybody may do so at any time. */
  mayEdit?: (item: Item) => Promise<boolean>;
  /** Whether that need not be asked, or not any more; unless given, it is asked once for each item. */
  isOpen?: (item: Item) => boolean;
  /** A permission holds for a single change. */
  asksAgain?: boolean;
  sample?: Sample;
  /** What pictures are filed under. */
  moduleName?: string;
  /** Measured values may lie below zero. */
  signed?: boolean;
  /** Options have no colours of their own. */
  plain?: boolean;
}

type Conclusion = Pick<CheckItem, 'conclusionId' | 'conclusionName'>;
const conclusionOf = ({ conclusionId, conclusionName }: CheckItem): Conclusion => ({ conclusionId, conclusionName });

/**
 * The conclusions that a user comes to, item by item. Each saves itself: at once when he chooses, after a pause when he types. A choice that
 * could not be saved is taken back; what he has typed stays, and is saved with the next one, or when he leaves:
 * `onBack() { return this.conclusions.leave(); }`.
 */
export class Conclusions<Item extends CheckItem = CheckItem> {
  private shown = new Map<string | null, Item>();
  /** What the server knows of the items that were changed. */
  private readonly known = new Map<Item, Conclusion>();
  /** Items whose counts have changed. */
  private readonly counted = new Set<Item>();
  private readonly allowed = new Set<Item>();
  private readonly autoSave = new AutoSave<Item>((item) => this.save(item));
  /** The user goes on only once all is saved: no choice is taken back then, but tried again. */
  private isAwaited = false;

  constructor(
    private readonly page: DvPageController,
    readonly rules: Rules<Item>,
  ) {}

  /**
   * Takes the items as the server has them now, and gives those to show: the records from before, brought up to date. What has been typed
   * or chosen in them and is not saved yet stays, also in items that do not show for a while.
   */
  renew(items: Item[]): Item[] {
    const all = items.map((item) => {
      const before = this.shown.get(item.itemId);
      return before ? this.update(before, item) : item;
    });
    const unsaved = [...this.shown.values()].filter((item) => this.isUnsaved(item) || this.counted.has(item));
    this.shown = new Map([...unsaved, ...all].map((item) => [item.itemId, item]));
    return all;
  }

  /** These items are no more: what was not saved of them never will be. */
  forget(items: Item[]) {
    for (const item of items) {
      this.shown.delete(item.itemId);
      this.known.delete(item);
      this.counted.delete(item);
    }
  }

  /** Whether an item can be changed at once; else `unlock` asks whether it can. */
  isOpen = (item: Item) => !this.rules.mayEdit || this.allowed.has(item) || Boolean(this.rules.isOpen?.(item));

  async unlock(item: Item) {
    if (this.isOpen(item)) return true;
    const isAllowed = await this.rules.mayEdit!(item);
    if (isAllowed && !this.rules.asksAgain) this.allowed.add(item);
    this.page.update();
    return isAllowed;
  }

  colorOf = (item: Item, option: OptionEntity) => (this.rules.plain ? undefined : colorOf(item, option));

  /** While the user types. */
  type(item: Item, text: string) {
    this.put(item, { conclusionId: text, conclusionName: text });
    if (this.rules.save) this.autoSave.soon(item);
  }

  async choose(item: Item, { conclusionId, conclusionName }: OptionEntity) {
    if (conclusionId === item.conclusionId || !(await this.unlock(item))) return;
    this.put(item, { conclusionId, conclusionName });
    this.saveNow(item);
  }

  /** A day, a time, or the ids of pictures. */
  set(item: Item, value: string) {
    this.put(item, { conclusionId: value, conclusionName: value });
    this.saveNow(item);
  }

  /** How many pieces of the sample were found so; or that all were. */
  count(item: Item, place: number, text: string, areAll = false) {
    const before = item.conclusionList!;
    item.conclusionList = areAll
      ? setAll(before, place, text)
      : setCount(before, place, text, Number(this.rules.sample?.size()) || 0);
    this.counted.add(item);
    this.page.update();
    if (this.rules.sample?.save) this.autoSave.soon(item);
  }

  /** Something differs from what the server knows. */
  get isTouched() {
    return this.counted.size > 0 || [...this.known.keys()].some((item) => this.isUnsaved(item));
  }

  /** Saves what still waits. False: something is not saved. */
  settle = () => this.insist(() => this.autoSave.now());
  /** The same before the page closes, where the user may also leave without it. */
  leave = () => this.insist(() => this.autoSave.leave());

  private async insist(work: () => Promise<boolean>) {
    this.isAwaited = true;
    try {
      return await work();
    } finally {
      this.isAwaited = false;
    }
  }

  private saveNow(item: Item) {
    if (!this.rules.save) return;
    this.autoSave.soon(item);
    void this.autoSave.now();
  }

  private put(item: Item, conclusion: Conclusion) {
    if (!this.known.has(item)) this.known.set(item, conclusionOf(item));
    Object.assign(item, conclusion);
    this.page.update();
  }

  private isUnsaved(item: Item) {
    const known = this.known.get(item);
    return known !== undefined && known.conclusionId !== item.conclusionId;
  }

  private update(shown: Item, now: Item) {
    const typed = conclusionOf(shown);
    const isUnsaved = this.isUnsaved(shown);
    // The server has "12" where "12." is being typed on.
    const isTheSame = getSubmitValueFormat(shown, typed.conclusionId ?? '') === now.conclusionId;
    if (isUnsaved) this.known.set(shown, conclusionOf(now));
    else this.known.delete(shown);
    const counts = this.counted.has(shown) && { conclusionList: shown.conclusionList };
    return Object.assign(shown, now, (isUnsaved || isTheSame) && typed, counts);
  }

  private async saveCounts(item: Item) {
    const countsNow = () => JSON.stringify(item.conclusionList);
    const sent = countsNow();
    const response = await this.rules.sample!.save!(item).send();
    if (response.code !== '1') return response;
    if (sent === countsNow()) this.counted.delete(item);
    this.rules.onSaved?.(item);
    return response;
  }

  private async save(item: Item) {
    if (this.counted.has(item)) return this.saveCounts(item);
    if (!this.isUnsaved(item)) return undefined; // typed, and taken back
    const sent = conclusionOf(item);
    const response = await this.rules.save!(item, getSubmitValueFormat(item, sent.conclusionId ?? '')).send();
    if (response.code === '1') {
      this.known.set(item, sent);
      this.rules.onSaved?.(item);
      return response;
    }
    if (this.isAwaited || !['choice', 'buttons'].includes(kindOf(item))) return response;
    if (item.conclusionId === sent.conclusionId) Object.assign(item, this.known.get(item)); // else he has chosen again
    this.page.update();
    return undefined;
  }
}
