import { openLater } from '@/ui_kit/openLater';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { waiting } from '../Tasks/taskStates';
import { chosenTasks, joined } from './chosenTasks';
import { agreesToSwap } from './warnings';

/** Lets waiting tasks and tasks in production change places. Holds something when they may have. */
export async function swapTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return undefined;
  if (tab.taskType === waiting && !(await agreesToSwap(tab, joined(tasks, 'taskNo')))) return undefined;
  return openLater(
    () => import('./ChooseTaskSwapDialog'),
    (file) => file.ChooseTaskSwapDialog.show(tab, tasks),
  );
}
