import { toMinute } from '@/core_kit/dates';
import { type BomChild, PlanOrderApi, type ProductDetail } from '@/network/api/PlanOrderApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goOffIMMAllotTaskPage, goOffPlanAllotListIMMPage } from '@/router/PlanOrderRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { type Choice, choiceOf, edit, gap, groups, select, suggest, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

const number = { input: 'decimal', formatter: decimal() } as const;

/** What each part of a product has for itself. */
const partRows = ({ productId, productName, qty }: BomChild, onChange: () => void) => ({
  product: select(S.loaded.product_name, null, { key: 'productId', value: choiceOf(productName, productId) }),
  share: edit(S.loaded.bom_num, { value: qty, readOnly: true }),
  quantity: edit(S.loaded.material_info_num, { key: 'taskQty', required: true, ...number, onChange }),
});

/** Plans a product, or each of its parts. */
export class ImmPlanAddController extends FormController {
  readonly title = S.loaded.add_plan;
  private headWeight = 0;
  private readonly children = groups('', [] as ReturnType<typeof partRows>[], {
    bar: S.loaded.current_position_of_total_child_product,
    onChange: () => this.readDetails(),
    write: (parts) => ({ isBom: parts.length ? '1' : '0', childData: parts.length ? JSON.stringify(parts) : null }),
  });

  readonly form = {
    no: edit(S.loaded.plan_no, {
      key: 'planSingleNumber',
      required: true,
      button: { text: S.loaded.auto_get, onTap: () => this.readNumber('0') },
    }),
    product: select(S.loaded.product_name, choose.product(), {
      key: 'productId',
      nameKey: 'productName',
      required: true,
      onChange: (product) => this.readProduct(product),
    }),
    quantity: edit(S.loaded.material_info_num, {
      key: 'plannedQuantity',
      required: true,
      ...number,
      onChange: () => this.spread(),
    }),
    parts: this.children,
    gap: gap(),
    start: select(S.loaded.plan_start_time, choose.time(), {
      key: 'planStartDate',
      value: choiceOf(toMinute(new Date())),
      onChange: () => this.readFinish(),
    }),
    finish: select(
      S.loaded.plan_finish_time,
      choose.time(() => ({ min: new Date(this.startTime) })),
      {
        key: 'planCompletionDate',
        value: choiceOf(toMinute(new Date())),
      },
    ),
    urgent: switcher(S.loaded.is_purge_label, { key: 'urgent' }),
    order: edit(S.loaded.order_number, { key: 'orderNumber' }),
    customer: edit(S.loaded.customer, {
      key: 'customerName',
      button: { text: S.loaded.select, onTap: () => this.chooseCustomer() },
    }),
    color: select(S.loaded.product_color, null, { key: 'productColor', nameKey: 'productColorName' }),
    spec: edit(S.loaded.type_spec, { key: 'specificationModel' }),
    materialNo: edit(S.loaded.material_no, { key: 'materialNumber' }),
    materialName: edit(S.loaded.material_name, { key: 'materialName' }),
    tonerNo: edit(S.loaded.toner_no, { key: 'numberOfColorPowder' }),
    tonerName: edit(S.loaded.toner_name, { key: 'nameOfColorPowder' }),
    weight: edit(S.loaded.product_weight, { key: 'productWeight', unit: 'g', ...number, onChange: () => this.weigh() }),
    material: edit(S.loaded.material_receive_weight_label, {
      key: 'materialQuantity',
      unit: 'kg',
      input: 'decimal',
      formatter: decimal(30, 20),
    }),
    note: edit(S.loaded.plan_note_label, { key: 'remarks', multiline: true }),
    customs: new CustomFields(this, 'planCustomColumn'),
  };

  override onInit() {
    void this.form.customs.load();
    this.readNumber('1');
  }

  readonly actions: Action[] = [
    { text: S.loaded.plan_add_allot, color: 'lineGrey', run: () => this.addAndAllot() },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.add() },
  ];
  private add() {
    return this.submit((values) => this.send(PlanOrderApi.addPlan(values)));
  }
  private async addAndAllot() {
    const plan = await this.add();
    const { no, quantity, urgent } = this.form;
    if (plan?.code === '1') {
      const planId = plan.data;
      if (this.children.value.length) void goOffPlanAllotListIMMPage({ planId, isHasBOM: true, urgent: urgent.value });
      else void goOffIMMAllotTaskPage({ planId, planNo: no.value, distributableQuantity: quantity.value });
    }
    return plan;
  }

  private get startTime(): string {
    return this.form.start.value?.name ?? '';
  }

  private readNumber(isDefault: '0' | '1'): void {
    void this.lookUps.ask('number', this.send(PlanOrderApi.getAutomaticPlanNumber(isDefault)), ([first]) => {
      if (isDefault === '0') this.form.no.touched = false; // he has asked for another one
      if (first) suggest(this.form.no, first.PlanNumber);
      this.update();
    });
  }

  private readProduct(product: Choice | null): void {
    const id = product?.id ?? null;
    void this.form.customs.quote({ productId: id });
    void this.lookUps.ask('customer', this.send(PlanOrderApi.getCustomers(id), { showErrorMsg: false }), ([first]) => {
      if (first) suggest(this.form.customer, first.customerName);
    });
    void this.lookUps.ask('parts', this.send(PlanOrderApi.getBomChildProduct(id)), (children) => {
      Object.assign(this.children, { value: children.map((part) => partRows(part, () => this.weigh())), shown: 0 });
      this.readDetails();
      this.spread();
      this.update();
    });
  }

  /** Of the part that shows, or of the whole product. */
  private readDetails(): void {
    const { value: all, shown } = this.children;
    const { id = null } = (all[shown]?.product ?? this.form.product).value ?? {};
    void this.lookUps.ask('details', this.send(PlanOrderApi.getProductDetails(id)), (detail) => this.show(detail));
  }
  private show({ productColor, productColorId, ...detail }: ProductDetail) {
    const { form } = this;
    this.headWeight = Number(detail.headWeight) || 0;
    form.weight.value = detail.weight;
    form.spec.value = detail.spec;
    form.materialNo.value = detail.materialId;
    form.materialName.value = detail.materialName;
    form.tonerNo.value = detail.tonerId;
    form.tonerName.value = detail.tonerName;
    if (productColor) form.color.value = productColor.includes(',') ? null : choiceOf(productColor, productColorId);
    this.weigh();
    this.update();
  }

  /** Each part is needed as often as the product has it. */
  private spread(): void {
    for (const { share, quantity } of this.children.value) {
      quantity.value = String(Math.trunc(Number(this.form.quantity.value) * Number(share.value)));
    }
    this.readFinish();
    this.weigh();
  }
  private readFinish(): void {
    const { product, quantity, finish } = this.form;
    const { startTime } = this;
    finish.value = choiceOf(startTime);
    this.lookUps.drop('finish');
    if (!quantity.value || !product.value) return;
    const request = this.send(PlanOrderApi.getFinishTime({ startTime, partId: product.value.id, qty: quantity.value }));
    void this.lookUps.ask('finish', request, ({ endTime }) => {
      finish.value = choiceOf(endTime);
      this.update();
    });
  }
  /** The material that is needed, from grams to kilograms. */
  private weigh(): void {
    const { weight, quantity, material } = this.form;
    const pieces = (this.children.value[this.children.shown]?.quantity ?? quantity).value;
    const kilograms = ((this.headWeight + Number(weight.value)) * Number(pieces)) / 1000;
    if (kilograms > 0) material.value = kilograms.toFixed(2);
  }

  private async chooseCustomer(): Promise<void> {
    const { data } = await this.send(PlanOrderApi.getCustomers(this.form.product.value?.id ?? null));
    const chosen = await DvDialog.showListDialog(data ?? [], { nameConvert: ({ customerName }) => customerName ?? '' });
    if (chosen) this.form.customer.value = chosen.item.customerName;
    this.update();
  }
}
