/*
 * Collects the form for a new moulding plan and sends it, then either closes or goes on to
 * allotment. Choosing a product drops the old part groups, reads the parts of the new one and
 * makes a group of rows for each; the plan's quantity is then spread over them. `planRows` gets
 * getters instead of values, so it can ask for the product and quantity of the moment.
 */
import type { ImmBOMChildProductEntity } from '@/entity/task/ImmBOMChildProductEntity';
import { PlanApi } from '@/network/api/PlanApi';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { suggestCustomer } from '@/page_kit/task/customerRow';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { readParts } from '@/page_kit/task/readParts';
import { S } from '@/resources/S';
import { goOffIMMAllotTaskPage, goOffPlanAllotListIMMPage } from '@/router/PlanRoute';
import { type Choice, gap, groups, select } from '@/ui_kit/DvForm/DvFormEntity';
import { partRows, spread } from '../planForm/planParts';
import { planQuantity } from '../planForm/planQuantity';
import { planRows } from '../planForm/planRows';

/**
 * The names this form hands to `planRows`. The detail page passes another table for the same rows,
 * such as `planEndDate` for the end, so the two cannot be shared.
 */
const keys = {
  end: 'planCompletionDate',
  order: 'orderNumber',
  color: ['productColor', 'productColorName'],
  materialNo: 'materialNumber',
  tonerNo: 'numberOfColorPowder',
  tonerName: 'nameOfColorPowder',
} as const;

/**
 * One group of rows for each part, with a quantity of its own. The caller's `onChange` only weighs
 * again, so changing one part does not spread the plan's quantity anew.
 */
const newPart = (part: ImmBOMChildProductEntity, onChange: () => void) =>
  partRows('productId', part, planQuantity({ key: 'taskQty', onChange }));

/** Plans a product, or each of its parts. */
export class ImmPlanAddController extends FormController {
  readonly title = S.loaded.add_plan;
  private readonly children = groups('', [] as ReturnType<typeof newPart>[], {
    bar: S.loaded.current_position_of_total_child_product,
    // What `made` answers depends on the part shown, so the material is read again here. `more` is
    // assigned further down, which is why it is reached through an arrow.
    onChange: () => this.more.readMaterial(),
    // Three parts give `isBom` '1' and a list of three; no parts give '0' and an empty list.
    send: (parts) => ({ isBom: parts.length ? '1' : '0', childData: parts }),
  });
  private readonly product = select<Choice>(S.loaded.product_name, choose.product(), {
    key: ['productId', 'productName'],
    required: true,
    onChange: () => this.followProduct(),
  });
  private readonly quantity = planQuantity({ key: 'plannedQuantity', onChange: () => this.spread() });
  private readonly more = planRows(this, {
    keys,
    // These two getters answer for the whole plan, those in `made` for the part that is shown.
    productId: () => this.product.value?.id,
    quantity: () => this.quantity.value,
    made: {
      // With parts A and B and `shown` at 1 this is B's product; without parts it falls back to
      // the plan's own. The quantity below has to fall back in the same way, or product and
      // quantity would belong to different things.
      productId: () => (this.shownPart?.product ?? this.product).value?.id,
      quantity: () => (this.shownPart?.quantity ?? this.quantity).value,
    },
  });

  readonly form = {
    no: planNumberRow(this, { key: 'planSingleNumber' }),
    product: this.product,
    quantity: this.quantity,
    parts: this.children,
    gap: gap(),
    ...this.more.rows,
    customs: new CustomFields(this, 'planCustomColumn'),
  };

  override onInit() {
    // Not awaited, so `onInit` does not hold the form back until the custom fields are there.
    void this.form.customs.load();
  }

  readonly actions: Action[] = [
    { text: S.loaded.plan_add_allot, color: 'lineGrey', run: () => this.addAndAllot() },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.add() },
  ];
  private add() {
    return this.submit((values) => this.send(PlanApi.addPlan(values)));
  }
  /**
   * Its action has no `closes`, since `goOn` does the leaving. With a code other than '1', or no
   * answer, nothing is opened and the form stays as it is.
   */
  private async addAndAllot() {
    const plan = await this.add();
    const { no, quantity, urgent } = this.form;
    if (plan?.code === '1') {
      // A plan with parts opens the list of allotments. One without parts goes straight to its
      // allotment page, where its whole quantity can be given out, as nothing has been allotted
      // yet.
      this.goOn(plan, (planId) =>
        this.shownPart
          ? goOffPlanAllotListIMMPage({ planId, isHasBOM: true, urgent: urgent.value })
          : goOffIMMAllotTaskPage({ planId, planNo: no.value, distributableQuantity: quantity.value }),
      );
    }
    return plan;
  }

  /**
   * Undefined while there are no parts, and used as the test for that.
   */
  private get shownPart() {
    return this.children.value[this.children.shown];
  }

  private followProduct(): void {
    const productId = this.product.value?.id;
    // The old parts go before the new ones are read, so they cannot be sent along with the new
    // product. `shown` returns to 0 because the new product may have fewer parts.
    Object.assign(this.children, { value: [], shown: 0 });
    void this.form.customs.quote({ productId });
    void suggestCustomer(this, this.form.customer, { productId });
    const showParts = (parts: ImmBOMChildProductEntity[]) => {
      this.children.value = parts.map((part) => newPart(part, () => this.more.weigh()));
      this.more.readMaterial();
      // The quantity may have been entered before the parts arrived; without this they would have
      // no share of it.
      if (this.quantity.value) this.spread();
      this.update();
    };
    void readParts(this, this.product, TaskFormApi.getBOMChildProduct(productId), showParts);
  }

  private spread(): void {
    // The bare name is the imported function, not this method. It has to run first: `made` hands
    // out the shown part's quantity, which would still be the old one when the weight is worked
    // out.
    spread(this.quantity.value, this.children.value);
    this.more.readEnd();
    this.more.weigh();
  }
}
