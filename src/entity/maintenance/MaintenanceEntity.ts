import { entity, flagOrFalse, intOrZero, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

const Person = entity(choosable('protectPersonId', 'protectPersonName'));

const common = {
  number: text,
  picture: named('picUrl', text),
  plan: named('protectPlanName', text),
  /** The step of the plan: what is to be done belongs to it. */
  nodeId: named('protectNodeId', text),
  people: named('protectPerson', listOf(Person)),
  start: named('protectStartTime', text),
  end: named('protectEndTime', text),
  note: named('protectNote', text),
  doneQty: named('protectedQty', intOrZero),
  totalQty: named('totalProtectQty', intOrZero),
  wasted: flagOrFalse,
  /** "1" approved. */
  auditStatus: text,
  /** Somebody has started it; else its plan has. */
  isManual: flagOrFalse,
  /** "0": nothing has to be scanned. */
  isCode: text,
  isError: flagOrFalse,
  systemType: text,
};
const Machine = entity({
  ...common,
  objectId: named('protectDeviceId', text),
  name: named('protectDeviceName', text),
  /** Whether the shots are shown: at the last maintenance, since then, and at this one. */
  showsShots: named('showWorkNum', flagOrFalse),
  lastShots: named('lastTotalWorkNum', text),
  shotsSince: named('lastTotalWorkNumDiff', text),
  shots: named('actualTotalWorkNum', text),
});
const Mold = entity({
  ...common,
  objectId: named('protectMoldId', text),
  name: named('protectMoldName', text),
  /** The keys of all its pictures, joined by commas. */
  pictures: named('allMoldPic', text),
});

/** A maintenance of a machine or a mould, on a page of its own. */
export const MaintenanceEntity = { device: Machine, mold: Mold };
export type MaintenanceEntity = RecordOf<typeof Mold | typeof Machine> &
  Partial<RecordOf<typeof Machine> & RecordOf<typeof Mold>>;
