import { flagOrFalse } from '@/core_kit/json/entity';
import type { StepPlanEntity } from '@/entity/plan/StepPlanEntities';
import type { Values } from '@/network/Api';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import { PlanOrderApi } from '@/network/api/PlanOrderApi';
import { S } from '@/resources/S';
import type { AssemblyPlanDetailArgs } from '@/router/PlanOrderRoute';
import { edit } from '@/ui_kit/DvForm/DvFormEntity';
import { stepPlanRows } from '../StepPlanForm/stepPlanRows';
import { ChangeablePlanController } from '../planForm/ChangeablePlanController';

/** A plan of an assembly plant. */
export class StepPlanDetailController extends ChangeablePlanController<Required<AssemblyPlanDetailArgs>> {
  private readonly planId = this.getArgOrParams('planId') ?? null;
  private readonly isAllotted = this.getArgOrParams('allocated', flagOrFalse) ?? false;
  /** The page was opened so that the plan gets its route. */
  protected override readonly closesOnceSaved = this.getArgOrParams('noRoute', flagOrFalse) ?? false;
  protected override readonly hasMenu = !this.closesOnceSaved && (this.getArgOrParams('isCanEdit', flagOrFalse) ?? false);
  form?: ReturnType<StepPlanDetailController['rowsOf']>;

  protected readonly deletion = {
    question: S.loaded.plan_delete_msg,
    run: () => this.send(PlanOrderApi.deletePlan(this.planId)),
  };

  override async onInit() {
    const plan = await this.load(StepPlanApi.getPlanById(this.planId));
    if (!plan) return;
    this.form = this.rowsOf(plan);
    this.mayChange = plan.allowEdit;
    this.readOnly = !this.closesOnceSaved;
    this.update();
  }
  private rowsOf(plan: StepPlanEntity) {
    const { head, rest } = stepPlanRows(this, { productId: () => plan.partId, plan, isAllotted: this.isAllotted });
    const product = edit(S.loaded.product_name, { key: 'productName', value: plan.productName, readOnly: true });
    return { ...head, product, ...rest };
  }

  protected sendValues(values: Values) {
    return this.send(StepPlanApi.editProducePlan({ planId: this.planId, ...values }));
  }
}
