import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskApi } from '@/network/api/TaskApi';
import { chosenOnes } from '@/page_kit/list/Ticks';
import { lookUp } from '@/page_kit/lookUp';
import { scansMould } from '@/page_kit/scan/scansMould';
import { sayDone } from '@/page_kit/task/TaskActions';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { TasksController } from '../Tasks/TasksController';
import { chosenTasks, joined } from './chosenTasks';
import { cutQuestion, cutRefusal } from './cutRules';

/** What moulding plants make sure of first: that the mould is there, and that no task is forgotten that needs it too. */
async function isPrepared(tab: TasksController, tasks: TaskModel[]) {
  const setting = await untilBack(tab.send(TaskApi.getCheckScanCode()));
  if (!setting) return false;
  if (setting.code === '1') tab.scansMoulds = setting.data === '1';
  if (tab.scansMoulds && !(await scansMould(tasks[0]!.mouldId))) return false;

  const others = await lookUp(tab, TaskApi.exitNotChoseTask(joined(tasks, 'planNo'), joined(tasks, 'taskNo')));
  if (!others) return false;
  const isComplete = others.data?.exitNotChoseTaskFlag === '1';
  if (!isComplete && !(await DvDialog.showConfirmDialog(S.loaded.process_cat_order_info))) return false;

  const refusal = tab.scansMoulds && cutRefusal(tasks);
  if (refusal) DvToast.showNormal(refusal);
  return !refusal;
}

/** What is asked before the tasks begin. Where there are no moulds, only a machine's own page tells of its state. */
async function questionFor(tab: TasksController, tasks: TaskModel[]) {
  if (!AccountUtils.isImmMode() && !tab.outer) return S.loaded.if_cut_order_label;
  const mouldIds = AccountUtils.isImmMode() ? tasks.flatMap(({ mouldId }) => mouldId || []).join() : '';
  const states = await untilBack(
    Promise.all([
      tab.send(TaskApi.getTaskAssociatedDeviceMoldStatus(joined(tasks, 'taskNo'))),
      mouldIds ? tab.send(TaskApi.checkMoldStatus(mouldIds)) : null,
    ]),
  );
  if (states?.[0].code !== '1') return;
  const [machines, moulds] = states; // without the moulds' states there are only fewer warnings
  return cutQuestion(
    machines.data ?? [],
    moulds?.data?.flatMap(({ msg }) => msg || []),
  );
}

function numbersByMachine(tasks: TaskModel[]) {
  const byMachine = new Map<string, TaskModel[]>();
  for (const task of tasks) {
    const machine = (AccountUtils.isImmMode() ? task.machineId : task.lineId) ?? '';
    byMachine.set(machine, [...(byMachine.get(machine) ?? []), task]);
  }
  return Object.fromEntries([...byMachine].map(([machine, its]) => [machine, joined(its, 'taskNo')]));
}

/** Begins the chosen tasks on their machines, in place of what runs there. */
export async function cutOrder(tab: TasksController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return undefined;
  if (AccountUtils.isImmMode() && !(await isPrepared(tab, tasks))) return undefined;
  const question = await questionFor(tab, tasks);
  const title = chosenOnes(tasks.map(({ taskNo }) => taskNo));
  if (!question || !(await DvDialog.showConfirmDialog(question, { title }))) return undefined;

  const response = await TaskApi.taskSingleCut(JSON.stringify(numbersByMachine(tasks))).send();
  return sayDone(response, response.msg);
}
