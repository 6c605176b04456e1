/*
 * Runs the task operations against a made-up tab and watches what they say, ask and open. Dialogs,
 * toasts, navigation and GET requests are replaced by spies, while the operations, entities and
 * response readers are the real ones. `run` sets the mode and the server's answer, then reports
 * whether the operation returned something. The tables cover refusals, which give one toast and no
 * page, and successes, which open one page with exact arguments.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DvToast } from '@/core_kit/DvToast';
import { Navigator } from '@/core_kit/pages/Navigator';
import { TaskModel } from '@/entity/task/TaskModel';
import { Api, type ApiRequest } from '@/network/Api';
import { readResponse } from '@/network/ApiResponse';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { changeMaterial } from './changeMaterial';
import { changeTask } from './changeTask';
import { cutOrder } from './cutOrder';
import { editTask } from './editTask';
import { endTask } from './endTask';
import { hangUpTask } from './hangUpTask';
import { reopenTask } from './reopenTask';
import { swapTask } from './swapTask';

// The operations read their texts from here when called, so it must be set before any of them
// runs.
S.loaded = zh;

const toast = vi.spyOn(DvToast, 'showNormal');
const open = vi.spyOn(Navigator, 'push');
const ask = vi.spyOn(DvDialog, 'showConfirmDialog');
const get = vi.spyOn(Api, 'get');
// Resetting drops the answers along with the recorded calls, so the defaults are given again each
// time. `get` has none, because `run` sets it.
beforeEach(() => {
  for (const spy of [toast, open, ask, get]) spy.mockReset();
  toast.mockReturnValue();
  // A page that answers true makes the operation return something, which is how `run` recognises
  // success.
  open.mockResolvedValue(true);
  ask.mockResolvedValue(true);
});

const waiting = { taskType: '1' };
const running = { taskType: '2' };
const done = { taskType: '3' };

type Operation = (tab: HomeTaskController) => Promise<unknown>;

/** Does it with these tasks chosen; whether something may have changed. */
async function run(operation: Operation, tasks: object[], state: object = waiting, answer: object = {}, systemType = 'IMM') {
  // The mode is taken from local storage, so it has to be set before the operation starts.
  localStorage.setItem('systemType', systemType);
  // Every GET in a run gets the same successful answer, passed through the reader of its own
  // request. A case can therefore give numbers, such as 1, where the operations compare with '1'.
  get.mockImplementation((_, reader) => ({ send: async () => readResponse({ code: '1', data: answer }, reader) }));
  // Tasks are numbered T1, T2 and so on in the order given; a case may override the number, since
  // its own fields are spread last.
  const getOptTask = () => tasks.map((task, n) => TaskModel.read({ taskNo: `T${n + 1}`, ...task }));
  const tab = {
    showType: '2',
    ...state,
    getOptTask,
    send: (request: ApiRequest<unknown>) => request.send(),
  };
  // Only undefined means that nothing changed; false or null would count as a change.
  return (await operation(tab as unknown as HomeTaskController)) !== undefined;
}

/**
 * An operation added here is also tested for an empty choice.
 */
const operations = { editTask, endTask, hangUpTask, reopenTask, changeMaterial, changeTask, swapTask, cutOrder };

// Exactly one toast is expected, so the check for a single task must not add a second message when
// nothing is chosen.
test.each(Object.entries(operations))('%s needs a choice', async (_, operation) => {
  await run(operation, []);
  expect(toast.mock.calls).toEqual([[zh.please_choose_task_hint]]);
  expect(get).not.toHaveBeenCalled();
});

/**
 * The planned amount is `shotNum` in assembly and `planQty` elsewhere. Both equal the finished
 * amount, so 100 < 100 fails in either mode.
 */
const full = { finishQty: '100', planQty: '100', shotNum: '100' };

// The columns are title, operation, tasks, state of the tab, expected hint and mode. A row without
// a mode passes undefined, and `run` then falls back to IMM.
test.each<[string, Operation, object[], object, string, string?]>([
  ['editing several at once', editTask, [{}, {}], waiting, zh.just_one_order_edit_hint],
  [
    'editing several moulds',
    editTask,
    [{ moldNo: 'a' }, {}],
    { ...waiting, showType: '0' },
    zh.not_same_mold_task_can_not_batch_edit_hint,
  ],
  ['editing a trial', editTask, [{ isTestMold: 1 }], waiting, zh.trial_mold_create_task_can_not_edit_hint],
  ['editing what is checked', editTask, [{ taskStatus: 1 }], waiting, zh.please_reverse_check_to_edit],
  ['editing what is checked', editTask, [{ statusCode: 1 }], waiting, zh.please_reverse_check_to_edit, 'CNC'],
  ['ending what is produced', endTask, [{ taskStatus: 2 }, { taskStatus: 3 }], running, zh.opt_task_state_no_end],
  ['ending what is produced', endTask, [{ statusCode: 3 }], running, zh.opt_task_state_no_end, 'CNC'],
  ['reopening several', reopenTask, [{}, {}], done, zh.please_select_a_task_list],
  ['the material of several', changeMaterial, [{}, {}], waiting, zh.just_one_order_transfer_hint],
  ['the material at work', changeMaterial, [{ stoped: 0 }], waiting, zh.only_hand_up_task_can_change_material, 'ASSEMBLY'],
  ['transferring several', changeTask, [{}, {}], waiting, zh.just_one_order_hand_up_hint],
  ['transferring what is not suspended', changeTask, [{}], waiting, zh.only_hand_up_task_can_change_order],
  ['transferring what is complete', changeTask, [full], done, zh.plan_num_done_do_not_switch_order],
  ['transferring what is complete', changeTask, [full], done, zh.plan_num_done_do_not_switch_order, 'ASSEMBLY'],
  [
    'transferring between work centres',
    changeTask,
    [{ stoped: 1 }],
    waiting,
    zh.switch_order_on_multi_work_center_exception,
    'ASSEMBLY',
  ],
])('refuses %s', async (_, operation, tasks, state, hint, systemType) => {
  // The empty answer matters for the work centres: the flag is missing from it, so the transfer is
  // refused after the lookup. That is why requests are not ruled out here, only pages.
  expect(await run(operation, tasks, state, {}, systemType)).toBe(false);
  expect(toast.mock.calls).toEqual([[hint]]);
  expect(open).not.toHaveBeenCalled();
});

/**
 * Sets both suspension fields, so that one fixture counts as suspended in the IMM and the assembly
 * cases.
 */
const suspended = { whetherToSuspend: 1, stoped: 1 };
/**
 * Unfinished in every mode, as 50 is below both planned amounts.
 */
const half = { finishQty: '50', planQty: '100', shotNum: '100' };
const one = { taskNo: 'T1' };

// Here the server's answer comes before the expected page and its arguments. It steers the
// transfers: `hasCoproductionTask` 1 leads to the special page and 0 to the ordinary one.
test.each<[string, Operation, object[], object, object, string, object, string?]>([
  ['one task', editTask, [{}], waiting, {}, '/ImmEditTaskPage', one],
  ['a checked one', editTask, [{ taskStatus: 1 }], { ...waiting, isAutoAudit: true }, {}, '/ImmEditTaskPage', one],
  [
    'several of a mould',
    editTask,
    [{}, {}],
    { ...waiting, showType: '0' },
    {},
    '/ImmBulkEditPage',
    { taskNo: 'T1,T2', taskType: '' },
  ],
  ['a waiting CNC task', editTask, [{}], waiting, {}, '/CncEditTaskPage', { ...one, canChangeMachine: true }, 'CNC'],
  ['a running CNC task', editTask, [{}], running, {}, '/CncEditTaskPage', { ...one, canChangeMachine: false }, 'CNC'],
  ['its material', changeMaterial, [suspended], waiting, {}, '/TaskTransferMaterialPage', one, 'ASSEMBLY'],
  ['a transfer', changeTask, [suspended], waiting, { hasCoproductionTask: 0 }, '/TaskTransferPage', one],
  ['a transfer with others', changeTask, [half], done, { hasCoproductionTask: 1 }, '/TaskSpecialTransferPage', one],
  ['a CNC transfer', changeTask, [half], done, {}, '/CncTaskTransferPage', one, 'CNC'],
  [
    'a transfer of a line',
    changeTask,
    [suspended],
    waiting,
    { isreOnlyOneWorkCenter: 1 },
    '/AssyTaskTransferPage',
    one,
    'ASSEMBLY',
  ],
])('opens the page for %s', async (_, operation, tasks, state, answer, name, args, systemType) => {
  expect(await run(operation, tasks, state, answer, systemType)).toBe(true);
  // Comparing the whole list of calls also proves that no second page was opened.
  expect(open.mock.calls).toEqual([[name, args]]);
});

// Tells a no from a dismissed question: false goes on with the one task, undefined stops.
test('transfers a task alone when the others shall stay, and not at all when the question is left', async () => {
  // The question about the other products has to pass through the spied `showConfirmDialog`. The
  // tab shows produced tasks, so no earlier confirmation uses up these answers.
  ask.mockResolvedValueOnce(false).mockResolvedValueOnce(undefined);
  await run(changeTask, [half], done, { hasCoproductionTask: 1 });
  await run(changeTask, [half], done, { hasCoproductionTask: 1 });
  // Two runs leave one page, the one from the run that was answered with false.
  expect(open.mock.calls).toEqual([['/TaskTransferPage', one]]);
});
