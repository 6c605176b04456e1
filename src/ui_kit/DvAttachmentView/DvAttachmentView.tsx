import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { DvCaption } from '../DvItemRow/DvCaption';
import { DvUnderlineButton } from '../DvUnderlineButton/DvUnderlineButton';
import style from './DvAttachmentView.module.css';

export interface Attachment {
  fileName: string | null;
  /** Asked for when the file is opened: it may hold the login. */
  address: () => string | Promise<string>;
  /** Shows it, where it has no address: a picture of the object store. */
  open?: () => unknown;
}

interface Props {
  title: string;
  files: Attachment[];
}

const show = async ({ fileName, address, open }: Attachment) =>
  open ? open() : FilePreviewUtil.previewFile(fileName ?? '', await address());

/** The files that belong to a record: a tap shows one in full. */
export const DvAttachmentView = ({ title, files }: Props) => (
  <div class={style.row}>
    <DvCaption title={title} />
    <div class={style.files}>
      {files.map((file, i) => (
        <DvUnderlineButton key={i} class={style.file} onTap={() => void show(file)}>
          {file.fileName}
        </DvUnderlineButton>
      ))}
    </div>
  </div>
);
