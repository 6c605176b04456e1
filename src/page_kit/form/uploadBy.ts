import type { ImageUrl } from '@/core_kit/DvImage';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { S } from '@/resources/S';

/**
 * The `upload` of a row whose pictures lie elsewhere than in the object store: `keep` brings one there by its path on the phone, and gives what
 * it is called there, its `ossKey`. What has arrived is not sent again; of what has not, the user is told.
 */
export function uploadBy(keep: (filePath: string) => Promise<string | null | undefined>) {
  /** Pictures that are being brought: who asks for one of them again waits for it. */
  const underway = new WeakMap<ImageUrl, Promise<void>>();

  function bring(picture: ImageUrl) {
    const work =
      underway.get(picture) ??
      keep(picture.imgKey)
        .then((key) => void (picture.ossKey = key ?? undefined))
        .finally(() => underway.delete(picture));
    underway.set(picture, work);
    return work;
  }

  return async (all: ImageUrl[], inBackground?: boolean): Promise<null | false> => {
    const missing = all.filter(({ ossKey }) => !ossKey);
    const work = Promise.all(missing.map(bring));
    const isOver = await (inBackground || !missing.length ? work : untilBack(work, { delay: 0 }));
    for (const picture of all) picture.uploaded = Boolean(picture.ossKey); // one that comes after Back is there at the next call
    if (all.every(({ uploaded }) => uploaded)) return null;
    if (isOver && !inBackground) DvToast.showBelow(S.loaded.image_upload_failed_please_try_again); // below why the login has ended, for instance
    return false;
  };
}

/** What they are called there, once the form has been collected. */
export const keysOf = (pictures: ImageUrl[]) => pictures.flatMap(({ ossKey }) => ossKey ?? []);
