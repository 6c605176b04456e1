import { DvIntl } from '../DvIntl';
import { DateTimeFormatter } from './DateTimeFormatter';
import style from './DvDatePicker.module.css';
import { DvPicker } from './DvPicker';
import { fromWheels, intoRange, rangeOf, toWheels } from './wheelDates';

export interface DateBounds {
  minDateTime?: Date | null;
  maxDateTime?: Date | null;
}

interface Props extends DateBounds {
  value: Date;
  onChange: (value: Date) => void;
  /** One column for each part. */
  dateFormat?: string;
}

const wheelsOf = ({ minDateTime, maxDateTime }: DateBounds) =>
  [toWheels(minDateTime ?? new Date(1900, 0)), toWheels(maxDateTime ?? new Date(2100, 11, 31))] as const;

/** The day that the wheels show for a date. */
export const dayWithin = (date: Date, bounds: DateBounds) => fromWheels(intoRange(toWheels(date), ...wheelsOf(bounds)));

/** Wheels for year, month and day, which offer only what the bounds allow. */
export function DvDateWidget({ value, onChange, dateFormat = DvIntl.currentResource.date_format_ymd_2, ...bounds }: Props) {
  const date = toWheels(value);
  const [min, max] = wheelsOf(bounds);
  return (
    <div class={style.columns}>
      {DateTimeFormatter.splitDateFormat(dateFormat).map((pattern) => {
        const wheel = ['y', 'M', 'd'].findIndex((letter) => pattern.includes(letter));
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
