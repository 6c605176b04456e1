import type { ImageUrl } from '@/core_kit/DvImage';
import { DvToast } from '@/core_kit/DvToast';
import { FilePickerNativeUtil } from '@/core_kit/host/FilePickerNativeUtil';
import { OssNativeUtil } from '@/core_kit/host/OssNativeUtil';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { LinkFileEntity } from '@/entity/LinkFileEntity';
import { S } from '@/resources/S';
import { Tools } from '../Tools';

export const BoxUploadUtil = {
  /** The pictures of a record, which names their keys in the store with commas between. */
  stored: (keys: string | null | undefined): ImageUrl[] =>
    (keys?.split(',') ?? []).filter(Boolean).map((imgKey) => ({ type: 'oss', imgKey })),

  /** The same of a record that says more of each: they keep their names when they are sent again. */
  named: (files: LinkFileEntity[]) =>
    files.map(({ imgKey, fileName, fileSize }): ImageUrl => ({ type: 'oss', imgKey: imgKey ?? '', fileName, fileSize })),

  /**
   * Brings a form's pictures to the object store and gives what the form sends of them: a text, or null when there are none. False: some
   * did not arrive, and the user has been told, or he has given up the wait by Back. Those that failed are marked, which the next `update()`
   * shows; the next call sends only what is missing. In the background, nobody waits for them, and nothing is said.
   */
  async ossUpload(pictures: ImageUrl[], folder: string, inBackground = false): Promise<string | null | false> {
    if (!pictures.length) return null;
    for (const picture of pictures) {
      if (picture.type === 'oss') Object.assign(picture, { uploaded: true, ossKey: picture.imgKey });
      picture.ossKey ??= Tools.createOssKey(folder, FilePickerNativeUtil.nameOf(picture.imgKey));
    }
    const upload = OssNativeUtil.uploadPics(
      pictures.map(({ ossKey, imgKey, uploaded = false }) => ({ ossKey: ossKey!, filePath: imgKey, uploadOk: uploaded })),
    );
    const results = await (inBackground ? upload : untilBack(upload, { delay: 0, text: S.loaded.image_upload }));
    if (!results) return false;
    pictures.forEach((picture, i) => (picture.uploaded ||= results[i]!.uploadOk));
    if (pictures.every(({ uploaded }) => uploaded)) {
      return Tools.ossResultToJson(
        results.map((result, i) => {
          const { fileName, fileSize } = pictures[i]!;
          return { ...result, fileName: fileName ?? result.fileName, fileSize: fileSize ?? result.fileSize };
        }),
      );
    }
    if (!inBackground) DvToast.showNormal(S.loaded.image_upload_failed_please_try_again);
    return false;
  },
};
