/*
 * Shows one moulding plan, turns it into a form for editing, and saves or deletes it. `onInit`
 * loads the plan and builds the rows, and only then allows changes; `beginToEdit` goes on with
 * those same rows and so relies on `plan`, `form` and `more` being set. Changes of product or
 * quantity are passed on to `planRows`. How deletion works is settled at construction: a plan
 * without parts is deleted from here, while one with parts leads to a page of its own.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import type { ImmAllotPlanDetailEntity } from '@/entity/plan/ImmAllotPlanDetailEntity';
import type { Values } from '@/network/Api';
import { PlanApi } from '@/network/api/PlanApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { fill } from '@/page_kit/form/fill';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { S } from '@/resources/S';
import { goDeleteBomPlanOrderPage, type ImmPlanDetailArgs, planDeleted } from '@/router/PlanRoute';
import { type Choice, clear, edit, gap, select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { ChangeablePlanController } from '../planForm/ChangeablePlanController';
import { planQuantity } from '../planForm/planQuantity';
import { planRows } from '../planForm/planRows';
import { unlessDeleted } from '../unlessDeleted';

/**
 * The same rows as on the add page, but this record and its request use other names for most of
 * them.
 */
const keys = {
  end: 'planEndDate',
  order: 'orderNo',
  color: 'productColorId',
  materialNo: 'materialNo',
  tonerNo: 'colorPowderNo',
  tonerName: 'colorPowderName',
};

/** A plan of a moulding plant. "Edit" turns what the page shows into a form. */
export class ImmPlanDetailController extends ChangeablePlanController<ImmPlanDetailArgs> {
  private readonly planId = this.getArgOrParams('planId') ?? null;
  /**
   * A missing argument counts as a plan without parts.
   */
  private readonly hasParts = this.getArgOrParams('isHasBOM', flagOrFalse) ?? false;
  /**
   * Without a default on purpose of the check below: undefined makes the product read-only, just
   * as false does.
   */
  private readonly mayChangeProduct = this.getArgOrParams('isChangeProduct', flagOrFalse);
  /**
   * Only a true flag takes the menu away; a missing one leaves it in place.
   */
  protected override readonly hasMenu = !this.getArgOrParams('isNoEditItem', flagOrFalse);
  /**
   * Either the text that refuses editing, for a plan with parts, or `false`, which refuses
   * nothing.
   */
  protected override readonly editRefusal = this.hasParts && S.loaded.plan_has_bom_not_edit;
  protected override readonly closesOnceSaved = true;
  protected override readonly savedText = S.loaded.save_success;
  private plan?: ImmAllotPlanDetailEntity;
  private more?: ReturnType<typeof planRows>;
  form?: ReturnType<ImmPlanDetailController['rowsOf']>;

  override async onInit() {
    const plan = await this.load(PlanApi.getPlanDetails(this.planId));
    // Leaves `form` unset and `mayChange` untouched, so there is nothing to edit after a failed
    // load.
    if (!plan) return false;
    this.plan = plan;
    this.form = this.rowsOf(plan);
    // Set after the form, because `beginToEdit` uses `form`, `plan` and `more` without checking
    // them.
    this.mayChange = true;
    this.form.customs.show(plan.customVo);
    return true;
  }

  private rowsOf(plan: ImmAllotPlanDetailEntity) {
    const t = S.loaded;
    // The functions passed here name `product`, `quantity` and `rows`, which are declared further
    // down. They may be called only once those lines have run; a call during `planRows` itself
    // would throw.
    const more = planRows(this, {
      keys,
      productId: () => product.value?.id,
      quantity: () => quantity.value,
      onDetail({ remarks }) {
        // The remark of the product's details is taken over only after the user has touched the
        // product. Otherwise it would replace the one stored with the plan.
        if (product.touched) rows.productNote.value = remarks;
      },
    });
    // `note` is taken out of the rest so that it can stand below the product's note.
    const { note, ...rest } = more.rows;
    const product = select<Choice>(t.product_name, choose.product(), {
      key: 'productId',
      required: true,
      readOnly: !this.mayChangeProduct,
      onChange: () => this.followProduct(),
    });
    const quantity = planQuantity({
      key: 'planQty',
      // The end and the weight follow the quantity. The material goes with the product, so it is
      // read again in `followProduct` and not here.
      onChange() {
        more.readEnd();
        more.weigh();
      },
    });
    // The product number shows only while the page is read-only and is absent from the form.
    const rows = {
      no: planNumberRow(this, { key: 'planNo', value: plan.planNo }),
      productNo: edit(t.product_no, { key: 'productNo', absent: () => !this.readOnly }),
      product,
      quantity,
      gap: gap(),
      ...rest,
      productNote: edit(t.product_note_label, { key: 'productRemark', readOnly: true }),
      note,
      customs: new CustomFields(this, 'planCustomColumn'),
    };
    rows.spec.title = t.spec_model;
    // Emptied before `fill`, so that what these rows show afterwards comes from the plan and not
    // from a preset of `planRows`.
    rows.start.value = rows.end.value = null;
    // The record keeps this amount under another name, so it is passed a second time under the
    // name of the row.
    fill(rows, { ...plan, materialQuantity: plan.plannedSingleAccessVolume });
    rows.urgent.value = plan.urgent;
    // A choice holds a name and an id together, so it is put together from two fields of the plan;
    // the colour below is treated alike.
    product.value = storedChoice(plan.productName, plan.productId);
    rows.color.value = storedChoice(plan.productColor, plan.productColorId);
    this.more = more;
    return rows;
  }

  protected override beginToEdit() {
    const { form, plan, more } = this;
    void more!.keepMaterial();
    // The fields so far only showed the stored values. New ones are loaded for editing, start from
    // those same values, and are then quoted for the plan's product.
    form!.customs = new CustomFields(this, 'planCustomColumn');
    void form!.customs.load(plan!.customVo);
    void form!.customs.quote({ productId: plan!.productId });
    // Comes last, so that the form already holds its new custom fields when editing begins.
    super.beginToEdit();
  }
  private followProduct() {
    // The old product's remark must not stand beside the new product. The new one comes in through
    // `onDetail`, as the product has been touched by then.
    clear(this.form!.productNote);
    this.more!.readMaterial();
    this.more!.readEnd();
    void this.form!.customs.quote({ productId: this.form!.product.value?.id });
  }
  protected sendValues(values: Values) {
    const { orderNo } = values; // an order's number can be taken away
    // `planId` stands after the spread, so no value from the form can replace it.
    return this.send(PlanApi.editPlan({ ...values, orderNo: orderNo ?? '', planId: this.planId }));
  }

  private readonly deleteWhole: Partial<Action> = {
    question: S.loaded.plan_delete_msg,
    done: S.loaded.delete_success,
    closes: planDeleted,
    run: () => this.send(PlanApi.deletePlan(this.planId)),
  };
  private readonly deleteParts: Partial<Action> = {
    refusal: () =>
      this.plan?.allHasProduction !== '1' && S.loaded.all_subplanned_orders_are_in_production_or_produced_cannot_be_deleted,
    open: () => unlessDeleted(this, goDeleteBomPlanOrderPage(this.planId)),
  };
  /**
   * Has to stay below both fields: initialisers run from top to bottom, and further up it would
   * pick up undefined.
   */
  protected readonly deletion = this.hasParts ? this.deleteParts : this.deleteWhole;
}
