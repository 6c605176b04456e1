import { flagOrFalse } from '@/core_kit/json/entity';
import type { ProcessTaskEntity } from '@/entity/plan/StepPlanEntities';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { mayUse } from '@/page_kit/task/mayUse';
import { suggestLine } from '@/page_kit/task/suggestLine';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import type { AssemblyAllotArgs } from '@/router/PlanOrderRoute';
import { choiceOf, edit, select, type SelectRow, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { stepRows } from '../StepPlanForm/stepRows';
import { wholePieces } from '../StepPlanForm/wholePieces';

/** Gives a production line what is still open of a work centre's share of a plan. */
export class StepAllotTaskController extends FormController<AssemblyAllotArgs> {
  readonly title = S.loaded.scheduling;
  private readonly processTaskId = this.getArgOrParams('processTaskId') ?? null;
  private readonly isOneWorkCenter = this.getArgOrParams('isOneWorkCenter', flagOrFalse) ?? false;
  form?: ReturnType<StepAllotTaskController['rowsOf']>;

  readonly actions: Action[] = [
    { text: S.loaded.submit_and_cut_order_task_label, color: 'lineBlue', closes: true, run: () => this.allot('1') },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.allot('0') },
  ];

  override async onInit() {
    const task = await this.load(StepPlanApi.getProcessTaskById(this.processTaskId));
    if (!task) return;
    this.form = this.rowsOf(task);
    void suggestLine(this, this.form.line, task.workCenterId, task.processRouteId);
    this.update();
  }

  private rowsOf(task: ProcessTaskEntity) {
    const t = S.loaded;
    const { product, work, procedures, order, customs } = stepRows(this, task);
    const open = Math.max(0, (task.quantity ?? 0) - (task.allotted ?? 0));
    const quantity = wholePieces(open, {
      readOnly: !this.isOneWorkCenter,
      check: (value) => Number(value) === 0 && t.plan_num_label,
    });
    const line: SelectRow<ChosenDevice> = select<ChosenDevice>(
      t.task_production_line_label,
      choose.machine({
        title: t.choose_product_line,
        isOnlyChooseMonitor: true,
        relDataId: task.workCenterId,
        relRouteId: task.processRouteId,
      }),
      // The line that the record names does not count as chosen.
      { key: 'machineId', required: true, value: choiceOf(task.machineId, null), onChange: () => times.readEnd() },
    );
    const times = taskTimes(this, {
      start: { key: 'taskStartTime' },
      end: { key: 'taskCompTime' },
      reckonedFrom: () => ({ processTaskId: this.processTaskId, qty: quantity.value || '0', machineId: line.value?.id }),
    });
    return {
      product,
      quantity,
      ...work,
      line,
      procedures,
      start: times.start,
      end: times.end,
      urgent: switcher(t.is_purge_label, { key: 'urgent', value: task.urgent }),
      ...order,
      note: edit(t.remarks, { key: 'taskComments', value: task.taskComments, multiline: true }),
      customs,
    };
  }

  private async allot(needCut: '0' | '1') {
    if (!(await this.isComplete()) || !(await mayUse('line', [this.form!.line.value]))) return undefined;
    const values = await this.collect();
    return values && this.send(StepPlanApi.allotTask({ processTaskId: this.processTaskId, needCut, ...filled(values) }));
  }
}
