/*
 * Draws the backups of a task as cards, and a tap hands the whole row to `openBackup`. The rows
 * come from `TaskCraftParameterController`.
 */
import file from 'assets/images/cloudPan/file.svg';
import product from 'assets/images/marks/product.svg';
import time from 'assets/images/marks/time.svg';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { openBackup } from '../BackupRow';
import { TaskCraftParameterController } from './TaskCraftParameterController';

/**
 * `facts` is nested: the one inner list holds two pairs of icon and text, product first and then
 * time.
 */
const BackupCard = ({ row }: CardProps<TaskCraftParameterController>) => (
  <DvCard
    title={row.fileName}
    tags={row.person}
    noPicture={file}
    facts={[
      [
        [product, row.productName],
        [time, row.time],
      ],
    ]}
    onTap={() => openBackup(row)}
  />
);

export const TaskCraftParameterPage = listPage(TaskCraftParameterController, BackupCard);
