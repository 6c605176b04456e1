/*
 * Loads what several tasks have in common, builds a form from it and sends the entered values back
 * for all of these tasks in one request. The task numbers are taken from the page's arguments once
 * and serve both the loading and the submit. The form is there only after onInit has loaded the
 * record; if nothing comes, it stays undefined. Quantity, mould and machine can be changed, while
 * the product and its parts are only shown.
 */
import type { ImmBulkEditEntity } from '@/entity/task/ImmBulkEditEntity';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { edit, groups, select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** Changes the quantity, the mould and the machine of several tasks at once. What each part of their product needs is there to read. */
export class ImmBulkEditController extends FormController<{ taskNo: string }> {
  readonly title = S.loaded.bulk_edit;
  private readonly taskNos = this.getArgOrParams('taskNo') ?? '';
  /**
   * Takes its type from rowsOf, so a row added there is known here as well.
   */
  form?: ReturnType<ImmBulkEditController['rowsOf']>;

  readonly actions: Action[] = [
    {
      text: S.loaded.renovate_submit,
      done: S.loaded.submit_success,
      closes: true,
      // The task numbers stand after the form's values, so that no row could replace them.
      run: () => this.submit((values) => this.send(TaskFormApi.batchEditTaskDetails({ ...values, taskNos: this.taskNos }))),
    },
  ];

  override async onInit() {
    const tasks = await this.load(TaskFormApi.getBatchTaskDetails(this.taskNos));
    if (!tasks) return;
    this.form = this.rowsOf(tasks);
    this.update();
  }

  private rowsOf(tasks: ImmBulkEditEntity) {
    const t = S.loaded;
    // Gives no key, as such a row has nothing to hand in.
    const read = (title: string, value: string | null) => edit(title, { value, readOnly: true });
    const quantity = edit(t.material_info_num, {
      key: 'shotNum',
      value: tasks.workNum,
      required: true,
      missing: t.please_input_count_hint,
      input: 'numeric',
      formatter: integer(),
    });
    // Tasks that work without a mould may go on without one.
    const mould = select(t.mold_name, choose.archivedMould(), {
      key: 'moldId',
      value: storedChoice(tasks.mouldName, tasks.mouldId),
      required: Boolean(tasks.mouldId),
    });
    const chooseMachine = choose.machine({ isOnlyChooseMonitor: true, isShowUnderRepair: false });
    // Required by the same rule as the mould: tasks that have a machine must keep one, tasks
    // without one may stay so.
    const machine = select(t.task_device_label, chooseMachine, {
      key: 'machineId',
      value: storedChoice(tasks.machineName, tasks.machineId),
      required: Boolean(tasks.machineId),
    });

    // Without sub-products the list is empty and no group is built.
    const parts = (tasks.subProducts ?? []).map((part) => ({
      name: read(t.subassembly, part.subProductName),
      each: read(t.bom_num, part.bomNum),
      quantity: read(t.task_qty, part.tasksNo),
      output: read(t.one_mold_output_label, part.output),
    }));
    return {
      product: read(t.product_name, tasks.productName),
      quantity,
      mould,
      machine,
      parts: groups('', parts, { bar: t.current_position_of_total_child_product }),
    };
  }
}
