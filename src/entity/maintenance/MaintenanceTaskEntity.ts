import { entity, flagOrFalse, intOrZero, named, text, type RecordOf } from '@/core_kit/json/entity';

const common = {
  id: named('protectRecordId', text),
  number: text,
  plan: named('protectPlan', text),
  picture: named('picUrl', text),
  isManual: flagOrFalse,
  /** Who is to do it, … */
  people: named('protectPerson', text),
  /** … and who does or has done it. */
  operator: text,
  /** When it should be done; if that day has passed, how long ago. */
  nextDate: named('nextProtectDate', text),
  overdue: named('overProtectDuration', text),
  /** Said where nothing is overdue. */
  daysOver: named('overProtectDurationNoUnit', text),
  start: named('protectStartTime', text),
  end: named('protectEndTime', text),
  doneQty: named('protectedQty', intOrZero),
  totalQty: named('totalProtectQty', intOrZero),
  /** "1" approved. */
  auditStatus: text,
  isError: flagOrFalse,
};
const Machine = entity({
  ...common,
  name: named('macName', text),
  wasted: named('deleted', flagOrFalse),
  systemType: text,
});
const Mold = entity({
  ...common,
  name: named('moldName', text),
  wasted: flagOrFalse,
  /** The keys of all its pictures, joined by commas. */
  pictures: named('allMoldPic', text),
  /** The machine that it is on. */
  machineName: named('deviceName', text),
  /** After how many shots it should be done; if it has made more, how many more. */
  nextShots: named('nextProtectMoldCount', text),
  shotsOverdue: named('overMoldCount', text),
  shotsOver: named('overMoldCountNoUnit', text),
});

/** A maintenance of a machine or a mould, as lists have it. */
export const MaintenanceTaskEntity = { device: Machine, mold: Mold };
export type MaintenanceTaskEntity = Omit<RecordOf<typeof Machine>, 'systemType'> &
  Partial<RecordOf<typeof Machine> & RecordOf<typeof Mold>>;
