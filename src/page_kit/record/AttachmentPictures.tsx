import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { AttachmentBox } from './AttachmentBox';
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
    {ids && <AttachmentBox readOnly value={ids} />}
  </section>
);
