import { Loading } from '@/core_kit/overlay/Loading';
import type { DateRangeOptions } from '../DvDatePicker/DvDateRangePickerBottomSheet';
import { DvIntl } from '../DvIntl';
import { DvActionListBottomSheet } from './DvActionListBottomSheet';
import { showModalDvBottomSheet } from './DvBottomSheet';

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
  showDateTimeRangePicker({ withMinute = true, ...options }: DateRangeOptions & { withMinute?: boolean }) {
    const { date_format_ymd_2, hh, mm_points } = DvIntl.currentResource;
    const dateFormat = [date_format_ymd_2, hh, ...(withMinute ? [mm_points] : [])].join();
    return DvBottomSheetManager.showDateRangePicker({ ...options, dateFormat });
  },
};
