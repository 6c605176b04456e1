/*
 * Collects the form for a new plan that is made in steps, sends it and, if asked, goes on to allot
 * those steps. `stepPlanRows` supplies the rows around the product, and choosing a product makes
 * them follow it. In a CNC plant its parts are read as well; whether there are any decides which
 * API gets the plan and how the list of steps is opened afterwards.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import { BomPlanApi, StepPlanApi } from '@/network/api/StepPlanApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { suggestCustomer } from '@/page_kit/task/customerRow';
import { readParts } from '@/page_kit/task/readParts';
import { S } from '@/resources/S';
import { goOffStepAllotListPage } from '@/router/PlanRoute';
import { select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import { stepPlanRows } from '../StepPlanForm/stepPlanRows';

/** Plans a product of a CNC or assembly plant. Its steps can be given to machines right after that. */
export class StepPlanAddController extends FormController {
  readonly title = S.loaded.plan_add;
  private readonly product: SelectRow<ProductEntity> = select<ProductEntity>(S.loaded.product_name, choose.product(), {
    key: 'partId',
    required: true,
    onChange: () => this.followProduct(),
  });
  private readonly plan = stepPlanRows(this, { productId: () => this.product.value?.id });
  /**
   * The product is set between the two groups of rows, so both fields above have to be initialised
   * first.
   */
  readonly form = { ...this.plan.head, product: this.product, ...this.plan.rest };

  readonly actions: Action[] = [
    { text: S.loaded.plan_add_allot, color: 'lineBlue', run: () => this.addAndAllot() },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.add() },
  ];

  /**
   * Only the way to allotment asks for a route, as steps cannot be given out without one. A plain
   * add passes without it, and so does a plan with parts.
   */
  private add(needsRoute = false) {
    return this.submit(async (values) => {
      const { parts } = this.plan;
      // `void` turns the result into undefined, so `addAndAllot` finds no code and stays on the
      // form after the message.
      if (needsRoute && !parts.exist && !values.processRouteId) return void DvToast.showNormal(S.loaded.please_fill_route_label);
      return this.send((parts.exist ? BomPlanApi : StepPlanApi).add(filled(values)));
    });
  }
  private async addAndAllot() {
    const plan = await this.add(true);
    // Any other code, or no answer, keeps the form open.
    if (plan?.code === '1') this.goOn(plan, (planId) => goOffStepAllotListPage(planId, this.plan.parts.exist));
    return plan;
  }

  private followProduct() {
    // These functions are taken off their object, so they must not depend on `this`.
    const { parts, route, readMaterial, readEnd } = this.plan;
    const { customer, quantity } = this.form;
    const productId = this.product.value?.id;
    void readMaterial();
    void suggestCustomer(this, customer, { productId });
    route.readOnlyRoute();
    // Parts are read only in CNC plants; in assembly the work for a new product ends here.
    if (!AccountUtils.isCncMode()) return;
    // Emptied before the reading, so that the old product's parts cannot be sent with the new one
    // and the end is reckoned without them.
    parts.set([]);
    readEnd();
    void readParts(this, this.product, BomPlanApi.getBomProductList(productId), (all) => {
      parts.set(all);
      // A quantity entered before the parts arrived still has to be shared out among them.
      if (quantity.value) parts.spread(quantity.value);
      this.update();
    });
  }
}
