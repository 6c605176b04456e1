/*
 * Lets the user end or suspend several of a machine's tasks in one go. One flag of the controller
 * picks the title and the button's text here, and the operation there, so that they agree. A tick
 * lives in the task's own isSelect: a tap makes the controller flip it and update the page, and
 * the button acts on the tasks still ticked.
 */
import hint from 'assets/images/cloudPan/attention.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { page } from '@/core_kit/pages/page';
import type { TaskModel } from '@/entity/task/TaskModel';
import { listProps } from '@/page_kit/list/listProps';
import { TaskListItem } from '@/page_kit/task/TaskListItem';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { TaskActionController } from './TaskActionController';
import style from './TaskActionPage.module.css';

/**
 * The fixed values suit what the controller reads: tasks of state 2, listed singly and not in
 * groups.
 */
const TaskChoice = ({ row, onTick }: { row: TaskModel; onTick: (task: TaskModel) => void }) => (
  <TaskListItem row={row} showType="2" tab={2} isHome ticked={row.isSelect} onTick={() => onTick(row)} class={style.task} />
);

/** Ends or suspends several of a machine's tasks. */
export const TaskActionPage = page(TaskActionController, ({ controller }) => {
  const { suspend_tasks, end_task_list, fix_pend, end, ...texts } = S.loaded;
  const { suspends, tasks } = controller;
  // In the list below, onLoad must follow the spread to override what listProps may give; the
  // tasks come in one answer, with no further page to load.
  return (
    <DvScaffold
      head={<DvHeadBar title={suspends ? suspend_tasks : end_task_list} />}
      foot={
        <DvTabView
          buttons={[{ text: suspends ? fix_pend : end, onTap: () => void controller.once(() => controller.action()) }]}
        />
      }
    >
      <p class={style.hint}>
        <DvIcon src={hint} class={style.icon} />
        <span>{texts.there_are_currently_multiple_task_orders_in_production_please_select_a_task}</span>
      </p>
      <DvSelfLoadingList
        {...listProps(tasks)}
        onLoad={undefined}
        rows={tasks.rows}
        rowKey="taskNo"
        row={TaskChoice}
        shared={{ onTick: controller.toggle }}
      />
    </DvScaffold>
  );
});
