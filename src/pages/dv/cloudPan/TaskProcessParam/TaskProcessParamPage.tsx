/*
 * Draws the backups of a task under the headings that the controller has put on the rows.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { goCloudDirectionsPage } from '@/router/CloudPanRoute';
import { BackupRow, openBackup } from '../BackupRow';
import { TaskProcessParamController } from './TaskProcessParamController';
import style from './TaskProcessParamPage.module.css';

/**
 * Only the first row of a kind bears a heading. With 2 recommended and 3 other backups, rows 0 and
 * 2 have one; with none recommended, no row has. The link to the explanation shows just in the
 * heading of the recommended ones.
 */
function Line({ row, controller: { taskNo } }: CardProps<TaskProcessParamController>) {
  const { heading, isSystem, paramTime } = row;
  return (
    <>
      {heading && (
        <h2 class={style.heading}>
          {heading}
          {isSystem && (
            <DvInkWell class={style.explain} onTap={() => void goCloudDirectionsPage(taskNo)}>
              {S.loaded.description_label}
            </DvInkWell>
          )}
        </h2>
      )}
      <BackupRow backup={row} onTap={() => openBackup(row, { isSystem, paramTime })} />
    </>
  );
}

export const TaskProcessParamPage = listPage(TaskProcessParamController, Line);
