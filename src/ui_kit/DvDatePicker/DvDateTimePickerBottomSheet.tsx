import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { showModalDvBottomSheet } from '../DvBottomSheet/DvBottomSheet';
import { DvSelectTag } from '../DvSelectTag/DvSelectTag';
import { type DateUnit, dateWithin, DvDateWidget, type DateWheels } from './DvDateWidget';
import { DvPickerSheet } from './DvPickerSheet';

export interface DateTimeOptions extends DateWheels {
  title?: string;
  /** Where the wheels start; now unless given. */
  value?: Date | null;
  /** A button in place of the one that leaves the sheet: it answers that there is to be no time. */
  skipText?: string;
  /** Takes the confirmed time. The sheet stays as it is until this holds true. */
  accept?: (value: Date) => Promise<boolean>;
  /** Tags above the wheels for the unit that the last one turns; `onUnit` is told it before the time. */
  units?: { unit: DateUnit; name: string }[];
  onUnit?: (unit: DateUnit) => void;
}

interface Props extends Omit<DateTimeOptions, 'accept'> {
  title: string;
  onClose: (date?: Date | null) => void;
}

function Sheet({ title, value, skipText, units = [], onUnit, onClose, ...bounds }: Props) {
  const [unit, setUnit] = useState(bounds.unit);
  const wheels = { ...bounds, unit };
  const [date, setDate] = useState(() => dateWithin(value ?? new Date(), wheels));
  const confirm = () => {
    if (unit) onUnit?.(unit);
    onClose(dateWithin(date, wheels));
  };
  return (
    <DvPickerSheet
      title={title}
      leftBtnText={skipText}
      onLeftTap={() => onClose(skipText ? null : undefined)}
      onConfirm={confirm}
    >
      {units.length > 0 && (
        <DvSelectTag
          tags={units.map(({ name }) => name)}
          value={units.findIndex((one) => one.unit === unit)}
          onChange={(place) => setUnit(units[place]!.unit)}
        />
      )}
      <DvDateWidget key={unit} {...wheels} value={date} onChange={setDate} />
    </DvPickerSheet>
  );
}

/** Lets the user choose a moment. The promise holds null when he wants none, and nothing when he has left the sheet. */
export function showDateTimePicker({ title = S.loaded.please_choose_time_label, accept, ...options }: DateTimeOptions) {
  return showModalDvBottomSheet<Date | null>((close) => <Sheet {...options} title={title} onClose={close} />, {
    label: title,
    accept: accept && (async (date) => !date || accept(date)),
  });
}
