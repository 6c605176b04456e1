import { toSecond } from '@/core_kit/dates';
import { DvIntl } from '../DvIntl';
import { DateTimeFormatter } from './DateTimeFormatter';
import { DvPicker } from './DvPicker';
import { fromWheels, intoRange, rangeOf, toWheels } from './wheelDates';
import style from './DvDatePicker.module.css';

export interface DateBounds {
  minDateTime?: Date | null;
  maxDateTime?: Date | null;
}

export interface DateWheels extends DateBounds {
  /** One wheel for each part, from the year on; year, month and day unless given. */
  dateFormat?: string;
}

interface Props extends DateWheels {
  value: Date;
  onChange: (value: Date) => void;
}

const boundsOf = ({ minDateTime, maxDateTime }: DateBounds) =>
  [toWheels(minDateTime ?? new Date(1900, 0)), toWheels(maxDateTime ?? new Date(2100, 11, 31, 23, 59))] as const;
const columnsOf = ({ dateFormat = DvIntl.currentResource.date_format_ymd_2 }: DateWheels) =>
  DateTimeFormatter.splitDateFormat(dateFormat);

/** What the wheels show for a date: the parts that have none are cut off. */
export const dateWithin = (date: Date, wheels: DateWheels) =>
  fromWheels(intoRange(toWheels(date, columnsOf(wheels).length), ...boundsOf(wheels)));

/** The same as a text: 2024-03-05 08:30 */
export const dateText = (date: Date, wheels: DateWheels) => toSecond(date).slice(0, 1 + 3 * columnsOf(wheels).length);

/** Wheels for the parts of a date, which offer only what the bounds allow. */
export function DvDateWidget({ value, onChange, ...wheels }: Props) {
  const columns = columnsOf(wheels);
  const date = toWheels(value, columns.length);
  const [min, max] = boundsOf(wheels);
  return (
    <div class={style.columns}>
      {columns.map((pattern, wheel) => {
        const [first, last] = rangeOf(wheel, date, min, max);
        return (
          <DvPicker
            key={wheel}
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
