import type { ImageUrl } from '@/core_kit/DvImage';
import { FilePickerNativeUtil, type DvFile } from '@/core_kit/host/FilePickerNativeUtil';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from './DvBottomSheet/DvBottomSheetManager';

async function choose(other: string, pick: () => Promise<DvFile[]>): Promise<DvFile[]> {
  const chosen = await DvBottomSheetManager.showActionList([S.loaded.camera_to_take_pictures, other], true);
  if (chosen === 1) return pick();
  const photo = chosen === 0 && (await FilePickerNativeUtil.takePhoto());
  return photo ? [photo] : [];
}

/** Lets the user add to a record. The list is empty when he changes his mind. */
export const DvFilePicker = {
  /** A new photo, or up to `maxCount` pictures from the album. They lie on the phone: `BoxUploadUtil` brings them to the store. */
  async choosePhoto(maxCount: number) {
    const files = await choose(S.loaded.photo_album_selection, () => FilePickerNativeUtil.pickImages(maxCount));
    const pictures = files.flatMap(({ filePath }): ImageUrl[] => (filePath ? [{ type: 'file', imgKey: filePath }] : []));
    return pictures.slice(0, maxCount);
  },
  /** A new photo, or up to `maxCount` files with one of these extensions. */
  chooseFile: (maxCount: number, extensions: string[]) =>
    choose(S.loaded.select_file, () => FilePickerNativeUtil.pickFiles(extensions, maxCount)),
};
