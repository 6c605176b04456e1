import type { ComponentChild } from 'preact';
import type { DateRangeOptions } from '../DvDatePicker/DvDateRangePickerBottomSheet';
import type { DateTimeOptions } from '../DvDatePicker/DvDateTimePickerBottomSheet';
import type { LinkageItem, LinkageOptions } from '../DvDatePicker/DvLinkagePickerBottomSheet';
import { openLater } from '../openLater';
import { DvActionListBottomSheet } from './DvActionListBottomSheet';
import { showModalDvBottomSheet } from './DvBottomSheet';
import { DvBottomSheetView, type SheetButton } from './DvBottomSheetView';

/** The app's standard bottom sheets. */
export const DvBottomSheetManager = {
  /** Gives the place of the chosen action; nothing when the user chose none. */
  showActionList: (actions: string[], showCancel = false) =>
    showModalDvBottomSheet<number>((close) => (
      <DvActionListBottomSheet actions={actions} showCancel={showCancel} onSelect={close} />
    )),

  /** A sheet with a title, for what no other one shows. The promise holds what it was closed with, or nothing when it was left. */
  showBottomSheet: <T,>(
    title: string,
    view: (close: (result?: T) => void) => ComponentChild,
    buttons?: (close: (result?: T) => void) => SheetButton[],
  ) =>
    showModalDvBottomSheet<T>(
      (close) => (
        <DvBottomSheetView title={title} buttons={buttons?.(close)} onClose={() => close()}>
          {view(close)}
        </DvBottomSheetView>
      ),
      { label: title },
    ),

  /** Gives where a period begins and ends, in days unless told otherwise; null when the user wants none, nothing when he has left the sheet. */
  showDateRangePicker: (options: DateRangeOptions) =>
    openLater(
      () => import('../DvDatePicker/DvDateRangePickerBottomSheet'),
      (sheet) => sheet.showDateRangePicker(options),
    ),

  /** The same to the minute. */
  showDateTimeRangePicker: (options: DateRangeOptions) =>
    DvBottomSheetManager.showDateRangePicker({ unit: 'minute', ...options }),

  /** Gives a day, or the first one of a month or a year; null when the user wants none, nothing when he has left the sheet. */
  showDatePicker: (options: DateTimeOptions = {}) =>
    openLater(
      () => import('../DvDatePicker/DvDateTimePickerBottomSheet'),
      (sheet) => sheet.showDateTimePicker(options),
    ),

  /** The same to the minute, or to the second where that is asked for. */
  showDateTimePicker: (options: DateTimeOptions = {}) => DvBottomSheetManager.showDatePicker({ unit: 'minute', ...options }),

  /** Gives the chosen items, the first wheel's first; nothing when the user has left the sheet. */
  showLinkagePicker: <T extends LinkageItem>(items: T[], options?: LinkageOptions) =>
    openLater(
      () => import('../DvDatePicker/DvLinkagePickerBottomSheet'),
      (sheet) => sheet.showLinkagePicker(items, options),
    ),
};
