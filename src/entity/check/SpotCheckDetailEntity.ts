import { entity, flagOrFalse, intOrZero, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CheckItemEntity } from './CheckItemEntity';

const common = {
  pointCheckId: text,
  checkItem: listOf(CheckItemEntity),
  checkType: text,
  templateName: text,
  qtyInspected: intOrZero,
  totalQtyTestItems: intOrZero,
  lastProsecutor: text,
  checkTime: text,
  wasted: flagOrFalse,
  /** Somebody has started it; else the plant's calendar has. */
  isManual: flagOrFalse,
  /** "1" approved, "2" waits for that. */
  reviewType: text,
  /** "0": nothing has to be scanned. */
  isCode: text,
  isError: flagOrFalse,
};
/** `pointCheckId` is the check that was merged into this one. */
const Machine = entity({
  id: named('deviceId', text),
  name: named('deviceName', text),
  picture: named('devicePic', text),
  pointCheckId: text,
  number: text,
});
const Mold = entity({
  id: named('moldId', text),
  name: named('moldName', text),
  picture: named('moldPic', text),
  pictures: named('allMoldPic', text),
  pointCheckId: text,
  number: text,
});
export type CheckedObject = RecordOf<typeof Machine> & Partial<RecordOf<typeof Mold>>;

/** A spot check with its items, and with the machines or moulds that it is about. */
export const SpotCheckDetailEntity = {
  device: entity({ ...common, objects: named('devices', listOf(Machine)) }),
  mold: entity({ ...common, objects: named('molds', listOf(Mold)) }),
};
export type SpotCheckDetailEntity = Omit<RecordOf<typeof SpotCheckDetailEntity.device>, 'objects'> & {
  objects: CheckedObject[] | null;
};
