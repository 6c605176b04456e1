import type { ProcessTaskEntity } from '@/entity/plan/StepPlanEntities';
import type { Values } from '@/network/Api';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { S } from '@/resources/S';
import { edit, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { planTimes } from '../StepPlanForm/planTimes';
import { stepRows } from '../StepPlanForm/stepRows';
import { wholePieces } from '../StepPlanForm/wholePieces';
import { ChangeablePlanController } from '../planForm/ChangeablePlanController';

/** What one work centre of an assembly plant does of a plan. */
export class PlanStepController extends ChangeablePlanController<{ processTaskId: string | null }> {
  private readonly processTaskId = this.getArgOrParams('processTaskId') ?? null;
  form?: ReturnType<PlanStepController['rowsOf']>;

  protected readonly deletion = {
    question: S.loaded.plan_delete_son_msg,
    run: () => this.send(StepPlanApi.deleteProcessTask(this.processTaskId)),
  };

  override async onInit() {
    const task = await this.load(StepPlanApi.getProcessTaskById(this.processTaskId));
    if (!task) return;
    this.form = this.rowsOf(task);
    this.mayChange = task.allowEdit;
    this.update();
  }
  private rowsOf(task: ProcessTaskEntity) {
    const t = S.loaded;
    const { processTaskId } = this;
    const { product, work, procedures, order, customs } = stepRows(this, task);
    const quantity = wholePieces(task.quantity, { onChange: () => times.readEnd() });
    const times = planTimes(this, {
      quantity,
      reckonedFrom: () => ({ processRouteId: task.processRouteId, processTaskId, qty: quantity.value || null }),
      record: task,
    });
    return {
      no: planNumberRow(this, { key: 'processTaskNo', value: task.processTaskNo }),
      product,
      quantity,
      ...work,
      procedures,
      start: times.start,
      end: times.end,
      urgent: switcher(t.is_purge_label, { key: 'urgent', value: task.urgent }),
      ...order,
      note: edit(t.remarks, { key: 'comments', value: task.comments, multiline: true }),
      customs,
    };
  }

  protected sendValues(values: Values) {
    return this.send(StepPlanApi.editProcessTask({ processTaskId: this.processTaskId, ...values }));
  }
}
