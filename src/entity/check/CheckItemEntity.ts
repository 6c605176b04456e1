import { entity, flag, flagOrFalse, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

/** One of the conclusions that an item offers. */
export const OptionEntity = entity({
  conclusionId: text,
  conclusionName: text,
  /** "hex": `typeValue` is the colour that it is shown in. */
  bgType: text,
  typeValue: text,
  /** How many samples were found so. */
  conclusionNum: int,
});
export type OptionEntity = RecordOf<typeof OptionEntity>;

/** A conclusion that is not as it should be, and the colour that says so. */
const ErrorResponseEntity = entity({ conclusion: text, conclusionColor: text });
/** One of several results that an item asks for. */
export const ConclusionResult = entity({ conclusionId: text, conclusionName: text, conclusionResult: text });
export type ConclusionResult = RecordOf<typeof ConclusionResult>;

const common = {
  itemId: text,
  itemNum: text,
  checkContent: text,
  /** How it is concluded; `kindOf` knows the codes. */
  conclusionType: text,
  /** The conclusion as the server keeps it: the id of an option, or what was typed. */
  conclusionId: text,
  conclusionUnit: text,
  lowerValues: text,
  upValues: text,
  standardValues: text,
  mustInput: flagOrFalse,
  isRequirePic: flagOrFalse,
  outliers: listOf(ErrorResponseEntity),
  conclusionList: listOf(ConclusionResult),
  itemType: text,
};

/** Something to check, as lists have it: of spot checks, maintenance, inspections and trials. */
export const CheckItemEntity = entity({
  ...common,
  /** The title of an item that the plant has added. */
  customName: text,
  /** The conclusion as it is shown. */
  conclusionName: text,
  options: named('optListConclusion', listOf(OptionEntity)),
  /** The name of the option that holds unless another one is chosen. */
  defaultValue: text,
  /** False where only the server says what the conclusion is. */
  isCanChange: flag,
  isPics: flagOrFalse,
  /** It is a group of further items, of which so many have been checked. */
  hasChild: flagOrFalse,
  checkedChildQty: int,
  allChildQty: int,
  /** Missing where the server does not ask who may check it. */
  hasPermission: flag,
});
export type CheckItemEntity = RecordOf<typeof CheckItemEntity>;

/** The same on a page of its own, with what was noted beside the conclusion. */
export const CheckItemDetailEntity = entity({
  ...common,
  conclusionName: named('nameConclusion', text),
  options: named('listOptConclusions', listOf(OptionEntity)),
  /** What spot checks and maintenance have in place of `conclusionId`. */
  pointConclusionId: text,
  describe: text,
  standard: text,
  /** The ids of attachments that show it, joined by commas. */
  standardPic: text,
  note: text,
  pics: listOf(entity({ ossKey: text })),
  /** Who has filled it in, and when; only trials say it. */
  completedBy: text,
  fillInTime: text,
  customContent: listOf(entity({ title: text, value: text, type: text })),
});
export type CheckItemDetailEntity = RecordOf<typeof CheckItemDetailEntity>;
