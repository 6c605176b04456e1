/*
 * Turns part of a plan into a task for one machine. The plan is read first, since its product
 * decides the mould, the material and the custom fields; rowsOf() then wires the rows so that a
 * change in one updates the others: quantity affects the material, mould and machine affect the
 * times and the custom fields. Both buttons lead to allot(), which checks, asks, collects and
 * sends in that order, and differ only in needCut.
 */
import type { ImmAllotPlanDetailEntity } from '@/entity/plan/ImmAllotPlanDetailEntity';
import { PlanApi } from '@/network/api/PlanApi';
import type { Action } from '@/page_kit/action/Action';
import { filled } from '@/page_kit/form/collect';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { agreesToAdd, mayCut } from '@/page_kit/task/agreesToAdd';
import { customerRow } from '@/page_kit/task/customerRow';
import { materialRows } from '@/page_kit/task/materialRows';
import { mouldAndMachine } from '@/page_kit/task/mouldAndMachine';
import { assignedPiecesRow, piecesOf } from '@/page_kit/task/piecesRow';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { AllotTaskArgs } from '@/router/PlanRoute';
import { choiceOf, edit, gap, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { integer, maxInter } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** Gives some of a moulding plant's plan to a machine: it becomes a task. */
export class AllotTaskController extends FormController<AllotTaskArgs> {
  readonly title = S.loaded.scheduling;
  private readonly planId = this.getArgOrParams('planId') ?? null;
  /**
   * A missing or empty amount counts as "0", so nothing can be handed out by default.
   */
  private readonly open = this.getArgOrParams('distributableQuantity') || '0';
  form?: ReturnType<AllotTaskController['rowsOf']>;

  readonly actions: Action[] = [
    { text: S.loaded.submit_and_cut_order_task_label, color: 'lineGrey', closes: true, run: () => this.allot(true) },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.allot(false) },
  ];

  override onInit() {
    void this.read();
  }
  private async read() {
    const plan = await this.load(PlanApi.getPlanDetails(this.planId));
    if (plan) this.form = this.rowsOf(plan);
    this.update();
  }

  private rowsOf({ productId, customerName, urgent, productColor, productColorId, customVo }: ImmAllotPlanDetailEntity) {
    const t = S.loaded;
    // Only whole pieces are given: "12.5" open gives 12, and a text that is no number gives 0. The
    // unit label still shows the amount as it came.
    const whole = Math.floor(Number(this.open)) || 0;
    const customs = new CustomFields(this, 'planCustomColumn');
    const quantity = assignedPiecesRow({
      key: 'taskQty',
      value: String(whole),
      formatter: maxInter(whole),
      unit: t.wait_assign_count_label(this.open),
      // The rows refer to each other in a circle. This works because "material" is looked up only
      // when the quantity changes, after it has been declared; calling it while the row is being
      // made would throw.
      onChange: () => material.weigh(),
    });
    const made = mouldAndMachine(this, {
      productId: () => productId,
      keys: { insert: 'mouren' },
      onMould() {
        times.readEnd();
        quote();
      },
      // The new machine's id goes to the start time, and the custom fields are asked for again
      // since they depend on the machine too.
      onMachine({ id }) {
        times.readStart(id);
        quote();
      },
      onOutput: () => times.readEnd(),
    });
    const { machine, mould, output, position, insert, models } = made.rows;
    const times = taskTimes(this, {
      start: { key: 'taskStartDate' },
      end: { key: 'taskEndDate' },
      // Without both a quantity and an output there is nothing to reckon an end from, so it gives
      // undefined. Mould and machine may still be missing.
      reckonedFrom: () =>
        quantity.value && output.value
          ? {
              partId: productId,
              qty: quantity.value,
              moldId: mould.value?.id,
              output: output.value,
              machineId: machine.value?.id,
            }
          : undefined,
      alwaysReckons: true,
      followsStart: true,
    });
    const material = materialRows(this, {
      productId: () => productId,
      pieces: () => piecesOf(quantity),
      keys: { color: 'colorId' },
      // A weight of 1.234 is written as "1.23"; zero or no weight leaves the row empty.
      write: (kilograms) => (kilograms ? kilograms.toFixed(2) : null),
    });
    const { color, materialQuantity } = material.rows;
    // Reads mould and machine at the moment of the call, so it must run after a change has been
    // stored in the rows.
    const quote = () => void customs.quote({ productId, mouldId: mould.value?.id, machineId: machine.value?.id });

    // These four rows get a message that names the row, such as its title followed by "can not be
    // empty".
    for (const row of [quantity, machine, mould, output]) row.missing = phrase(row.title, t.can_not_empty);
    Object.assign(output, { input: 'numeric', formatter: integer() });
    models.key = 'applicableModel';
    void material.read();
    color.value = choiceOf(productColor, productColorId);
    void customs.load(customVo);
    // Without a product there is nothing to look up a mould or the custom fields by.
    if (productId) {
      quote(); // it may have no mould
      made.readFirstMould();
    }
    return {
      quantity,
      machine,
      mould,
      output,
      gap: gap(),
      start: times.start,
      end: times.end,
      urgent: switcher(t.is_purge_label, { key: 'urgent', value: urgent }),
      customer: customerRow(this, () => ({ productId }), { value: customerName }),
      color,
      materialQuantity,
      position,
      models,
      insert,
      note: edit(t.task_note_label, { key: 'planComments', multiline: true }),
      customs,
    };
  }

  private async allot(needCut: boolean) {
    // Incomplete forms stop here, before the user is asked anything.
    if (!(await this.isComplete())) return undefined;
    if (needCut && !(await mayCut(this, [this.form!], S.loaded.qrcode_can_not_identify_hint))) return undefined;
    // Values are collected only after the user has agreed; a refusal or a failed collection ends
    // the attempt without sending.
    const values = (await agreesToAdd(this, [this.form!], S.loaded.do_continue_order)) && (await this.collect());
    if (!values) return undefined;
    // Later entries win: a form value replaces a custom one of the same key, and needCut and
    // planId can't be overwritten by either.
    const response = await this.send(
      PlanApi.planAllocation({ ...this.customValues, ...filled(values), needCut: needCut ? '1' : '0', planId: this.planId }),
    );
    // The task was made, but could not begin: the user has been told.
    if (needCut && response.code === '9') this.route.close(true);
    return response;
  }

  /** The plant's own fields are sent twice: together, and each but the pictures under its key. */
  private get customValues() {
    // Type "4" is left out here and goes only with the collected values.
    const texts = this.form!.customs.records.filter(({ type }) => type !== '4');
    return filled(Object.fromEntries(texts.map(({ key, value }) => [key ?? '', value])));
  }
}
