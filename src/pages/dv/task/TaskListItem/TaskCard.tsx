import type { ListedTask } from '@/network/api/TaskApi';
import type { OuterPage } from '@/page_kit/list/ListController';
import type { Ticks } from '@/page_kit/list/Ticks';
import { TaskListItem } from '@/page_kit/task/TaskListItem';
import style from './TaskCard.module.css';

interface Props {
  row: ListedTask;
  /** The state of the tasks that are listed. */
  tab: string;
  controller: {
    showType: string;
    ticks: Ticks<ListedTask>;
    /** The states in which tasks can be ticked; all unless given. */
    tickTabs?: readonly string[];
    /** The page of the tasks' machine. */
    outer?: OuterPage;
    catchUp?: () => void;
  };
}

/** A task in a list, to choose it and to open it. */
export function TaskCard({ row, tab, controller }: Props) {
  const { showType, ticks, tickTabs, outer } = controller;
  const ticking = (tickTabs?.includes(tab) ?? true) && { ticked: ticks.has(row), onTick: () => ticks.toggle(row) };
  return (
    <TaskListItem
      row={row}
      showType={showType}
      tab={Number(tab)}
      isHome={Boolean(outer)}
      refreshCell={controller.catchUp}
      {...ticking}
      class={row.group === null ? style.alone : style.inGroup}
    />
  );
}
