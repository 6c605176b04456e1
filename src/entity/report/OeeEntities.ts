import { entity, listOf, orNull, text, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';

/** One point of a year's line: `month` is its label. */
const MonthValue = entity({ month: textOrEmpty, value: text });

const OeeIndicator = entity({
  /** "0" OEE, "1" performance, "2" time in operation, anything else scrap */
  cId: text,
  avgValue: text,
  data: listOf(MonthValue),
});
export type OeeIndicator = RecordOf<typeof OeeIndicator>;

/** How well the machines worked, month by month. */
export const OeeYear = entity({ chartData: listOf(OeeIndicator), avgCycleTime: text });
export type OeeYear = RecordOf<typeof OeeYear>;

/** One month of a year, or one day of a month. */
export const OeePeriod = entity({
  month: text,
  day: text,
  avgValue: text,
  shiftRate: listOf(entity({ name: text, value: text })),
});
export type OeePeriod = RecordOf<typeof OeePeriod>;

/** One indicator, or how much of the time was lost for one reason. */
export const OeeDetail = entity({
  chartData: orNull(entity({ maxValue: text, data: listOf(entity({ month: text, day: text, value: text })) })),
  listData: listOf(OeePeriod),
});
export type OeeDetail = RecordOf<typeof OeeDetail>;
