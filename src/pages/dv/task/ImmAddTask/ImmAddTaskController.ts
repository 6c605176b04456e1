/*
 * Runs the form that gives a product to a machine, as a single task or, if the product has child
 * products, as one task for each. The parts live in taskParts and are shown through two groups of
 * rows, upper and lower, which have to hold the same parts in the same order. Choosing a product
 * or a mould sets off questions that fill in the other, the customer, the times and the custom
 * fields. On submission the values of the parts are joined to those of the form.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import type { ImmBOMChildProductEntity } from '@/entity/task/ImmBOMChildProductEntity';
import type { Values } from '@/network/Api';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { collect } from '@/page_kit/form/collect';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { agreesToAdd, mayCut } from '@/page_kit/task/agreesToAdd';
import { customerRow, suggestCustomer } from '@/page_kit/task/customerRow';
import { neededOf, piecesOf, piecesRow } from '@/page_kit/task/piecesRow';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { readParts } from '@/page_kit/task/readParts';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import { edit, gap, groups, select, switcher, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { taskPart, type TaskPart } from './taskPart';

/** Places between the values stay, those before the first one do not. */
const joined = (values: (string | number | null | undefined)[]) =>
  values
    .map((value) => value ?? '')
    .join()
    .replace(/^,+/, '');

/** Gives a product to a machine of a moulding plant; or each of the product's parts to one. */
export class ImmAddTaskController extends FormController {
  readonly title = S.loaded.add_task_label;
  private readonly times = taskTimes(this, {
    start: { key: 'taskStartDate' },
    end: { key: 'taskEndDate' },
    reckonedFrom: () => this.reckonedFrom(),
  });
  private readonly upper = groups('', [] as Rows[], { onChange: () => this.showPart() });
  private readonly lower = groups('', [] as Rows[], { beside: this.upper });
  /**
   * Holds at least one part from onInit on, which the look-ups of the first part rely on.
   */
  private taskParts: TaskPart[] = [];
  /** That of the product which the parts belong to. */
  private productId: string | null = null;

  /**
   * The choice of products is narrowed to the mould already chosen, but not for a divided product,
   * whose parts each have a mould of their own.
   */
  readonly form = {
    no: planNumberRow(this, { key: 'planSingleNumber' }),
    product: select(
      S.loaded.product_name,
      choose.product(() => ({ mouldId: this.isDivided ? null : this.taskParts[0]!.mould.value?.id })),
      { key: 'productId', required: true, onChange: (product) => product && this.takeProduct(product) },
    ),
    quantity: piecesRow(S.loaded.material_info_num, { key: 'taskQty', onChange: () => this.spread() }),
    upper: this.upper,
    gap: gap(),
    start: this.times.start,
    end: this.times.end,
    urgent: switcher(S.loaded.is_purge_label, { key: 'urgent' }),
    order: edit(S.loaded.order_number, { key: 'orderNumber' }),
    customer: customerRow(this, () => this.made),
    lower: this.lower,
    note: edit(S.loaded.remarks, { key: 'planComments', multiline: true }),
    customs: new CustomFields(this, 'planCustomColumn'),
  };

  readonly actions: Action[] = [
    { text: S.loaded.submit_and_cut_order_task_label, color: 'lineGrey', closes: true, run: () => this.add(true) },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.add(false) },
  ];

  override onInit() {
    this.show([this.newPart()]);
    void this.form.customs.load();
  }

  /** Each part of the product gets a task of its own. */
  private get isDivided() {
    // The first part speaks for all: show is given either one part without a child or only parts
    // with one.
    return Boolean(this.taskParts[0]?.child);
  }
  private get shownPart() {
    return this.taskParts[this.upper.shown]!;
  }
  /** What the customer is asked by. */
  private get made(): { productId: string | null | undefined; mouldId: string | null | undefined } {
    // A divided product has no single mould to name, so the customer is then asked for by the
    // product alone.
    return { productId: this.form.product.value?.id, mouldId: this.isDivided ? null : this.taskParts[0]!.mould.value?.id };
  }

  private newPart(child?: ImmBOMChildProductEntity): TaskPart {
    return taskPart(this, {
      child,
      // A function, so that a part finds the product and the pieces as they are when it asks.
      whole: () => ({ product: this.form.product.value, pieces: piecesOf(this.form.quantity) }),
      onMould: () => this.followMould(),
      onMachine: ({ id }) => {
        this.times.readStart(id);
        this.quote();
      },
      onQuantity: this.times.readEnd,
    });
  }
  private show(parts: TaskPart[]) {
    // Comes first, because isDivided, read in the next line, looks at the new parts.
    this.taskParts = parts;
    const bar = this.isDivided ? S.loaded.current_position_of_total_child_product : undefined;
    // The position goes back to 0 along with the new parts. Had the third of three been shown and
    // only one were left, index 2 would find no part.
    Object.assign(this.upper, { bar, shown: 0, value: parts.map((part) => part.upper) });
    this.lower.value = parts.map((part) => part.lower);
    this.update();
  }
  /**
   * The mould is read when its part comes into view, not for all parts at once, and the custom
   * fields are quoted for that part.
   */
  private showPart(): void {
    this.shownPart.readMould();
    this.quote();
  }

  /** What was filled in for another product, or a mould that does not make this one, is dropped. */
  private takeProduct(product: ProductEntity): void {
    const [part] = this.taskParts;
    // Read before followProduct stores the new id, after which no product would seem to be the
    // first.
    const isFirst = this.productId === null;
    const hasOtherMould = Boolean(part!.mould.value) && !product.associatedMold;
    if (hasOtherMould && !this.isDivided) DvToast.showNormal(S.loaded.mold_and_product_not_relative_hint);
    // A fresh single part is shown if the chosen mould does not go with the product, if a later
    // product has no associated mould, or if the parts of a divided product are on show. A later
    // product that does go with the mould keeps the part and drops only what belonged to the
    // product before; a first product keeps what was already filled in.
    if (hasOtherMould || (!isFirst && !product.associatedMold) || this.isDivided) this.show([this.newPart()]);
    else if (!isFirst) part!.forgetProduct();
    this.followProduct(product);
  }
  private followProduct({ id }: ProductEntity) {
    this.productId = id;
    // Compared once the children are known: a quantity that went from empty to 200 in the meantime
    // is spread over the new parts, an unchanged one is not.
    const before = this.form.quantity.value;
    void suggestCustomer(this, this.form.customer, this.made);
    const showParts = (children: ImmBOMChildProductEntity[]) => {
      // Without child products the task is for the product itself, and the part already shown
      // stays.
      if (!children.length) return this.readProduct();
      this.show(children.map((child) => this.newPart(child)));
      for (const part of this.taskParts) part.readProduct();
      this.showPart();
      // A quantity that stood there before was not meant for these parts.
      if (this.form.quantity.value !== before) this.spread();
    };
    void readParts(this, this.form.product, TaskFormApi.getBOMChildProduct(id), showParts).then(() => {
      // With productId back at null, takeProduct treats the next choice as a first one.
      if (!this.form.product.value) this.productId = null; // it is to be chosen once more
    });
  }
  private readProduct() {
    const [part] = this.taskParts;
    part!.readProduct();
    part!.readMouldOfProduct();
    this.quote();
  }

  /**
   * Whoever starts with the mould is led to the product from here. With a product in place, only
   * what depends on the mould is asked anew: the customer, the end and the custom fields.
   */
  private followMould() {
    if (!this.form.product.value) this.readProductOfMould();
    void suggestCustomer(this, this.form.customer, this.made);
    this.times.readEnd();
    this.quote();
  }
  /** Whoever begins with a mould that makes only one thing need not choose it. */
  private readProductOfMould() {
    const request = TaskFormApi.getProductListOfMold(this.shownPart.mould.value!.id);
    void this.questions.ask('product', request, ([only, ...others]) => {
      // None or several products leave the choice to the user. The row is looked at again because
      // a product may have been chosen while the question was on its way.
      if (!only || others.length || this.form.product.value) return;
      // Marked as associated because it was found through this very mould.
      this.form.product.value = { ...only, associatedMold: true };
      this.followProduct(only);
      this.update();
    });
  }
  /**
   * The custom fields depend on the product, mould and machine of the part on show, so this has to
   * run again whenever one of them changes.
   */
  private quote() {
    const { getProduct, mould, machine } = this.shownPart;
    void this.form.customs.quote({ productId: getProduct()?.id, mouldId: mould.value?.id, machineId: machine.value?.id });
  }

  /** Each part is needed as often as the product has it; there are only whole ones. */
  private spread(): void {
    const pieces = piecesOf(this.form.quantity);
    for (const { child, quantity, weigh } of this.taskParts) {
      // An outcome of 12.5 from neededOf becomes '13'. Without a total, or without a quantity for
      // the child, the field is emptied.
      if (child) quantity.value = pieces === null || !child.qty ? null : String(Math.ceil(neededOf(pieces, child.qty)));
      // Runs for an undivided part as well, since its pieces are those of the whole.
      weigh();
    }
    // Waits for the end of the loop, because reckonedFrom reads the quantities of all parts
    // together.
    this.times.readEnd();
  }
  /**
   * Without a product there is nothing to reckon from. Otherwise the parts are sent as lists:
   * moulds 7, none and 9 give '7,,9', while a missing quantity counts as 0, so that 100, none and
   * 50 give '100,0,50'. The machine is that of the part on show alone.
   */
  private reckonedFrom(): Values | undefined {
    const { product, quantity } = this.form;
    if (!product.value) return undefined;
    const { taskParts: parts } = this;
    return {
      partId: joined(parts.map((part) => part.getProduct()?.id)),
      qty: joined(parts.map((part) => piecesOf(part.child ? part.quantity : quantity) ?? 0)),
      moldId: joined(parts.map(({ mould }) => mould.value?.id)),
      output: joined(parts.map(({ output }) => output.value)),
      workOrderId: '',
      machineId: this.shownPart.machine.value?.id,
    };
  }

  private async add(needCut: boolean) {
    if (!(await this.isComplete())) return undefined;
    // Each refusal ends the attempt before anything is sent. The rights or conditions for cutting
    // are looked into only when the task is to be cut at once.
    if (!(await agreesToAdd(this, this.taskParts, S.loaded.is_continue_add_task))) return undefined;
    if (needCut && !(await mayCut(this, this.taskParts))) return undefined;
    const values = await this.collect();
    // Upper and lower rows of a part become one record, in the order of taskParts, so that
    // parts[0] belongs to the first part.
    const parts = await Promise.all(this.taskParts.map(({ upper, lower }) => collect(Object.values({ ...upper, ...lower }))));
    if (!values) return undefined;
    // Later entries win, so a value of the form replaces one of the first part under the same key.
    // For a divided product, qty is then the total, 300 for a taskQty of 300, childData carries
    // every part and moldInsert is emptied; otherwise that last spread adds nothing.
    const response = await this.send(
      TaskFormApi.addTask({
        ...parts[0],
        ...values,
        customs: JSON.stringify(this.form.customs.ownRecords),
        needCut: needCut ? '1' : '0',
        isBOM: this.isDivided ? '1' : '0',
        ...(this.isDivided && { qty: values.taskQty, childData: JSON.stringify(parts), moldInsert: null }),
      }),
    );
    // The task was added, but could not begin: the user has been told.
    if (needCut && response.code === '9') this.route.close(true);
    return response;
  }
}
