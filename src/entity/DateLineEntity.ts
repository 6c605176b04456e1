import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** Something that was done with a record, and when. */
export const DateLineEntity = entity({
  day: text,
  timePoint: text,
  event: text,
  subEvent: text,
  /** As hexadecimal digits: opacity, red, green, blue. */
  subEventColor: text,
  operator: text,
});
export type DateLineEntity = RecordOf<typeof DateLineEntity>;
