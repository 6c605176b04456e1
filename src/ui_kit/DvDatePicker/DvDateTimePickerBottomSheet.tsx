import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { showModalDvBottomSheet } from '../DvBottomSheet/DvBottomSheet';
import { DvIntl } from '../DvIntl';
import { dateWithin, DvDateWidget, type DateWheels } from './DvDateWidget';
import style from './DvDatePicker.module.css';

export interface DateTimeOptions extends DateWheels {
  title?: string;
  /** Where the wheels start. */
  value: Date;
  /** A button in place of the one that leaves the sheet: it answers that there is to be no time. */
  skipText?: string;
}

function Sheet({ title, value, skipText, onClose, ...wheels }: DateTimeOptions & { onClose: (date?: Date | null) => void }) {
  const { cancel, confirm2, please_choose_time_label } = DvIntl.currentResource;
  const [date, setDate] = useState(() => dateWithin(value, wheels));
  return (
    <>
      <header class={style.title}>
        <DvInkWell class={style.button} onTap={() => onClose(skipText ? null : undefined)}>
          {skipText ?? cancel}
        </DvInkWell>
        <h2>{title ?? please_choose_time_label}</h2>
        <DvInkWell class={`${style.button} ${style.confirm}`} onTap={() => onClose(date)}>
          {confirm2}
        </DvInkWell>
      </header>
      <DvDateWidget {...wheels} value={date} onChange={setDate} />
    </>
  );
}

/** Lets the user choose a moment. The promise holds null when he wants none, and nothing when he has left the sheet. */
export const showDateTimePicker = (options: DateTimeOptions) =>
  showModalDvBottomSheet<Date | null>((close) => <Sheet {...options} onClose={close} />, {
    label: options.title ?? DvIntl.currentResource.please_choose_time_label,
  });
