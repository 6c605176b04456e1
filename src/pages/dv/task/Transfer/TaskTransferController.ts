/*
 * Runs the form that hands the remaining quantity of a task to another machine. The account's
 * system type picks an entry of plantTypes, which reads the task and makes the rows that differ
 * between plants; rowsOf sets them among the rows that all plants share. On saving, the user is
 * first asked about a machine or mould under repair or in maintenance, and then the values go out
 * through the same entry.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { detail, edit, header, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { plantTypes, type TransferParts } from './plantTypes';
import { agreesToTransfer, asTarget, leftOf } from './transferRows';

/** Hands what is left of a task to another machine. */
export class TaskTransferController extends FormController<{ taskNo: string }> {
  readonly title = S.loaded.change_task_label;
  private readonly taskNo = this.getArgOrParams('taskNo') ?? '';
  private readonly plantType = plantTypes[AccountUtils.getSystemType()];
  private opened?: TransferParts;
  form?: ReturnType<TaskTransferController['rowsOf']>;

  override async onInit() {
    const parts = await this.plantType.open(this, this.taskNo, (request) => this.load(request));
    if (!parts) return;
    // Kept for handOn, which needs the machine and mould rows themselves and not only the values
    // collected from them.
    this.opened = parts;
    this.form = this.rowsOf(parts);
    parts.times.readEnd();
    this.update();
  }

  /**
   * The rows of means, more and facts need keys of their own: where two rows share a key, only the
   * later one remains.
   */
  private rowsOf({ task, origin, machine, means, times, notes, more, facts }: TransferParts) {
    const t = S.loaded;
    return {
      head: header(t.forward_option_label),
      origin: detail(AccountUtils.isAssembleMode() ? t.origin_line : t.original_mac, origin),
      machine: asTarget(machine),
      quantity: detail(t.transfer_order_quantity, leftOf(task)),
      ...means,
      urgent: switcher(t.is_purge_label, { value: task.urgent, send: (urgent) => ({ urgent }) }),
      start: times.start,
      end: times.end,
      note: edit(t.task_note_label, {
        key: 'taskComments',
        multiline: true,
        value: [...notes, t.from_task_list, this.taskNo, t.change_task_label].join(' '),
      }),
      ...more,
      about: header(t.original_task_info_label),
      planNo: detail(t.plan_no, task.planNo),
      orderNo: detail(t.order_number, task.orderNo),
      planned: detail(t.task_qty, String(task.planned ?? '')),
      finished: detail(t.finish_number, String(task.finished ?? '')),
      productNo: detail(t.product_no, task.productNo),
      productName: detail(t.product_name, task.productName),
      ...facts,
    };
  }

  readonly actions: Action[] = [{ text: S.loaded.save_label, closes: true, run: () => this.handOn() }];

  private async handOn() {
    const { machine, mould } = this.opened!;
    // An incomplete form ends here before the question about repairs is put, so that question
    // concerns a machine that has been chosen. A no to either sends nothing.
    if (!(await this.isComplete()) || !(await agreesToTransfer(machine.value, mould?.value))) return undefined;
    const values = await this.collect();
    return values && this.send(this.plantType.handOn({ ...values, taskNo: this.taskNo }));
  }
}
