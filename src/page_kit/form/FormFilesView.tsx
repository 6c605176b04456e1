/*
 * Draws the files of a form below a head that adds more, and turns byte counts into short texts.
 * Taps go to the `FormFiles` row, which changes the file objects in place and has them drawn
 * again. Progress redraws a single line through the file's `draw`, while the end of an upload, an
 * addition or a removal goes through the page's `update`.
 */
import add from 'assets/images/common/add.svg';
import remove from 'assets/images/common/remove.svg';
import failed from 'assets/images/records/abnormal.svg';
import { Component } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { holds } from '@/ui_kit/DvForm/DvFormEntity';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { DvUnderlineButton } from '@/ui_kit/DvUnderlineButton/DvUnderlineButton';
import type { FormFile, FormFiles } from './FormFiles';
import style from './FormFilesView.module.css';

/**
 * The place of a unit is its power of 1024, so the order matters.
 */
const units = ['B', 'KB', 'MB', 'GB'];
export function sizeText(bytes: number) {
  // For 5000 bytes, log2 is about 12.3, which gives power 1 and so KB. The lower bound of 1 keeps
  // log2 finite for 0 bytes; the upper one keeps larger sizes in GB, so 2^40 bytes read "1024GB".
  const power = Math.min(Math.floor(Math.log2(Math.max(bytes, 1)) / 10), units.length - 1);
  return Math.floor(Math.max(bytes, 0) / 1024 ** power) + units[power]!;
}

interface LineProps {
  file: FormFile;
  row: FormFiles;
  readOnly: boolean;
}

/** One file. How far it is draws only this. */
class FileLine extends Component<LineProps> {
  override componentWillMount() {
    // The file is changed in place, so new props would not show it. Setting this once is enough
    // because lines are keyed by their file: an instance never gets another one.
    this.props.file.draw = () => this.forceUpdate();
  }

  override render({ file, row, readOnly }: LineProps) {
    const { fileName, state, sentSize, fileSize } = file;
    const { upload_failed_label, upload_file_over_max_size_20_m_hint, re_upload_label } = S.loaded;
    // A file on its way has no button to remove it, so `remove` is not called from here while its
    // upload runs.
    if (state === 'uploading') {
      return (
        <div class={style.line}>
          <span class={`${style.name} ${style.moving}`}>{fileName}</span>
          <span class={style.size}>{`${sizeText(sentSize)} / ${sizeText(fileSize)}`}</span>
          <DvHorizontalProgressBar
            label={fileName}
            class={style.progress}
            value={sentSize}
            maxValue={fileSize}
            color="var(--active)"
          />
        </div>
      );
    }
    // The empty text of an uploaded file is falsy and so leaves out both the icon and the fault
    // style. Only `failed` offers another try: `upload` does not check the size, so the button
    // would send a file that is too large.
    const fault = { uploaded: '', failed: upload_failed_label, tooLarge: upload_file_over_max_size_20_m_hint }[state];
    return (
      <div class={`${style.line} ${fault ? style.fault : ''}`}>
        {fault && <DvIcon src={failed} class={style.icon} />}
        <span class={style.name}>{(fileName ?? '') + fault}</span>
        {state === 'failed' && (
          <DvUnderlineButton class={style.again} onTap={() => row.upload(file)}>
            {re_upload_label}
          </DvUnderlineButton>
        )}
        {!readOnly && (
          <DvInkWell class={style.mark} aria-label="×" onTap={() => row.remove(file)}>
            <DvIcon src={remove} />
          </DvInkWell>
        )}
      </div>
    );
  }
}

interface Props {
  row: FormFiles;
  readOnly: boolean;
}

/** The files of a form, each with how far it is, or what can be done with it. */
export const FormFilesView = ({ row, readOnly }: Props) => (
  <div role="group" aria-label={row.title}>
    <DvInkWell guarded class={style.head} disabled={readOnly} onTap={() => void row.add()}>
      <DvCaption wide title={row.title} required={holds(row.required) && !readOnly} />
      {!readOnly && <DvIcon src={add} />}
    </DvInkWell>
    {row.all.map((file) => (
      <FileLine key={file} file={file} row={row} readOnly={readOnly} />
    ))}
  </div>
);
