import { Loading } from '@/core_kit/overlay/Loading';
import type { DateRangeOptions } from '../DvDatePicker/DvDateRangePickerBottomSheet';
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
};
