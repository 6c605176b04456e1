import { entity, intOrZero, listOf, text, type RecordOf } from '@/core_kit/json/entity';

const Line = entity({ title: text, content: text });

const ItemButton = entity({
  btnText: text,
  btnId: text,
  /** The page of the app to which it leads. Without one, the server says what it asks for. */
  jumpType: text,
});
export type ItemButton = RecordOf<typeof ItemButton>;

/** Something that the plant's people handle one after the other: a repair, the trial of a mould, a call for help. */
export const InitiatedHandleEntity = entity({
  /** "EquipmentRepair", "MoldRepair", "moldTest" or "ClDeal", a call; the app opens no others. */
  processTypeId: text,
  processType: text,
  /** The repair, the trial or the call. */
  relativeId: text,
  processId: text,
  processRecordId: text,
  lastHandleTime: text,
  /** What was done last. */
  optRecord: text,
  processContent: listOf(Line),

  /** How far it has come; "0" is red, "1" amber, all else green. */
  processName: text,
  processColor: text,
  /** What has happened to it since its initiator opened it last. */
  processChangeNum: intOrZero,

  /** "0": a call, which the buttons end. */
  openType: text,
  executorName: text,
  /** The most important one comes first. */
  buttons: listOf(ItemButton),
});
export type InitiatedHandleEntity = RecordOf<typeof InitiatedHandleEntity>;
