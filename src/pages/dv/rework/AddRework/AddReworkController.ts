/*
 * Builds the form that registers products for repair in one of two ways, which the first radio row
 * switches. By code there is one product with a task and a reason; by quantity there is a waiting
 * task and a list of reasons with numbers. The rows test that switch in their absent conditions,
 * so the two sets exclude each other. A product code goes to a follower that asks for its tasks,
 * and a choice by hand waits for the same answer. Submitting sends the collected values in one
 * request.
 */
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { ReworkApi } from '@/network/api/ReworkApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { codeRow } from '@/page_kit/form/codeRow';
import { filled } from '@/page_kit/form/collect';
import { Following } from '@/page_kit/form/Following';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { OfferedTasks, PushType } from '@/router/ChooseRoute';
import { ReworkWay } from '@/router/ReworkRoute';
import { type Choice, edit, lines, radio, select } from '@/ui_kit/DvForm/DvFormEntity';

const reasonOf = ({ id, name }: Choice) => ({ repairReasonId: id ?? '', repairReasonName: name ?? '' });

/** Sends products back to be repaired: one by its code, or a number of them. */
export class AddReworkController extends FormController {
  readonly title = S.loaded.remake_add;

  private readonly way = radio(
    S.loaded.remake_inputMode,
    [
      { id: ReworkWay.byCode, name: S.loaded.bar_code },
      { id: ReworkWay.byQuantity, name: S.loaded.material_info_num },
    ],
    { key: 'inputMode', value: ReworkWay.byCode, required: true },
  );
  /**
   * This and the next two fields must stand above the rows: those take the functions themselves,
   * which would still be undefined if declared further down.
   */
  private readonly isByCode = () => this.way.value === ReworkWay.byCode;
  private readonly isByQuantity = () => !this.isByCode();
  private readonly chooseReason = choose.tile(S.loaded.remake_reason, () => this.send(ReworkApi.getRepairReasonList()));

  /**
   * Shares the key taskNo with anyTask below; their absent conditions are opposites, so the two
   * never stand in the form together.
   */
  private readonly task = select<Choice>(S.loaded.remake_taskNo, () => this.chooseTask(), {
    key: 'taskNo',
    required: true,
    absent: this.isByQuantity,
  });
  /** The tasks that the product can come from: a single one needs no choice. */
  private readonly tasks = new Following<Choice[]>(this, {
    rows: () => [this.task],
    ask: (code) => ReworkApi.getTaskNoList(code),
    // One task is filled in at once; with [A, B] or an empty answer nothing is set here.
    take: ([first, second]) => {
      if (first && !second) this.task.value = first;
    },
  });
  private readonly code = codeRow(this, S.loaded.product_code, {
    key: 'productCode',
    required: true,
    clearable: true,
    absent: this.isByQuantity,
    follow: this.tasks.follow,
  });

  readonly form = {
    way: this.way,
    code: this.code,
    task: this.task,
    reason: select<Choice>(S.loaded.remake_reason, this.chooseReason, {
      required: true,
      absent: this.isByQuantity,
      // One reason goes out as a list of one, in the shape of the lines below but without
      // repairNum. Without a reason there is no list.
      send: (reason) => ({ repairReason: reason && [reasonOf(reason)] }),
    }),
    anyTask: select<Choice>(S.loaded.remake_taskNo, () => this.chooseAnyTask(), {
      key: 'taskNo',
      required: true,
      absent: this.isByCode,
    }),
    products: lines(S.loaded.remake_product, {
      required: true,
      missing: S.loaded.repair_product_msg,
      unchosen: S.loaded.public_choose_hint(S.loaded.remake_reason),
      repeated: S.loaded.repair_reason_repeat,
      absent: this.isByCode,
      choose: this.chooseReason,
      send: (products) => ({
        repairReason: products.map((line) => ({ ...reasonOf(line), repairNum: line.quantity })),
      }),
    }),
    remark: edit(S.loaded.remarks, { key: 'remark', multiline: true, clearable: true }),
  };
  readonly actions: Action[] = [
    {
      text: S.loaded.renovate_submit,
      closes: true,
      run: () => this.submit((values) => this.send(ReworkApi.addRepair(filled(values)))),
    },
  ];

  private async chooseTask(): Promise<Choice | undefined> {
    const { public_input_hint, product_code, no_data } = S.loaded;
    const code = this.code.value;
    if (!code) return void DvToast.showNormal(public_input_hint(product_code));
    // The answer read next must belong to the present code, so it is awaited first.
    await untilBack(this.tasks.follow(code));
    const { answer } = this.tasks;
    // An empty list gets this message; when there is no answer at all, none is shown here.
    if (answer && !answer.length) DvToast.showNormal(no_data);
    return choose.entry(answer ?? [])();
  }
  private async chooseAnyTask() {
    const task = await choose.task({ pushType: PushType.rework, status: OfferedTasks.waiting })();
    return task && { id: task.id, name: `${task.productName ?? ''} | ${task.taskNo ?? ''}` };
  }
}
