import { DvToast } from '@/core_kit/DvToast';
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import { StepTaskApi } from '@/network/api/StepTaskApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { suggestCustomer } from '@/page_kit/task/customerRow';
import { S } from '@/resources/S';
import { goOffPlanAllotListAssemblyPage } from '@/router/PlanOrderRoute';
import { choiceOf, select, type SelectRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { stepPlanRows } from '../StepPlanForm/stepPlanRows';

/** Plans a product of an assembly plant. Its work can be given to production lines right after that. */
export class StepPlanAddController extends FormController {
  readonly title = S.loaded.plan_add;
  private readonly product: SelectRow<ProductEntity> = select<ProductEntity>(S.loaded.product_name, choose.product(), {
    key: 'partId',
    required: true,
    onChange: () => this.followProduct(),
  });
  private readonly plan = stepPlanRows(this, { productId: () => this.product.value?.id });
  readonly form = { ...this.plan.head, product: this.product, ...this.plan.rest };

  readonly actions: Action[] = [
    { text: S.loaded.plan_add_allot, color: 'lineBlue', run: () => this.addAndAllot() },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.add() },
  ];

  private add(needsRoute = false) {
    return this.submit(async (values) => {
      if (needsRoute && !values.processRouteId) return void DvToast.showNormal(S.loaded.please_fill_route_label);
      return this.send(StepPlanApi.addProducePlan(filled(values)));
    });
  }
  private async addAndAllot() {
    const plan = await this.add(true);
    if (plan?.code === '1') this.goOn(plan, (made) => goOffPlanAllotListAssemblyPage(made?.planId ?? null));
    return plan;
  }

  private followProduct() {
    const { color, customer, route } = this.form;
    const productId = this.product.value?.id;
    this.plan.readMaterial(({ productColor }) => {
      if (!productColor?.includes(',')) suggest(color, choiceOf(productColor, null));
    });
    void suggestCustomer(this, customer, { partId: productId });
    void this.lookUps.ask(route, this.send(StepTaskApi.getTddocRouteList(productId)), ([only, ...others]) => {
      if (only?.id && !others.length) this.plan.takeRoute(only);
      this.update();
    });
  }
}
