import type { ImageUrl } from '@/core_kit/DvImage';
import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ConclusionResult, OptionEntity } from '@/entity/check/CheckItemEntity';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { failure } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import type { FormValues } from '@/ui_kit/DvForm/DvFormEntity';
import type { SavingPage } from '../form/AutoSave';
import { keysOf } from '../form/uploadBy';
import { attached, attachTo } from '../record/attachments';
import { type CheckItem, colorOf, type Conclusion, conclusionOf, getSubmitValueFormat, isSaved, kindOf } from './conclusionRules';
import { setAll, setCount } from './samples';

/** Pieces that were taken out to be checked. */
export interface Sample {
  /** How many there are. */
  size: () => string | null;
  save: (item: CheckItem) => ApiRequest<unknown>;
  /** What is sent of the results together with the rest of an item. */
  write: (results: ConclusionResult[]) => FormValues;
}

interface Rules<Item> {
  /** Tells the server the conclusion of an item. Unless given, the page sends it. */
  save?: (item: Item, conclusionId: string) => ApiRequest<unknown>;
  /** After the server has taken it. */
  onSaved?: (item: Item) => unknown;
  /** After a choice was taken back. The server may have it all the same, if only its answer was lost. */
  onTakenBack?: () => unknown;
  /** Asked before an item is changed, where not everybody may do so at any time. */
  mayEdit?: (item: Item) => Promise<boolean | undefined>;
  /** Whether that need not be asked, or not any more; unless given, it is asked once for each item. */
  isOpen?: (item: Item) => boolean;
  /** A permission holds for a single change. */
  asksAgain?: boolean;
  sample?: Sample;
  /** What pictures are filed under. */
  moduleName?: string;
  /** Options have no colours of their own. */
  plain?: boolean;
  /** Items of the kind "fixed" only say what is so; elsewhere they are texts to type. */
  hasFixed?: boolean;
}

const valueOf = ({ conclusionId, conclusionList }: Conclusion) => JSON.stringify([conclusionId, conclusionList]);

/**
 * The conclusions that a user comes to, item by item. What he says stands in the item, and beside it, until the server has it, what the
 * server has: from these two follows what is sent, what a new reading may change, and whether the item counts as done. Each item saves
 * itself, at once when he chooses, after a pause when he types; on a page without `autoSave`, the page sends them.
 */
export class Conclusions<Item extends CheckItem = CheckItem> {
  /** An item stays the same record as long as the page lives, whether it shows or not. */
  private readonly items = new Map<string | null, Item>();
  /** What the user has tapped last, while it is asked whether he may choose it. */
  private readonly wishes = new WeakMap<Item, OptionEntity>();
  private readonly upload: ReturnType<typeof attachTo>;
  /** Items of which a picture has not arrived at once. */
  private readonly incomplete = new Set<Item>();

  constructor(
    private readonly page: DvPageController & Partial<SavingPage>,
    readonly rules: Rules<Item>,
  ) {
    this.upload = attachTo(rules.moduleName ?? 'inspection');
  }

  /** Takes the items as the server has them now, and gives those to show: what the user has said and is not saved yet stays. */
  renew(items: Item[]): Item[] {
    return items.map((now) => {
      const item = this.items.get(now.itemId) ?? now;
      this.items.set(now.itemId, item);
      const { conclusionId, conclusionName } = item;
      if (!isSaved(item)) return Object.assign(item, now, conclusionOf(item), { known: item.known && conclusionOf(now) });
      // The server has "12" where "12." is being typed on.
      const isTheSame = getSubmitValueFormat(item, conclusionId ?? '') === now.conclusionId;
      return Object.assign(item, now, isTheSame && { conclusionId, conclusionName });
    });
  }

  /** These items are no more: what was not saved of them never will be. */
  forget(items: Item[]) {
    for (const item of items) {
      this.items.delete(item.itemId);
      item.known = item.missing = undefined;
    }
  }

  /** Whether an item can be changed at once; else `unlock` asks whether it can. */
  isOpen = (item: Item) => !this.rules.mayEdit || Boolean(item.isUnlocked || this.rules.isOpen?.(item));

  async unlock(item: Item) {
    if (this.isOpen(item)) return true;
    const isAllowed = Boolean(await this.rules.mayEdit!(item));
    if (isAllowed && !this.rules.asksAgain) item.isUnlocked = true;
    this.page.update();
    return isAllowed;
  }

  colorOf = (item: Item, option: OptionEntity) => (this.rules.plain ? undefined : colorOf(item, option));

  /** While the user types. */
  type(item: Item, text: string) {
    this.put(item, { conclusionId: text, conclusionName: text });
  }

  async choose(item: Item, option: OptionEntity) {
    this.wishes.set(item, option);
    const { conclusionId, conclusionName } = option;
    if (conclusionId === item.conclusionId || !(await this.unlock(item)) || option !== this.wishes.get(item)) return;
    this.put(item, { conclusionId, conclusionName });
    void this.page.autoSave?.now();
  }

  /** A day, a time, or the ids of pictures. */
  set(item: Item, value: string) {
    this.type(item, value);
    void this.page.autoSave?.now();
  }

  /** Those that the server keeps, and those that have not arrived there. */
  picturesOf = (item: Item) => [...attached(item.conclusionId), ...(item.missing ?? [])];

  /** New pictures go out at once. What does not arrive stays, and is tried again like a conclusion that could not be saved. */
  async setPictures(item: Item, pictures: ImageUrl[]) {
    if (!(await this.unlock(item))) return;
    await this.upload(pictures);
    item.missing = pictures.filter(({ ossKey }) => !ossKey);
    if (item.missing.length) {
      this.incomplete.add(item);
      if (this.rules.save) this.page.autoSave?.later(item, this.save);
      else this.page.hasEdits = true;
    }
    const ids = keysOf(pictures).join();
    if (ids === (item.conclusionId ?? '')) this.page.update();
    else this.set(item, ids);
  }
  /** For a page that sends the conclusions itself: whether all pictures are there, if need be by another try. */
  async havePictures() {
    for (const item of this.incomplete) if (item.missing?.length) await this.setPictures(item, this.picturesOf(item));
    return ![...this.incomplete].some(({ missing }) => missing?.length);
  }
  private async bringMissing(item: Item) {
    if (!item.missing?.length) return true;
    await this.upload(item.missing, true);
    const arrived = keysOf(item.missing); // without those that the user has taken away meanwhile
    item.missing = item.missing.filter(({ ossKey }) => !ossKey);
    if (arrived.length) {
      if (isSaved(item)) item.known = conclusionOf(item);
      item.conclusionId = item.conclusionName = [...keysOf(attached(item.conclusionId)), ...arrived].join();
    }
    return !item.missing.length;
  }

  /** How many pieces of the sample were found so; or that all were. */
  count(item: Item, place: number, text: string, areAll = false) {
    const before = item.conclusionList!;
    const size = Number(this.rules.sample?.size()) || 0;
    this.put(item, { conclusionList: areAll ? setAll(before, place, text) : setCount(before, place, text, size) });
  }

  private put(item: Item, said: Partial<Conclusion>) {
    if (isSaved(item)) item.known = conclusionOf(item);
    Object.assign(item, said);
    if (this.rules.save) this.page.autoSave?.soon(item, this.save);
    else this.page.hasEdits = true;
    this.page.update();
  }

  private request(item: Item) {
    const { sample, save } = this.rules;
    return kindOf(item) === 'counts' ? sample!.save(item) : save!(item, getSubmitValueFormat(item, item.conclusionId ?? ''));
  }

  private readonly save = async (item: Item, options?: RequestOptions) => {
    const hasPictures = await this.bringMissing(item);
    if (!hasPictures && options?.showErrorMsg !== false) DvToast.showBelow(S.loaded.image_upload_failed_please_try_again);
    const sent = conclusionOf(item);
    const isStill = (conclusion: Conclusion) => valueOf(conclusion) === valueOf(item);
    const isKnown = isSaved(item) || (item.known && isStill(item.known)); // typed, and taken back
    const response = isKnown ? undefined : await this.request(item).send(options);
    if (!response || response.code === '1') {
      item.known = isStill(sent) ? undefined : sent;
      if (response) this.rules.onSaved?.(item);
    } else if (item.known && this.page.autoSave!.mayTakeBack && ['choice', 'buttons'].includes(kindOf(item))) {
      if (isStill(sent)) Object.assign(item, item.known, { known: undefined }); // else he has chosen again
      this.rules.onTakenBack?.();
    } else item.known = null;
    this.page.update();
    return hasPictures || (response && response.code !== '1') ? response : failure('');
  };
}
