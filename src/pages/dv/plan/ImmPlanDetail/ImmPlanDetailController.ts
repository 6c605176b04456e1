import removeIcon from 'assets/images/orgManage/ic_delete_28.png';
import editIcon from 'assets/images/orgManage/ic_editor.png';
import { DvToast } from '@/core_kit/DvToast';
import { flagOrFalse } from '@/core_kit/json/entity';
import type { ImmAllotPlanDetailEntity } from '@/entity/plan/ImmAllotPlanDetailEntity';
import { PlanOrderApi } from '@/network/api/PlanOrderApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { planNumberRow } from '@/pages/dv/task/taskForm/planNumberRow';
import { S } from '@/resources/S';
import { goDeleteBomPlanOrderPage, type ImmPlanDetailArgs, planDeleted } from '@/router/PlanOrderRoute';
import { type Choice, choiceOf, edit, gap, select } from '@/ui_kit/DvForm/DvFormEntity';
import { planQuantity } from '../planForm/planQuantity';
import { planRows } from '../planForm/planRows';
import { unlessDeleted } from '../unlessDeleted';

const keys = {
  end: 'planEndDate',
  order: 'orderNo',
  color: 'productColorId',
  colorName: '',
  materialNo: 'materialNo',
  tonerNo: 'colorPowderNo',
  tonerName: 'colorPowderName',
};

/** A plan of a moulding plant. "Edit" turns what the page shows into a form. */
export class ImmPlanDetailController extends FormController<ImmPlanDetailArgs> {
  readonly title = S.loaded.plan_detail;
  override readonly rights = new Rights(this, 'planOrder');
  override readOnly = true;
  private readonly planId = this.getArgOrParams('planId') ?? null;
  private readonly hasParts = this.getArgOrParams('isHasBOM', flagOrFalse);
  private readonly mayChangeProduct = this.getArgOrParams('isChangeProduct', flagOrFalse);
  private readonly onlyShows = this.getArgOrParams('isNoEditItem', flagOrFalse);
  private plan?: ImmAllotPlanDetailEntity;
  private more?: ReturnType<typeof planRows>;
  form?: ReturnType<ImmPlanDetailController['rowsOf']>;

  override onInit() {
    void this.read();
  }
  override reload() {
    void this.read();
  }
  private async read() {
    const plan = await this.load(PlanOrderApi.getPlanDetails(this.planId));
    if (!plan) return;
    this.plan = plan;
    this.form = this.rowsOf(plan);
    this.form.customs.show(plan.customVo);
  }

  private rowsOf(plan: ImmAllotPlanDetailEntity) {
    const t = S.loaded;
    const more = planRows(this, { keys, productId: () => product.value?.id, quantity: () => quantity.value });
    const { note, ...rest } = more.rows;
    const product = select<Choice>(t.product_name, choose.product(), {
      key: 'productId',
      required: true,
      readOnly: !this.mayChangeProduct,
      onChange: () => this.followProduct(),
    });
    const quantity = planQuantity({
      key: 'planQty',
      onChange() {
        more.readEnd();
        more.weigh();
      },
    });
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
    rows.start.value = rows.end.value = null;
    fill(rows, { ...plan, materialQuantity: plan.plannedSingleAccessVolume });
    product.value = choiceOf(plan.productName, plan.productId);
    rows.color.value = choiceOf(plan.productColor, plan.productColorId);
    this.more = more;
    return rows;
  }

  override get menu(): Action[] {
    if (!this.form || !this.readOnly || this.onlyShows) return [];
    const { edit: edit_label, delete: delete_label, ...t } = S.loaded;
    return [
      {
        text: edit_label,
        icon: editIcon,
        right: 'edit',
        refusal: () => (this.hasParts ?? false) && t.plan_has_bom_not_edit,
        run: () => this.beginToEdit(),
      },
      { text: delete_label, icon: removeIcon, right: 'delete', ...(this.hasParts ? this.deleteParts : this.deleteWhole) },
    ];
  }
  get actions(): Action[] {
    return this.readOnly
      ? []
      : [{ text: S.loaded.save_label, closes: true, done: S.loaded.save_success, run: () => this.save() }];
  }

  private beginToEdit() {
    const { form, plan, more } = this;
    this.readOnly = false;
    more!.readHeadWeight();
    form!.customs = new CustomFields(this, 'planCustomColumn');
    void form!.customs.load(plan!.customVo);
    void form!.customs.quote({ productId: plan!.productId });
    this.update();
  }
  private followProduct() {
    this.more!.readMaterial();
    this.more!.readEnd();
    void this.form!.customs.quote({ productId: this.form!.product.value?.id });
  }
  private save() {
    // What is sent empty is taken for a value; only an order's number may be taken away.
    return this.submit((values) =>
      this.send(PlanOrderApi.editPlan({ ...filled(values), orderNo: values.orderNo ?? '', planId: this.planId })),
    );
  }

  private readonly deleteWhole: Partial<Action> = {
    run: async () => {
      const { code } = await this.send(PlanOrderApi.deletePlan(this.planId));
      if (code !== '1') return;
      DvToast.showSuccess(S.loaded.delete_success);
      this.route.close(planDeleted);
    },
  };
  private readonly deleteParts: Partial<Action> = {
    refusal: () =>
      this.plan?.allHasProduction !== '1' && S.loaded.all_subplanned_orders_are_in_production_or_produced_cannot_be_deleted,
    open: () => unlessDeleted(this, goDeleteBomPlanOrderPage(this.planId)),
  };
}
