/*
 * Draws the tasks as cards with showType "2", the same that the controller asks with, and lets a
 * card refresh the list through catchUp.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { TaskListItem } from '@/page_kit/task/TaskListItem';
import { FollowUpTaskController } from './FollowUpTaskController';
import style from './FollowUpTaskPage.module.css';

const Task = ({ row, controller }: CardProps<FollowUpTaskController>) => (
  <TaskListItem row={row} showType="2" tab={0} refreshCell={controller.catchUp} class={style.task} />
);

export const FollowUpTaskPage = listPage(FollowUpTaskController, Task);
