import { DvActionListBottomSheet } from './DvActionListBottomSheet';
import { showModalDvBottomSheet } from './DvBottomSheet';

/** The app's standard bottom sheets. */
export const DvBottomSheetManager = {
  /** Gives the place of the chosen action; nothing when the user chose none. */
  showActionList: (actions: string[], showCancel = false) =>
    showModalDvBottomSheet<number>((close) => (
      <DvActionListBottomSheet actions={actions} showCancel={showCancel} onSelect={close} />
    )),
};
