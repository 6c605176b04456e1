import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { OptionEntity } from '@/entity/check/CheckItemEntity';
import type { ApiRequest } from '@/network/Api';
import { AutoSave } from '../form/AutoSave';
import { type CheckItem, getSubmitValueFormat, kindOf } from './conclusionRules';

interface Rules<Item> {
  /** Tells the server the conclusion of an item. */
  save: (item: Item, conclusionId: string) => ApiRequest<unknown>;
  /** After the server has taken it. */
  onSaved?: (item: Item) => unknown;
  /** Where the server decides who may conclude an item: asked before the first change of each. */
  mayEdit?: (item: Item) => Promise<boolean>;
  /** What pictures are filed under. */
  moduleName?: string;
  /** Measured values may lie below zero. */
  signed?: boolean;
}

type Conclusion = Pick<CheckItem, 'conclusionId' | 'conclusionName'>;

/**
 * The conclusions that a user comes to, item by item. Each saves itself: at once when he chooses, after a pause when he types. A choice that
 * could not be saved is taken back; what he has typed stays, and is saved with the next one, or when he leaves:
 * `onBack = () => this.conclusions.leave()`.
 */
export class Conclusions<Item extends CheckItem = CheckItem> {
  /** What the server knows of the items that were changed. */
  private readonly known = new Map<Item, Conclusion>();
  private readonly allowed = new Set<Item>();
  private readonly autoSave = new AutoSave<Item>((item) => this.save(item));

  constructor(
    private readonly page: DvPageController,
    readonly rules: Rules<Item>,
  ) {}

  /** Whether an item can be changed at once; else `unlock` asks whether it can. */
  isOpen = (item: Item) => !this.rules.mayEdit || this.allowed.has(item);

  async unlock(item: Item) {
    if (!this.isOpen(item) && (await this.rules.mayEdit!(item))) this.allowed.add(item);
    this.page.update();
    return this.isOpen(item);
  }

  /** While the user types. */
  type(item: Item, text: string) {
    this.put(item, { conclusionId: text, conclusionName: text });
    this.autoSave.soon(item);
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

  /** Saves what still waits. False: something is not saved. */
  settle = () => this.autoSave.now();
  /** The same before the page closes, where the user may also leave without it. */
  leave = () => this.autoSave.leave();

  private saveNow(item: Item) {
    this.autoSave.soon(item);
    void this.autoSave.now();
  }

  private put(item: Item, conclusion: Conclusion) {
    const { conclusionId, conclusionName } = item;
    if (!this.known.has(item)) this.known.set(item, { conclusionId, conclusionName });
    Object.assign(item, conclusion);
    this.page.update();
  }

  private async save(item: Item) {
    const before = this.known.get(item);
    const { conclusionId, conclusionName } = item;
    if (!before || before.conclusionId === conclusionId) return undefined; // typed, and taken back
    const response = await this.rules.save(item, getSubmitValueFormat(item, conclusionId ?? '')).send();
    if (response.code === '1') {
      this.known.set(item, { conclusionId, conclusionName });
      this.rules.onSaved?.(item);
    } else if (['choice', 'buttons'].includes(kindOf(item))) {
      Object.assign(item, before);
      this.page.update();
      return undefined;
    }
    return response;
  }
}
