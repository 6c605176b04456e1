import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { waiting } from '../Tasks/taskStates';
import { chosenTasks, joined } from './chosenTasks';
import { agreesToSwap } from './warnings';

/** Lets waiting tasks and tasks in production change places. */
export async function swapTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return;
  if (tab.taskType === waiting && !(await agreesToSwap(tab, joined(tasks, 'taskNo')))) return;
  const { ChooseTaskSwapDialog } = await import('./ChooseTaskSwapDialog');
  if (await ChooseTaskSwapDialog.show(tab, tasks)) tab.reload();
}
