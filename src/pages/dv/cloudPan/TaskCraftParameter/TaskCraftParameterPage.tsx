import file from 'assets/images/cloudpan/wenjian.png';
import time from 'assets/images/common/ic_time_12_black.png';
import product from 'assets/images/moldTrial/ic_chanping_12_black.png';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { openBackup } from '../BackupRow';
import { TaskCraftParameterController } from './TaskCraftParameterController';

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
