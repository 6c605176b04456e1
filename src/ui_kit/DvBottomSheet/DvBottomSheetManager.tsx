import { Loading } from '@/core_kit/overlay/Loading';
import type { DateRangeOptions } from '../DvDatePicker/DvDateRangePickerBottomSheet';
import type { DateTimeOptions } from '../DvDatePicker/DvDateTimePickerBottomSheet';
import { DvIntl } from '../DvIntl';
import { DvActionListBottomSheet } from './DvActionListBottomSheet';
import { showModalDvBottomSheet } from './DvBottomSheet';

const dateTimeFormat = (withMinute: boolean) => {
  const { date_format_ymd_2, hh, mm_points } = DvIntl.currentResource;
  return [date_format_ymd_2, hh, ...(withMinute ? [mm_points] : [])].join();
};

/** The app's standard bottom sheets. */
export const DvBottomSheetManager = {
  /** Gives the place of the chosen action; nothing when the user chose none. */
  showActionList: (actions: string[], showCancel = false) =>
    showModalDvBottomSheet<number>((close) => (
      <DvActionListBottomSheet actions={actions} showCancel={showCancel} onSelect={close} />
    )),

  /** Gives the first and the last day of a period; nothing when the user has left the sheet. */
  async showDateRangePicker(options: DateRangeOptions) {
    const sheet = await import('../DvDatePicker/DvDateRangePickerBottomSheet').finally(Loading.hold());
    return sheet.showDateRangePicker(options);
  },

  /** The same with hours, and with minutes unless told otherwise. */
  showDateTimeRangePicker: ({ withMinute = true, ...options }: DateRangeOptions & { withMinute?: boolean }) =>
    DvBottomSheetManager.showDateRangePicker({ ...options, dateFormat: dateTimeFormat(withMinute) }),

  /** Gives a moment, to the minute; null when the user wants none, nothing when he has left the sheet. */
  async showDateTimePicker(options: DateTimeOptions) {
    const sheet = await import('../DvDatePicker/DvDateTimePickerBottomSheet').finally(Loading.hold());
    return sheet.showDateTimePicker({ dateFormat: dateTimeFormat(true), ...options });
  },
};
