/*
 * Draws one backup as a file row and opens the process page of its machine type. A tap goes
 * through `openBackup` unless the caller gives its own `onTap`, which then replaces the opening
 * altogether. Remaining props, such as `ticked` and `onHold`, are handed on to `FileRow` as they
 * come.
 */
import pictures from 'assets/images/cloudPan/picture.svg';
import type { ComponentProps } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import type { RecentUploadEntity } from '@/entity/cloudPan/CloudFileEntities';
import { FileRow } from '@/page_kit/record/FileRow';
import { goProcessPage, type ProcessArgs } from '@/router/CloudPanRoute';
import style from './BackupRow.module.css';

/**
 * Just the fields that the row and the opening read, so a record with these six will do.
 */
type Backup = Pick<RecentUploadEntity, 'fileId' | 'fileName' | 'person' | 'time' | 'isImg' | 'machineType'>;

/** Shows with which parameters the machine worked. */
export const openBackup = ({ machineType, fileId, fileName }: Backup, more?: Partial<ProcessArgs>) =>
  goProcessPage(machineType, { dataId: fileId, title: fileName, isBackupProcess: true, ...more });

interface Props extends Pick<ComponentProps<typeof FileRow>, 'isFolder' | 'ticked' | 'onHold'> {
  backup: Backup;
  /** Opens it unless given. */
  onTap?: () => unknown;
}

/** A file with a machine's process parameters. */
export const BackupRow = ({ backup, onTap = () => openBackup(backup), ...rest }: Props) => (
  <FileRow name={backup.fileName} aside={backup.person} onTap={onTap} {...rest}>
    {backup.time}
    {backup.isImg && <DvIcon src={pictures} class={style.pictures} />}
  </FileRow>
);
