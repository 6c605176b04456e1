import { entity, flagOrFalse, int, intOrZero, named, text, type RecordOf } from '@/core_kit/json/entity';

const common = {
  pointCheckId: text,
  number: text,
  /** The shift or the day that it belongs to. */
  checkType: text,
  templateName: text,
  qtyInspected: intOrZero,
  totalQtyTestItems: intOrZero,
  lastProsecutor: text,
  checkTime: text,
  wasted: flagOrFalse,
  /** 1: somebody has approved it. */
  reviewType: int,
  isError: flagOrFalse,
};
const Machine = entity({ ...common, name: named('deviceName', text), picture: named('devicePic', text) });
const Mold = entity({
  ...common,
  name: named('moldName', text),
  picture: named('moldPic', text),
  /** The keys of all its pictures, joined by commas. */
  pictures: named('allMoldPic', text),
  /** The machine that it is on. */
  machineName: named('deviceName', text),
  produceDate: text,
});

/** A spot check of a machine or a mould, as lists have it. Several can be merged into one. */
export const SpotCheckTaskEntity = { device: Machine, mold: Mold };
/** What is checked: a machine or a mould. */
export type Checked = keyof typeof SpotCheckTaskEntity;
export type SpotCheckTaskEntity = RecordOf<typeof Machine> & Partial<RecordOf<typeof Mold>>;
