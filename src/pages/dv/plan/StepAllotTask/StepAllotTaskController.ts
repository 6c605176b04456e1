/*
 * Gives the open quantity of a step to one machine or production line. `onInit` loads the step,
 * and `rowsOf` builds rows that act on each other: a new machine sets off the reading of program
 * and times, a new quantity that of the end. Both actions end in `allot` and differ only in
 * `needCut`. CNC and assembly plants share all this, with `isCnc` choosing labels, checks and what
 * is read.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { flagOrFalse } from '@/core_kit/json/entity';
import type { ProcessTaskEntity } from '@/entity/plan/StepPlanEntities';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { mayUse } from '@/page_kit/task/mayUse';
import { programRow } from '@/page_kit/task/programRow';
import { suggestLine } from '@/page_kit/task/suggestLine';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import type { StepAllotArgs } from '@/router/PlanRoute';
import { choiceOf, edit, select, type SelectRow, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { maxInter } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { stepRows, stepToReckon } from '../StepPlanForm/stepRows';
import { wholePieces } from '../StepPlanForm/wholePieces';

/** Gives a machine, or a production line, what is still open of a plan's step. */
export class StepAllotTaskController extends FormController<StepAllotArgs> {
  readonly title = S.loaded.scheduling;
  private readonly isCnc = AccountUtils.isCncMode();
  private readonly processTaskId = this.getArgOrParams('processTaskId') ?? null;
  private readonly isOneWorkCenter = this.getArgOrParams('isOneWorkCenter', flagOrFalse) ?? false;
  form?: ReturnType<StepAllotTaskController['rowsOf']>;

  readonly actions: Action[] = [
    { text: S.loaded.submit_and_cut_order_task_label, color: 'lineBlue', closes: true, run: () => this.allot('1') },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.allot('0') },
  ];

  override async onInit() {
    const step = await this.load(StepPlanApi.getProcessTaskDetails(this.processTaskId));
    // Without a step there are no rows to show, and `form` stays undefined.
    if (!step) return;
    this.form = this.rowsOf(step);
    this.update();
  }

  private rowsOf(step: ProcessTaskEntity) {
    const t = S.loaded;
    const { isCnc } = this;
    const { product, work, procedures, order, customs } = stepRows(this, step);
    // 100 planned with 30 allotted leaves 70; 120 allotted leaves 0 and not -20. Missing numbers
    // count as 0.
    const open = Math.max(0, (step.quantity ?? 0) - (step.allotted ?? 0));
    // Starts with all that is open, which is also the limit handed to the formatter in a CNC
    // plant. In an assembly plant the row can be changed only if the step is the plan's only one.
    // A quantity of 0 is refused in both.
    const quantity = wholePieces(open, {
      check: (value) => Number(value) === 0 && t.plan_num_label,
      onChange: () => times.readEnd(),
      // Several machines can share what a CNC plant does; a production line works for the next one.
      ...(isCnc ? { formatter: maxInter(open), missing: t.allot_num_not_nil } : { readOnly: !this.isOneWorkCenter }),
    });
    const machine: SelectRow<ChosenDevice> = select<ChosenDevice>(
      isCnc ? t.task_device_label : t.task_production_line_label,
      choose.machine({
        isOnlyChooseMonitor: true,
        ...(isCnc
          ? { relDataId: step.procedureId }
          : { title: t.choose_product_line, relDataId: step.workCenterId, relRouteId: step.processRouteId }),
      }),
      {
        key: 'machineId',
        required: true,
        missing: isCnc ? t.device_not_nil : undefined,
        value: choiceOf(step.machineId, null), // what the record names does not count as chosen
        // The handler reaches `program` and `times`, which are declared below, so it may run only
        // once `rowsOf` is done.
        onChange: (chosen) => {
          // A production line has no program here, and its choice affects only the end.
          if (!isCnc) return times.readEnd();
          void program.read();
          // In a CNC plant the start depends on the machine too; null stands for a choice that was
          // taken away.
          return times.readStart(chosen?.id ?? null, step.processTaskNo);
        },
      },
    );
    // A function, so that the program is looked up for the machine chosen at that moment, which is
    // undefined before the first choice.
    const use = () => ({ productId: step.productId, machineId: machine.value?.id, procedureId: step.procedureId });
    // Made for both kinds of plant and merely absent in assembly, so the form has the same rows by
    // name in either case.
    const program = programRow(this, use, { key: 'programId', absent: !isCnc });
    const times = taskTimes(this, {
      start: { key: 'taskStartTime' },
      end: { key: 'taskCompTime' },
      // The entries after the spread win over those of the step. An empty quantity is reckoned as
      // '0' here, where the page of the plan's step uses null.
      reckonedFrom: () => ({
        ...stepToReckon(this.processTaskId, step),
        processRouteId: null, // the line does this step, and not the whole route
        qty: quantity.value || '0',
        machineId: machine.value?.id,
      }),
    });
    if (!isCnc) {
      // The suggestion arrives later, after the rows have been returned. The end is read only once
      // it is done, and only if the row then holds a line.
      void suggestLine(this, machine, step.workCenterId, step.processRouteId).then(() => machine.value?.id && times.readEnd());
    }
    return {
      product,
      quantity,
      ...work,
      machine,
      program: program.row,
      procedures,
      start: times.start,
      end: times.end,
      urgent: switcher(t.is_purge_label, { key: 'urgent', value: step.urgent }),
      ...order,
      note: edit(t.remarks, { key: 'taskComments', value: step.taskComments, multiline: true, clearable: true }),
      customs,
    };
  }

  private async allot(needCut: '0' | '1') {
    const machines = () => [this.form!.machine.value];
    // The checks run in this order: while the form is incomplete, nobody is asked about the
    // machine. Failing either one gives undefined, and nothing is sent.
    if (!(await this.isComplete()) || !(await mayUse(this.isCnc ? 'machine' : 'line', machines()))) return undefined;
    const values = await this.collect();
    const step = { processTaskId: this.processTaskId, needCut };
    // `collect` can come back with nothing, and then no request is made either.
    return values && this.send(StepPlanApi.planAllocation({ ...step, ...filled(values) }));
  }
}
