/*
 * Opens the bottom sheets from buttons, so that each can be tried by hand. DemoOpener awaits the
 * promise of the sheet and prints its result as JSON beside the button, or "left" when the sheet
 * gave nothing.
 */
import { S } from '@/resources/S';
import { DemoOpener } from '../DemoOpener';
import { DvDetailsItemView } from '../DvDetailsItemView/DvDetailsItemView';
import { DvFilePicker } from '../DvFilePicker';
import { DvBottomSheetManager } from './DvBottomSheetManager';

/**
 * Filler for the titled sheets: 3 rows for a short one, 30 for one with far more content, which
 * also has buttons.
 */
const rows = (count: number) =>
  Array.from({ length: count }, (_, i) => (
    <DvDetailsItemView key={i} title={`${S.loaded.product_name} ${i + 1}`} value="仪表台骨架 左" />
  ));

export default {
  // A tap on the first action prints 0, its place in the list. The cancel row of the longer list
  // closes with nothing and so prints "left", just like leaving the sheet.
  actions: () => (
    <>
      <DemoOpener text="3" open={() => DvBottomSheetManager.showActionList([S.loaded.edit, S.loaded.delete, S.loaded.more])} />
      <DemoOpener
        text="12"
        open={() =>
          DvBottomSheetManager.showActionList(
            Array.from({ length: 12 }, (_, i) => `注塑机 A${i + 1}`),
            true,
          )
        }
      />
    </>
  ),
  'anything under a title': () => (
    <>
      <DemoOpener
        text={S.loaded.product_name}
        open={() => DvBottomSheetManager.showBottomSheet(S.loaded.please_choose, () => rows(3))}
      />
      <DemoOpener
        text={S.loaded.confirm}
        open={() =>
          DvBottomSheetManager.showBottomSheet<string>(
            S.loaded.please_choose,
            () => rows(30),
            (close) => [
              { text: S.loaded.reset, onTap: () => close('reset') },
              { text: S.loaded.confirm, onTap: () => close('confirm') },
            ],
          )
        }
      />
    </>
  ),
  'pictures and files from the phone': () => (
    <>
      <DemoOpener text={S.loaded.photo_album_selection} open={() => DvFilePicker.choosePhoto(3)} />
      <DemoOpener text={S.loaded.select_file} open={() => DvFilePicker.chooseFile(3, ['pdf', 'xlsx'])} />
    </>
  ),
};
