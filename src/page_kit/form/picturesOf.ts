import type { LinkFileEntity } from '@/entity/LinkFileEntity';
import { type ImageBoxRow, pictures } from '@/ui_kit/DvForm/DvFormEntity';
import { maxPictures } from '@/ui_kit/DvImageBox/DvImageBox';
import { BoxUploadUtil } from './BoxUploadUtil';

/** The pictures among the files of a record. Its other files take room beside them, and go out with them: what is not sent is gone. */
export function picturesOf(files: LinkFileEntity[] | null | undefined, title: string, folder: string, key: string): ImageBoxRow {
  const isPicture = ({ fileType }: LinkFileEntity) => fileType === '0';
  const others = (files ?? []).filter((file) => !isPicture(file));
  const kept = others.map(({ imgKey, fileName, fileSize }) => ({ objectKey: imgKey, ossKey: imgKey, fileName, fileSize }));
  const maxCount = Math.max(maxPictures - others.length, 0);
  return pictures(title, folder, {
    hideCount: true,
    readOnly: !maxCount,
    maxCount,
    value: BoxUploadUtil.named((files ?? []).filter(isPicture)),
    send: (sent) => ({ [key]: [...(JSON.parse(sent ?? '[]') as object[]), ...kept] }),
  });
}
