import type { ImageUrl } from '@/core_kit/DvImage';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { PartnerFileApi } from '@/network/api/PartnerFileApi';
import { S } from '@/resources/S';
import { type ImageBoxRow, pictures } from '@/ui_kit/DvForm/DvFormEntity';

/** Pictures that are being brought: who asks for one of them again waits for it. */
const underway = new WeakMap<ImageUrl, Promise<void>>();

function bring(picture: ImageUrl) {
  const work =
    underway.get(picture) ??
    PartnerFileApi.bring(picture.imgKey)
      .send()
      .then(({ data }) => {
        const path = data?.resultForSF?.path;
        Object.assign(picture, { ossKey: path ?? undefined, uploaded: Boolean(path) });
        underway.delete(picture);
      });
  underway.set(picture, work);
  return work;
}

/** Brings all that the partner's file service does not have yet. */
async function upload(all: ImageUrl[], inBackground?: boolean) {
  const missing = all.filter(({ ossKey }) => !ossKey);
  if (!missing.length) return null;
  const work = Promise.all(missing.map(bring));
  const isOver = await (inBackground ? work : untilBack(work, { delay: 0 }));
  if (!isOver) return false;
  if (missing.every(({ uploaded }) => uploaded)) return null;
  if (!inBackground) DvToast.showNormal(S.loaded.image_upload_failed_please_try_again);
  return false;
}

/** Sends them while the user goes on; the form sends again what has not arrived. */
export const bringAhead = (all: ImageUrl[]) => void upload(all, true);

/** Pictures for the partner firm, which has a file service of its own. */
export const partnerPictures = (title: string, rest: Partial<ImageBoxRow> = {}) => pictures(title, '', { upload, ...rest });

/** Where they lie there, once the form has been collected. */
export const pathsOf = ({ value }: ImageBoxRow) => value.flatMap(({ ossKey }) => ossKey ?? []);
