import { useEffect, useState } from 'preact/hooks';
import type { ImageUrl } from '@/core_kit/DvImage';
import { AttachmentApi } from '@/network/api/AttachmentApi';
import { DvImageBoxItemView } from '@/ui_kit/DvImageBox/DvImageBoxItemView';

interface Props {
  title: string | null;
  /** The ids of the attachments, with commas between. */
  ids: string | null;
}

/** The pictures of a record that the factory's server keeps as attachments. */
export function AttachmentPictures({ title, ids }: Props) {
  const [pictures, setPictures] = useState<ImageUrl[]>([]);
  useEffect(() => {
    let isCurrent = true;
    const all = (ids ?? '').split(',').filter(Boolean);
    void Promise.all(all.map((id) => AttachmentApi.downloadTdDocAttachment(id))).then((addresses) => {
      if (isCurrent) setPictures(addresses.map((imgKey) => ({ type: 'http', imgKey })));
    });
    return () => void (isCurrent = false);
  }, [ids]);
  return <DvImageBoxItemView readOnly hideCount title={title ?? ''} value={pictures} onChange={() => {}} />;
}
