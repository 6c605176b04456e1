import { entity, intOrZero, listOf, orNull, real, text, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';

const TaskState = entity({ toBeProduced: intOrZero, qtyProduction: intOrZero, completed: intOrZero });

/** How many of the tasks of a day began in time, in percent; and ended so, where both are told together. */
const DayRate = entity({ date: textOrEmpty, operatingUseRate: real, completionUseRate: real, useRate: real });
export type DayRate = RecordOf<typeof DayRate>;

const averages = { averageOperatingRate: real, averageCompletionRate: real };

/** How many tasks there are in each state, and how punctual they are. */
export const TaskReport = entity({
  taskState: orNull(TaskState),
  statistics_today: orNull(entity({ punctualityRate: real, timelyCompletionRate: real })),
  statistics_7day: orNull(entity({ ...averages, operatingArray: listOf(DayRate) })),
  statistics_30day: orNull(entity({ ...averages, operatingArray: listOf(DayRate), completionData: listOf(DayRate) })),
});
export type TaskReport = RecordOf<typeof TaskReport>;

/** Below the first of two rates a day is bad, above the second one it is good. */
export const TaskRateBounds = entity({ operatingMin: text, operatingMax: text, completionMin: text, completionMax: text });
export type TaskRateBounds = RecordOf<typeof TaskRateBounds>;
