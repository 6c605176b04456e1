import { useEffect, useState } from 'preact/hooks';
import type { ImageUrl } from '@/core_kit/DvImage';
import { AttachmentApi } from '@/network/api/AttachmentApi';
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

/** Pictures that the factory's server keeps as attachments. A new one is there as soon as it has been uploaded. */
export function AttachmentBox({ value, onChange, moduleName = 'inspection', readOnly }: Props) {
  const [addresses, setAddresses] = useState<Record<string, string>>({});
  const ids = idsOf(value);

  useEffect(() => {
    let isCurrent = true;
    const all = ids.map(async (id) => [id, await AttachmentApi.downloadTdDocAttachment(id)]);
    void Promise.all(all).then((entries) => isCurrent && setAddresses(Object.fromEntries(entries)));
    return () => void (isCurrent = false);
  }, [value]);

  async function change(pictures: ImageUrl[]) {
    const kept: string[] = [];
    for (const { ossKey, imgKey } of pictures) {
      const id = ossKey ?? (await AttachmentApi.saveAttachmentSync(imgKey, moduleName).send()).data?.attachmentID;
      if (id) kept.push(id);
    }
    if (kept.join() !== ids.join()) onChange?.(kept.join());
  }

  const pictures = ids.map((id): ImageUrl => ({ type: 'http', imgKey: addresses[id] ?? '', ossKey: id, uploaded: true }));
  return <DvImageBox value={pictures} readOnly={readOnly} onChange={(next) => void change(next)} />;
}
