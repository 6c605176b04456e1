/*
 * Draws the scanned task as a head with its tags and details, above the operations that the
 * controller offers for it. All data comes from TaskOperationController, whose updates draw the
 * page again; the page itself keeps no state. Until a task is read the scaffold stands without a
 * head, and it is given the failure and the controller's load for a retry.
 */
import defaultPicture from 'assets/images/common/plasticPart.svg';
import urgent from 'assets/images/common/urgent.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { page } from '@/core_kit/pages/page';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskIconPath } from '@/page_kit/task/TaskIconPath';
import { TaskStatus } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { OperationHead } from '../Operation/OperationHead';
import { OperationScaffold } from '../Operation/OperationScaffold';
import { TaskOperationController } from './TaskOperationController';
import style from './TaskOperationPage.module.css';

/**
 * Takes the whole task as its props, spread by the page, but uses only its state. The labels are
 * read at each drawing, after S.loaded has been filled.
 */
function StateTag({ taskStatus }: TaskModel) {
  const { wait_check_label, check_done_label, in_product, produced } = S.loaded;
  switch (taskStatus) {
    case TaskStatus.WAIT_CHECK:
      return <DvTagView text={wait_check_label} color="#faad14" />;
    case TaskStatus.CHECK_DONE:
      return <DvTagView text={check_done_label} color="#faad14" />;
    case TaskStatus.IN_PRODUCTION:
      return <DvTagView text={in_product} color="#73d13d" />;
    case TaskStatus.PRODUCED:
      return <DvTagView text={produced} color="#bfbfbf" />;
    // A state that is null or unknown gets no tag, and the other tags are unaffected.
    default:
      return null;
  }
}

export const TaskOperationPage = page(TaskOperationController, ({ controller }) => {
  // The operations are a getter that builds a new list at each access, so it is read once per
  // drawing and reflects the rights and functions of that moment.
  const { task, pictures, failure, operations } = controller;
  return (
    <OperationScaffold title={S.loaded.task_label} operations={operations} failure={failure} onRetry={controller.load}>
      {task && (
        <OperationHead
          pictures={pictures}
          defaultPicture={defaultPicture}
          name={task.productName}
          tags={
            <>
              {task.isPurge === '1' && <DvIcon src={urgent} class={style.urgent} />}
              {task.whetherToSuspend === '1' && <DvTagView filled text={S.loaded.suspended} color="var(--idle)" />}
              <StateTag {...task} />
            </>
          }
          details={task.taskListContent?.map(({ content, iconType }) => (
            <DvIconTagView icon={TaskIconPath.getTaskIconPath(iconType)} text={content} />
          ))}
        />
      )}
    </OperationScaffold>
  );
});
