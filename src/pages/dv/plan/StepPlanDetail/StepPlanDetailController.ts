/*
 * Loads one plan and lays it out as rows that the inherited edit and save actions turn into a form
 * and back. The page arguments, read once in the field initialisers, decide which API is used,
 * whether the route is locked and whether there is a menu. onInit loads the plan and builds the
 * rows before the page is updated. The inherited menu stays empty until mayChange has been set
 * there.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { flagOrFalse } from '@/core_kit/json/entity';
import type { StepPlanEntity } from '@/entity/plan/StepPlanEntities';
import type { Values } from '@/network/Api';
import { PlanApi } from '@/network/api/PlanApi';
import { BomPlanApi, StepPlanApi } from '@/network/api/StepPlanApi';
import { S } from '@/resources/S';
import type { AssemblyPlanDetailArgs, CncPlanDetailArgs } from '@/router/PlanRoute';
import { edit } from '@/ui_kit/DvForm/DvFormEntity';
import { ChangeablePlanController } from '../planForm/ChangeablePlanController';
import { stepPlanRows } from '../StepPlanForm/stepPlanRows';

/** A plan of a CNC or assembly plant. Each has words of its own for how the page is opened. */
export class StepPlanDetailController extends ChangeablePlanController<AssemblyPlanDetailArgs & CncPlanDetailArgs> {
  private readonly planId = this.getArgOrParams('planId') ?? null;
  private readonly api = this.is('isBom') || this.route.name.startsWith('/CncBom') ? BomPlanApi : StepPlanApi;
  /**
   * A missing status counts as '0'; a status such as '1', or the flag alone, locks the routes.
   */
  private readonly isAllotted = this.is('allocated') || (this.getArgOrParams('status') ?? '0') !== '0';
  /** The page was opened so that the plan gets its route. */
  protected override readonly closesOnceSaved = this.is('noRoute');
  /**
   * This reads closesOnceSaved, so it has to stay below that field.
   */
  protected override readonly hasMenu = AccountUtils.isCncMode()
    ? !this.is('isNoEdit')
    : !this.closesOnceSaved && this.is('isCanEdit');
  form?: ReturnType<StepPlanDetailController['rowsOf']>;

  protected readonly deletion = {
    question: S.loaded.plan_delete_msg,
    run: () => this.send(PlanApi.deletePlan(this.planId)),
  };

  private is(arg: 'allocated' | 'noRoute' | 'isCanEdit' | 'isBom' | 'isNoEdit') {
    return this.getArgOrParams(arg, flagOrFalse) ?? false;
  }

  override async onInit() {
    const plan = await this.load(this.api.getDetails(this.planId));
    // After a failed load mayChange is still undefined, so neither edit nor delete is offered.
    if (!plan) return false;
    this.form = this.rowsOf(plan);
    this.mayChange = plan.allowEdit;
    // A page opened to give the plan its route starts as a form at once, without "Edit".
    this.readOnly = !this.closesOnceSaved;
    this.update();
    return true;
  }
  private rowsOf(plan: StepPlanEntity) {
    // The product cannot be changed here, so productId gives the stored one for as long as these
    // rows live.
    const { head, rest } = stepPlanRows(this, { productId: () => plan.productId, plan, isAllotted: this.isAllotted });
    const product = edit(S.loaded.product_name, { key: 'productName', value: plan.productName, readOnly: true });
    return { ...head, product, ...rest };
  }

  protected sendValues(values: Values) {
    return this.send(this.api.edit({ planId: this.planId, ...values }));
  }
}
