import file from 'assets/images/cloudpan/wenjian.png';
import time from 'assets/images/common/ic_time_12_black.png';
import product from 'assets/images/moldTrial/ic_chanping_12_black.png';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { goProcessPage } from '@/router/CloudPanRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { TaskCraftParameterController } from './TaskCraftParameterController';

function BackupCard({ row }: CardProps<TaskCraftParameterController>) {
  const { fileName, backupPerson, productName, backupDate, machineType, backupId } = row;
  return (
    <DvCard
      title={fileName}
      tags={backupPerson}
      noPicture={file}
      facts={[
        [
          [product, productName],
          [time, backupDate],
        ],
      ]}
      onTap={() => goProcessPage(machineType, { dataId: backupId, title: fileName, isBackupProcess: true })}
    />
  );
}

export const TaskCraftParameterPage = listPage(TaskCraftParameterController, BackupCard);
