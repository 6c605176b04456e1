import type { ImageUrl } from '@/core_kit/DvImage';
import type { CheckItemDetailEntity, CheckItemEntity, OptionEntity } from '@/entity/check/CheckItemEntity';
import { hexToColor } from '../record/hexToColor';

export type CheckItem = (CheckItemEntity | CheckItemDetailEntity) & {
  /** What the server has, as long as the item does not show that; null when nobody knows, since a save has failed. */
  known?: Conclusion | null;
  /** The server lets the user change it. It stands in the record, so that the row is drawn anew. */
  isUnlocked?: boolean;
  /** Pictures that have not arrived at the server. */
  missing?: ImageUrl[];
};
export type Conclusion = Pick<CheckItemEntity, 'conclusionId' | 'conclusionName' | 'conclusionList'>;

export const conclusionOf = ({ conclusionId, conclusionName, conclusionList }: CheckItem): Conclusion => ({
  conclusionId,
  conclusionName,
  conclusionList,
});
/** Whether the server has what the item shows. */
export const isSaved = ({ known }: CheckItem) => known === undefined;

/** Nobody can change it: the server says what the conclusion is. */
export const isFixed = (item: CheckItem) => 'isCanChange' in item && item.isCanChange === false;

/** How an item is concluded, by the server's codes; any other is a text. */
const kinds = {
  '0': 'choice',
  '2': 'number',
  '3': 'number',
  '4': 'buttons',
  '5': 'fixed',
  '6': 'pictures',
  '7': 'day',
  '8': 'time',
  '100': 'craft',
} as const;
/** Of a sample it is said how many pieces were found so or so; several results are those of single pieces or places. */
type ConclusionKind = 'group' | 'text' | 'counts' | 'results' | (typeof kinds)[keyof typeof kinds];

const hasPictures = (item: CheckItem) => !item.isRequirePic || ('isPics' in item ? item.isPics : Boolean(item.pics?.length));
/** Whether an item with a conclusion is done: the server has it, and the pictures that the item needs. */
export const isDone = (item: CheckItem) => isSaved(item) && !item.missing?.length && hasPictures(item);

const widthOf = (text: string) => [...text].reduce((width, letter) => width + (letter > '\u00ff' ? 2 : 1), 0);

/** Whether the options are so few and short that they stand side by side as buttons. */
export function isFixedChoose(options: OptionEntity[] | null) {
  const names = (options ?? []).map(({ conclusionName }) => conclusionName ?? '').join('');
  return names !== '' && options!.length <= 3 && widthOf(names) <= 12;
}

export function kindOf(item: CheckItem): ConclusionKind {
  if ('hasChild' in item && item.hasChild) return 'group';
  if ((item.conclusionList?.length ?? 0) > 1 && item.itemType !== 'single')
    return item.itemType === 'quantity' ? 'counts' : 'results';
  const kind = kinds[item.conclusionType as keyof typeof kinds] ?? 'text';
  return kind === 'choice' && isFixedChoose(item.options) ? 'buttons' : kind;
}

/** Each place that is concluded by itself, as an item of its own. */
export const placesOf = <Item extends CheckItem>(item: Item) =>
  (item.conclusionList ?? []).map((result) => {
    const { conclusionResult } = result;
    const name = item.options?.find(({ conclusionId }) => conclusionId === conclusionResult)?.conclusionName;
    const row: Item = { ...item, conclusionList: null, conclusionId: conclusionResult, conclusionName: name ?? conclusionResult };
    return { result, row, title: result.conclusionName ?? '' };
  });

/** Whether numbers are noted of it, be it one or several. */
export const isMeasured = ({ conclusionType }: CheckItem) => conclusionType === '2' || conclusionType === '3';

const limitOf = (text: string | null) => (text?.trim() && Number.isFinite(Number(text)) ? Number(text) : null);

/** Whether a measured value lies beyond the limits of its item. */
export function isErrorValue(item: CheckItem, value = item.conclusionName) {
  const measured = limitOf(value);
  if (measured === null || kindOf(item) !== 'number') return false;
  const [lower, upper] = [limitOf(item.lowerValues), limitOf(item.upValues)];
  return (lower !== null && measured < lower) || (upper !== null && measured > upper);
}

/** What is sent of a typed value: a number that still ends with its point loses it. */
export const getSubmitValueFormat = (item: CheckItem, value: string) =>
  kindOf(item) === 'number' && value.endsWith('.') && !value.endsWith('-.') ? value.slice(0, -1) : value;

/** The colour of what is not as it should be. */
export const outlierColorOf = ({ outliers }: CheckItem, conclusionId: string | null) =>
  hexToColor(outliers?.find(({ conclusion }) => conclusion === conclusionId)?.conclusionColor ?? null);
/** The same of an option, which the plant may have given a colour. */
export const colorOf = (item: CheckItem, { conclusionId, bgType, typeValue }: OptionEntity) =>
  outlierColorOf(item, conclusionId) ?? (bgType === 'hex' ? typeValue || '#ec403b' : null);
