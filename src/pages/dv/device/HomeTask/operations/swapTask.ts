/*
 * Has the chosen tasks swapped through a dialog and refreshes the list only if the dialog reports
 * success; waiting tasks need the user's consent first.
 */
import type { HomeTaskController } from '../HomeTaskController';
import { waiting } from '../HomeTaskController';
import { chosenTasks, joined } from './chosenTasks';
import { agreesToSwap } from './warnings';

/** Lets waiting tasks and tasks in production change places. */
export async function swapTask(tab: HomeTaskController) {
  const { state } = tab;
  const tasks = chosenTasks(tab, state.canSwap);
  if (!tasks.length) return;
  if (state.taskType === waiting && !(await agreesToSwap(tab, joined(tasks, 'taskNo')))) return;
  // Loaded this late, the dialog's code is not fetched for a swap that stops earlier.
  const { ChooseTaskSwapDialog } = await import('./ChooseTaskSwapDialog');
  if (await ChooseTaskSwapDialog.show(tab, tasks)) await tab.onRefresh(true);
}
