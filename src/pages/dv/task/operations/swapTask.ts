import { renew } from '@/page_kit/action/Action';
import { openLater } from '@/ui_kit/openLater';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { waiting } from '../Tasks/taskStates';
import { chosenTasks, joined } from './chosenTasks';
import { agreesToSwap } from './warnings';

/** Lets waiting tasks and tasks in production change places. */
export async function swapTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return;
  if (tab.taskType === waiting && !(await agreesToSwap(tab, joined(tasks, 'taskNo')))) return;
  const isSwapped = await openLater(
    () => import('./ChooseTaskSwapDialog'),
    (file) => file.ChooseTaskSwapDialog.show(tab, tasks),
  );
  if (isSwapped) void renew(tab, tab.reload());
}
