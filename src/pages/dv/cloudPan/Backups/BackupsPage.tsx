/*
 * Lists the backups that the controller reads, one `BackupRow` each; a tap opens the backup.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { BackupRow } from '../BackupRow';
import { BackupsController } from './BackupsController';

const Row = ({ row }: CardProps<BackupsController>) => <BackupRow backup={row} />;

export const BackupsPage = listPage(BackupsController, Row);
