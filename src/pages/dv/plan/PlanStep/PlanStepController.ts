/*
 * Shows one step of a plan and lets it be changed or deleted. `onInit` loads the step, builds the
 * rows from it and then takes from the record's `allowEdit` whether it may be changed. Quantity
 * and times are tied together: a new quantity makes `planTimes` read the end again, and that
 * reckons with the quantity now in the row.
 */
import type { ProcessTaskEntity } from '@/entity/plan/StepPlanEntities';
import type { Values } from '@/network/Api';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { S } from '@/resources/S';
import { edit, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { ChangeablePlanController } from '../planForm/ChangeablePlanController';
import { planTimes } from '../StepPlanForm/planTimes';
import { stepRows, stepToReckon } from '../StepPlanForm/stepRows';
import { wholePieces } from '../StepPlanForm/wholePieces';

/** One step of a plan, in a CNC or assembly plant. */
export class PlanStepController extends ChangeablePlanController<{ processTaskId: string | null }> {
  private readonly processTaskId = this.getArgOrParams('processTaskId') ?? null;
  form?: ReturnType<PlanStepController['rowsOf']>;

  protected readonly deletion = {
    question: S.loaded.plan_delete_son_msg,
    run: () => this.send(StepPlanApi.deleteProcessTask(this.processTaskId)),
  };

  override async onInit() {
    const step = await this.load(StepPlanApi.getProcessTaskDetails(this.processTaskId));
    // `form` stays unset when the step could not be loaded.
    if (!step) return false;
    this.form = this.rowsOf(step);
    this.mayChange = step.allowEdit;
    this.update();
    return true;
  }
  private rowsOf(step: ProcessTaskEntity) {
    const t = S.loaded;
    const { product, work, procedures, order, customs } = stepRows(this, step);
    // `times` is declared only below, which works because the handler runs after both exist.
    const quantity = wholePieces(step.quantity, { onChange: () => times.readEnd() });
    const times = planTimes(this, {
      quantity,
      // Put together anew for each reckoning, so a quantity not yet saved already counts. `qty`
      // stands after the spread to win over what the record says; an empty row gives null.
      reckonedFrom: () => ({ ...stepToReckon(this.processTaskId, step), qty: quantity.value || null }),
      record: step,
    });
    return {
      no: planNumberRow(this, { key: 'processTaskNo', value: step.processTaskNo }),
      product,
      quantity,
      ...work,
      procedures,
      start: times.start,
      end: times.end,
      urgent: switcher(t.is_purge_label, { key: 'urgent', value: step.urgent }),
      ...order,
      note: edit(t.remarks, { key: 'comments', value: step.comments, multiline: true }),
      customs,
    };
  }

  protected sendValues(values: Values) {
    return this.send(StepPlanApi.editProcessTask({ processTaskId: this.processTaskId, ...values }));
  }
}
