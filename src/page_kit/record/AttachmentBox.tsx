import { useEffect, useState } from 'preact/hooks';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { AttachmentApi } from '@/network/api/AttachmentApi';
import { S } from '@/resources/S';
import { DvImageBox } from '@/ui_kit/DvImageBox/DvImageBox';

interface Props {
  /** The ids of the attachments, with commas between. */
  value: string | null;
  onChange?: (ids: string) => void;
  /** What new pictures are filed under. */
  moduleName?: string;
  readOnly?: boolean;
}

const idsOf = (value: string | null) => (value ?? '').split(',').filter(Boolean);

/** Brings pictures to the server, where each gets its id. False as soon as one has not arrived. */
async function uploadAll(pictures: ImageUrl[], moduleName: string) {
  for (const picture of pictures) picture.uploaded = false;
  for (const picture of pictures) {
    const { data } = await AttachmentApi.saveAttachmentSync(picture.imgKey, moduleName).send({ showErrorMsg: false });
    if (!data?.attachmentID) return false;
    Object.assign(picture, { uploaded: true, ossKey: data.attachmentID });
  }
  return true;
}

/** Pictures that the factory's server keeps as attachments. A new one is there as soon as it has been uploaded, if need be by another tap. */
export function AttachmentBox({ value, onChange, moduleName = 'inspection', readOnly }: Props) {
  const [addresses, setAddresses] = useState<Record<string, string>>({});
  const [missing, setMissing] = useState<ImageUrl[]>([]);
  const ids = idsOf(value);

  useEffect(() => {
    let isCurrent = true;
    const all = ids.map(async (id) => [id, await AttachmentApi.downloadTdDocAttachment(id)]);
    void Promise.all(all).then((entries) => isCurrent && setAddresses(Object.fromEntries(entries)));
    return () => void (isCurrent = false);
  }, [value]);

  async function change(pictures: ImageUrl[]) {
    const fresh = pictures.filter(({ ossKey }) => !ossKey);
    const areThere = !fresh.length || (await untilBack(uploadAll(fresh, moduleName), { delay: 0 }));
    if (areThere === false) DvToast.showNormal(S.loaded.image_upload_failed_please_try_again);
    setMissing(pictures.filter(({ ossKey }) => !ossKey));
    const kept = pictures.flatMap(({ ossKey }) => ossKey ?? []).join();
    if (kept !== ids.join()) onChange?.(kept);
  }

  const stored = ids.map((id): ImageUrl => ({ type: 'http', imgKey: addresses[id] ?? '', ossKey: id, uploaded: true }));
  const pictures = [...stored, ...missing];
  return (
    <DvImageBox
      value={pictures}
      readOnly={readOnly}
      onChange={(next) => void change(next)}
      onRetry={() => void change(pictures)}
    />
  );
}
