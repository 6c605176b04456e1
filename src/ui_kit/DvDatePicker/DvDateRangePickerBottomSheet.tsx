import type { ComponentChild } from 'preact';
import { useState } from 'preact/hooks';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { showModalDvBottomSheet } from '../DvBottomSheet/DvBottomSheet';
import { DvDateRangePicker, type DateRange } from './DvDateRangePicker';
import { dateWithin, type DateWheels } from './DvDateWidget';
import { DvPickerSheet } from './DvPickerSheet';

export interface DateRangeOptions extends DateWheels {
  title?: string;
  /** Where the wheels start; now unless given. */
  start?: Date | null;
  end?: Date | null;
  /** Something else to choose, above the period. */
  top?: ComponentChild;
  /** A line below the two ends. */
  hint?: string;
  /** The end whose wheels show first; the start unless given. */
  edited?: keyof DateRange;
  /** A button in place of the one that leaves the sheet: it answers that there is to be no period. */
  skipText?: string;
  /** Said of an end before the start, in place of the usual text. */
  wrongOrder?: string;
  /** Says whether a confirmed period will do; if not, the sheet stays. */
  accept?: (range: DateRange) => boolean;
}

interface Props extends DateRangeOptions {
  title: string;
  onClose: (range?: DateRange | null) => void;
}

function Sheet({ title, start, end, top, skipText, accept, onClose, ...picker }: Props) {
  const { wrongOrder = S.loaded.end_time_cannot_be_earlier_than_start_time } = picker;
  // Without what the wheels don't show, so that a range can begin and end on the same day.
  const [range, setRange] = useState(() => ({
    start: dateWithin(start ?? new Date(), picker),
    end: dateWithin(end ?? new Date(), picker),
  }));
  const confirm = () => {
    if (range.start > range.end) DvToast.showNormal(wrongOrder);
    else if (accept?.(range) ?? true) onClose(range);
  };
  return (
    <DvPickerSheet
      title={title}
      leftBtnText={skipText}
      onLeftTap={() => onClose(skipText ? null : undefined)}
      onConfirm={confirm}
    >
      {top}
      <DvDateRangePicker {...picker} label={top ? S.loaded.time_range : undefined} value={range} onChange={setRange} />
    </DvPickerSheet>
  );
}

/** Lets the user choose where a period begins and ends. The promise holds them, null when he wants none, and nothing when he has left the sheet. */
export function showDateRangePicker({ title = S.loaded.please_choose_time_label, ...options }: DateRangeOptions) {
  return showModalDvBottomSheet<DateRange | null>((close) => <Sheet {...options} title={title} onClose={close} />, {
    label: title,
  });
}
