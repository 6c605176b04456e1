import { entity, text, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';

/** How the plant did yesterday. The rates are texts to be shown; a `Vary` of "1" says that the rate fell by the `Diff`. */
export const ReportTotalDataEntity = entity({
  healthRate: text,
  /** "1" good, "0" fair, "-1" bad */
  level: text,
  yesterdayMacRate: textOrEmpty,
  macRateBeyond: textOrEmpty,
  yesterdayGoalRate: textOrEmpty,
  yesterdayGoalRateDiff: textOrEmpty,
  yesterdayGoalRateVary: text,
  yesterdayNonDefectiveRate: textOrEmpty,
  yesterdayNonDefectiveRateDiff: textOrEmpty,
  yesterdayNonDefectiveRateVary: text,
  yesterdayProductionRate: textOrEmpty,
});
export type ReportTotalDataEntity = RecordOf<typeof ReportTotalDataEntity>;
