import { entity, flagOrFalse, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CheckItemEntity } from './CheckItemEntity';
import { checkedObjects, spotCheck } from './SpotCheckTaskEntity';

const common = {
  ...spotCheck,
  checkItem: listOf(CheckItemEntity),
  /** Somebody has started it; else the plant's calendar has. */
  isManual: flagOrFalse,
  /** "0": nothing has to be scanned. */
  isCode: text,
};
/** `pointCheckId` is the check that was merged into this one. */
const Machine = entity({ ...checkedObjects.device, id: named('deviceId', text), pointCheckId: text });
const Mold = entity({ ...checkedObjects.mold, id: named('moldId', text), pointCheckId: text });
export type CheckedObject = RecordOf<typeof Machine> & Partial<RecordOf<typeof Mold>>;

/** A spot check with its items, and with the machines or moulds that it is about. */
export const SpotCheckDetailEntity = {
  device: entity({ ...common, objects: named('devices', listOf(Machine)) }),
  mold: entity({ ...common, objects: named('molds', listOf(Mold)) }),
};
export type SpotCheckDetailEntity = Omit<RecordOf<typeof SpotCheckDetailEntity.device>, 'objects'> & {
  objects: CheckedObject[] | null;
};
