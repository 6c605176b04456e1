import { listPage } from '@/page_kit/list/listPage';
import { TaskCard } from '../TaskListItem/TaskCard';
import { Arrangement } from '../Tasks/Arrangement';
import { HomeTaskController } from './HomeTaskController';

/** The tab of a machine's tasks, by their state. */
export const HomeTaskPage = listPage(HomeTaskController, TaskCard, undefined, Arrangement);
