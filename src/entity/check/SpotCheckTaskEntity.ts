import { entity, flagOrFalse, intOrZero, named, text, type RecordOf } from '@/core_kit/json/entity';

/** What lists say of a spot check, and the check itself on its page. */
export const spotCheck = {
  pointCheckId: text,
  /** The shift or the day that it belongs to. */
  checkType: text,
  templateName: text,
  qtyInspected: intOrZero,
  totalQtyTestItems: intOrZero,
  lastProsecutor: text,
  checkTime: text,
  wasted: flagOrFalse,
  /** "1" approved, "2" waits for that. */
  reviewType: text,
  isError: flagOrFalse,
};
/** What both say of the machine or the mould. */
export const checkedObjects = {
  device: { number: text, name: named('deviceName', text), picture: named('devicePic', text) },
  mold: {
    number: text,
    name: named('moldName', text),
    picture: named('moldPic', text),
    /** The keys of all its pictures, joined by commas. */
    pictures: named('allMoldPic', text),
  },
};

const Machine = entity({ ...spotCheck, ...checkedObjects.device });
const Mold = entity({
  ...spotCheck,
  ...checkedObjects.mold,
  /** The machine that it is on. */
  machineName: named('deviceName', text),
  produceDate: text,
});

/** A spot check of a machine or a mould, as lists have it. Several can be merged into one. */
export const SpotCheckTaskEntity = { device: Machine, mold: Mold };
export type SpotCheckTaskEntity = RecordOf<typeof Machine> & Partial<RecordOf<typeof Mold>>;
