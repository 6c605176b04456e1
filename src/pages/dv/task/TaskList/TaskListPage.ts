/*
 * Builds the page that lists tasks from its controller, the card for one task and the line that
 * arranges them.
 */
import { listPage } from '@/page_kit/list/listPage';
import { TaskCard } from '../TaskListItem/TaskCard';
import { Arrangement } from '../Tasks/Arrangement';
import { TaskListController } from './TaskListController';

export const TaskListPage = listPage(TaskListController, TaskCard, undefined, Arrangement);
