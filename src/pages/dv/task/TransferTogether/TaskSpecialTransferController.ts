/*
 * Runs the form that moves a moulding task, together with the tasks produced alongside it, to
 * another machine in one request. The task is loaded first and its companions after it, and rowsOf
 * then builds rows that depend on one another: the machine decides whether a mould is needed, and
 * machine, mould and the first task's quantity and output feed the reckoning of the times. Because
 * these rows name each other before they are declared, their callbacks may run only after the
 * declarations have been passed. On saving, handOn adds the custom fields to the collected values.
 */
import type { CoproductionTaskEntity } from '@/entity/task/CoproductionTaskEntity';
import type { ImmTaskDetailEntity } from '@/entity/task/TaskDetailEntity';
import type { Values } from '@/network/Api';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import { TaskTransferApi } from '@/network/api/TaskTransferApi';
import type { Action } from '@/page_kit/action/Action';
import { choose, numbered, several, type Several } from '@/page_kit/form/choose';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { worksWithoutMould } from '@/page_kit/task/mouldAndMachine';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { type ChosenDevice, type ChosenMold, goSelectTransferTaskPage } from '@/router/ChooseRoute';
import { choiceOf, clear, edit, header, select, type SelectRow, suggest, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { asTarget, transferTimes } from '../Transfer/transferRows';
import { taskParts } from './taskParts';

/** Hands a task to another machine, together with those for the other products of its mould. */
export class TaskSpecialTransferController extends FormController<{ taskNo: string }> {
  readonly title = S.loaded.change_task_label;
  private readonly taskNo = this.getArgOrParams('taskNo') ?? '';
  form?: ReturnType<TaskSpecialTransferController['rowsOf']>;

  override async onInit() {
    const task = await this.load(TaskDetailApi.immTaskDetailInfo(this.taskNo));
    // The second request is made only if the first gave a task, and the form needs both answers.
    // An empty list still counts as an answer and gives a form without companion tasks.
    const together = task && (await this.load(TaskTransferApi.listCoproductionTask(this.taskNo)));
    if (together) this.form = this.rowsOf(task, together);
    this.update();
  }

  private rowsOf(task: ImmTaskDetailEntity, together: CoproductionTaskEntity[]) {
    const t = S.loaded;
    // Makes a row required, with a message built from its title. For the machine, this message
    // replaces the one that asTarget sets.
    const needed = (title: string) => ({ required: true, missing: phrase(title, t.can_not_empty) });
    // The chooser is made anew each time it is opened, so that it is given the mould chosen by
    // then and not the one the form began with.
    const machine: SelectRow<ChosenDevice> = select<ChosenDevice>(
      '',
      () => choose.machine({ isOnlyChooseMonitor: true, relDataId: mould.value?.id })(),
      { key: 'machineId', onChange: () => takeMachine() },
    );
    // A function, because the answer changes with the chosen machine. The mould row, the times and
    // the parts all ask it.
    const isWithoutMould = () => worksWithoutMould(machine.value);
    const mould = select<ChosenMold>(
      t.mold_name,
      choose.mould(() => ({ relProductId: task.productId, isShowCustomStatus: true })),
      {
        key: 'moldId',
        ...needed(t.mold_name),
        absent: isWithoutMould,
        value: choiceOf(numbered(task.mouldName, task.moldCustomizedStatus), task.mouldId),
        onChange: () => times.readEnd(),
      },
    );
    const times = transferTimes(this, {
      start: { key: 'startTime', ...needed(t.task_start_time) },
      end: { key: 'endTime', ...needed(t.task_end_time_label) },
      // With no task in the list there is no first one, and undefined is returned in place of
      // values. The quantity is the one in the first task's row, not what is left of the task that
      // was opened. For a machine that works without a mould, the output is sent empty.
      reckonedFrom: (): Values | undefined => {
        const [first] = parts.row.value; // the others come out of the machine at the same time
        return (
          first && {
            partId: task.productId ?? '',
            qty: first.quantity.value,
            moldId: mould.value?.id ?? '',
            output: (!isWithoutMould() && first.output.value) || '',
            workOrderId: '',
            machineId: machine.value?.id,
          }
        );
      },
    });
    times.end.value = null; // until the server says when
    // Nothing happens here for a machine that needs a mould. For one without, the mould chosen
    // before no longer applies and is cleared, and the start is suggested as the end.
    const takeMachine = () => {
      if (!isWithoutMould()) return;
      clear(mould);
      suggest(times.end, times.start.value);
    };
    // The tasks are put in by a separate call once parts is set, since the reckoning of the times
    // reads parts.
    const parts = taskParts(isWithoutMould, () => times.readEnd());
    parts.take(together);

    // The row hands in its present choice, and the numbers of those tasks go to the page for
    // choosing. If that page gives nothing back, the result is passed on as it is.
    const chooseTasks = async ({ value }: { value: Several<CoproductionTaskEntity> | null }) => {
      const selectedTaskNos = value?.all?.map(({ id }) => id ?? '');
      const tasks = await goSelectTransferTaskPage({ taskNo: this.taskNo, selectedTaskNos });
      return tasks && several(tasks);
    };
    const customs = new CustomFields(this, 'planCustomColumn');
    customs.show(task.customVo, false);
    return {
      head: header(t.forward_option_label),
      origin: edit(t.original_mac, { key: 'taskMachine', value: task.machineName, readOnly: true }),
      machine: Object.assign(asTarget(machine), needed(t.transfer_order_mac)),
      mould,
      urgent: switcher(t.is_purge_label, { key: 'urgent', value: task.urgent }),
      start: times.start,
      end: times.end,
      customs,
      about: header(t.task_order_mold_information),
      tasks: select(t.remake_taskNo, chooseTasks, {
        value: several(together),
        // An emptied choice takes all tasks out of the parts, after which the times have nothing
        // to be reckoned from.
        onChange: (chosen) => parts.take(chosen?.all ?? []),
      }),
      parts: parts.row,
    };
  }

  readonly actions: Action[] = [
    { text: S.loaded.renovate_submit, closes: true, run: () => this.submit((values) => this.handOn(values)) },
  ];

  /** The server reads the plant's own fields one by one as well. */
  private handOn(values: Values) {
    // Turns the records into plain fields: a record with key "a" and value "1" becomes a: "1". The
    // form's values are spread after them, so they win where a key occurs in both.
    const own = this.form!.customs.records.map(({ key, value }) => [key, value] as const);
    return this.send(TaskTransferApi.relayTaskCoproduction({ ...Object.fromEntries(own), ...values }));
  }
}
