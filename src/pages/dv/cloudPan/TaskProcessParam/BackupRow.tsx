/*
 * Draws one backup as a row with name, person and date, and leaves the tap to whoever uses it. A
 * backup with `isImg` set gets a picture mark beside the date.
 */
import pictures from 'assets/images/cloudpan/ic_tupian.png';
import file from 'assets/images/cloudpan/wenjian.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { RecentUploadEntity } from '@/entity/cloudPan/RecentUploadEntity';
import style from './BackupRow.module.css';

interface Props {
  backup: RecentUploadEntity;
  /**
   * The result may be anything, a promise too, since the row drops it with `void`.
   */
  onTap: () => unknown;
}

/** A file with a machine's process parameters. */
export const BackupRow = ({ backup: { fileName, backupPerson, backupDate, isImg }, onTap }: Props) => (
  <DvInkWell class={style.row} onTap={() => void onTap()}>
    <DvIcon src={file} class={style.icon} />
    <span class={style.text}>
      <span class={style.line}>
        <strong class={style.name}>{fileName}</strong>
        <span class={style.person}>{backupPerson}</span>
      </span>
      <span class={`${style.line} ${style.date}`}>
        {backupDate}
        {isImg && <DvIcon src={pictures} class={style.pictures} />}
      </span>
    </span>
  </DvInkWell>
);
