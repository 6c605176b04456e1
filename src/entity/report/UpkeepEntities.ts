import { entity, listOf, named, text, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';

const Repairs = entity({ name: textOrEmpty, fixNum: text, fixTime: text, waitTime: text });

const repairReport = (totalNum: string, totalTime: string) =>
  entity({
    /** The largest of the rows: their bars are drawn against it. */
    maxTime: text,
    maxNum: text,
    totalNum: named(totalNum, text),
    totalTime: named(totalTime, text),
    result: listOf(Repairs),
  });

/** What was repaired how often, and how long that took; one row for each machine, mould or kind of problem. */
export const RepairReport = {
  device: repairReport('repairCount', 'repairTotalTime'),
  mold: repairReport('totalNum', 'totalTime'),
};
export type RepairReport = RecordOf<typeof RepairReport.mold>;

const MouldUpkeep = entity({
  mouldName: named('moldName', textOrEmpty),
  mouldNo: named('moldNo', text),
  count: text,
  timely: text,
  fixNum: text,
  color: text,
});
export type MouldUpkeep = RecordOf<typeof MouldUpkeep>;

/** How well the moulds are maintained. */
export const MouldUpkeepReport = entity({
  rate: text,
  /** How many maintenances were done, and how many were not. */
  endCount: text,
  preCount: text,
  result: listOf(MouldUpkeep),
});
export type MouldUpkeepReport = RecordOf<typeof MouldUpkeepReport>;
