import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** Something that has happened to a record. */
export const DateLineEntity = entity({
  timePoint: text,
  event: text,
  eventColor: text,
  subEvent: text,
  subEventColor: text,
  day: text,
  operator: text,
});
export type DateLineEntity = RecordOf<typeof DateLineEntity>;
