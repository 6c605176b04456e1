import { toSecond } from '@/core_kit/dates';
import { S } from '@/resources/S';
import { DateTimeFormatter } from './DateTimeFormatter';
import { DvPicker } from './DvPicker';
import { fromWheels, intoRange, rangeOf, toWheels } from './wheelDates';
import style from './DvDatePicker.module.css';

export interface DateBounds {
  minDateTime?: Date | null;
  maxDateTime?: Date | null;
}

const units = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const;
export type DateUnit = (typeof units)[number];

export interface DateWheels extends DateBounds {
  /** What the last wheel turns; the first one turns the year. Days unless given. */
  unit?: DateUnit;
}

interface Props extends DateWheels {
  value: Date;
  onChange: (value: Date) => void;
}

const boundsOf = ({ minDateTime, maxDateTime }: DateBounds) =>
  [minDateTime ?? new Date(1900, 0), maxDateTime ?? new Date(2100, 11, 31, 23, 59, 59)] as const;
/** How each wheel writes its values. */
function columnsOf({ unit = 'day' }: DateWheels) {
  const { date_format_ymd_2, hh, mm_points, ss_seconds } = S.loaded;
  return [...DateTimeFormatter.splitDateFormat(date_format_ymd_2), hh, mm_points, ss_seconds].slice(0, units.indexOf(unit) + 1);
}

/** What the wheels show for a date: the parts that have none are cut off. */
export function dateWithin(date: Date, wheels: DateWheels) {
  const count = columnsOf(wheels).length;
  const [min, max] = boundsOf(wheels);
  const nearest = date < min ? min : date > max ? max : date;
  const hasHours = count > 3; // a moment becomes the nearest possible one, while a day keeps its place in the month
  return fromWheels(intoRange(toWheels(hasHours ? nearest : date, count), toWheels(min), toWheels(max)));
}

/** The same as a text: 2024-03-05 08:30 */
export const dateText = (date: Date, wheels: DateWheels) => toSecond(date).slice(0, 1 + 3 * columnsOf(wheels).length);

/** Wheels for the parts of a date, which offer only what the bounds allow. */
export function DvDateWidget({ value, onChange, ...wheels }: Props) {
  const columns = columnsOf(wheels);
  const date = toWheels(dateWithin(value, wheels), columns.length);
  const names = new Intl.DisplayNames(S.language, { type: 'dateTimeField' });
  const [min, max] = boundsOf(wheels).map((bound) => toWheels(bound)) as [number[], number[]];
  return (
    <div class={style.columns}>
      {columns.map((pattern, wheel) => {
        const [first, last] = rangeOf(wheel, date, min, max);
        return (
          <DvPicker
            key={wheel}
            label={names.of(units[wheel]!)}
            items={Array.from({ length: last - first + 1 }, (_, i) => DateTimeFormatter.formatDateTime(first + i, pattern))}
            value={date[wheel]! - first}
            onChange={(index) => {
              date[wheel] = first + index;
              onChange(fromWheels(intoRange(date, min, max)));
            }}
          />
        );
      })}
    </div>
  );
}
