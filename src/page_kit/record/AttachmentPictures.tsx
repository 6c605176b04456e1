import { DvImageBox } from '@/ui_kit/DvImageBox/DvImageBox';
import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { attached } from './attachments';
import style from './AttachmentPictures.module.css';

interface Props {
  title: string | null;
  /** The ids of the attachments, with commas between. */
  ids: string | null;
}

/** The pictures of a record that the factory's server keeps as attachments. */
export const AttachmentPictures = ({ title, ids }: Props) => (
  <section class={style.row}>
    <DvCaption wide title={title} />
    {ids && <DvImageBox readOnly value={attached(ids)} />}
  </section>
);
