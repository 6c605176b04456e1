import type { ListedTask } from '@/network/api/TaskApi';
import type { Ticks } from '@/page_kit/list/Ticks';
import { TaskListItem } from '@/pages/dv/task/TaskListItem/TaskListItem';
import style from './TaskCard.module.css';

interface Props {
  row: ListedTask;
  /** The state of the tasks that are listed. */
  tab: string;
  controller: { showType: string; ticks: Ticks<ListedTask> };
}

/** A task of the machine, to choose it and to open it. */
export const TaskCard = ({ row, tab, controller: { showType, ticks } }: Props) => (
  <TaskListItem
    row={row}
    showType={showType}
    tabIndex={Number(tab)}
    isHome
    ticked={ticks.has(row)}
    onTick={() => ticks.toggle(row)}
    class={row.group === null ? style.alone : style.inGroup}
  />
);
