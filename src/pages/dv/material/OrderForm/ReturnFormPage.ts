/*
 * Writes a new return of material to the store, or changes an existing one when an id is given.
 * onInit loads the record, fills in the missing quantities and passes the tasks to OrderedTasks,
 * which keeps them while the user chooses and types. Saving sends the values of the rows together
 * with the tasks as JSON.
 */
import type { GetReturnDetailByReturnIdEntity } from '@/entity/material/GetReturnDetailByReturnIdEntity';
import { ReturningTaskEntity } from '@/entity/material/OrderLineEntities';
import { MaterialReturnApi } from '@/network/api/MaterialReturnApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { formPage } from '@/page_kit/form/formPage';
import { numberRow } from '@/page_kit/form/numberRow';
import { S } from '@/resources/S';
import { PushType } from '@/router/ChooseRoute';
import { edit, select } from '@/ui_kit/DvForm/DvFormEntity';
import { returnReasons } from '../words';
import { OrderedTasks, proposeAll } from './OrderedTasks';

/** An order to bring material of some tasks back to the store, as it is written. */
class ReturnFormController extends FormController<{ id?: string | null }> {
  private readonly id = this.getArgOrParams('id') ?? null;
  readonly title = this.id ? S.loaded.modify_material_return_text : S.loaded.add_material_return_text;
  /**
   * Unlike a requisition, nothing has to be chosen before the tasks. `dropsEmpty` and `canArrange`
   * are left out: tasks without material stay in the order, and the lines always stand by their
   * tasks.
   */
  private readonly tasks = new OrderedTasks<ReturningTaskEntity>(this, {
    purpose: () => PushType.materialReturn,
    ask: MaterialReturnApi.getDetailTaskId,
    openText: S.loaded.material_return_can_num,
    quantityText: S.loaded.material_return_label,
  });
  form?: ReturnType<ReturnFormController['rowsOf']>;

  override async onInit() {
    const record = this.id ? await this.load(MaterialReturnApi.getReturnDetailByReturnId(this.id)) : undefined;
    // Null means that the load brought no record, so no form is built; undefined is a new order.
    if (record === null) return;
    this.form = this.rowsOf(record);
    if (record) {
      // Has to run before `keep`, which stores this list and shows copies of it, so that both
      // start with the same quantities. Only empty ones are filled: with 5 open, an empty quantity
      // becomes 5, while 2 stays 2, and so does the text '0'.
      proposeAll(record.tasks);
      this.tasks.keep(record.tasks);
    }
    this.update();
  }

  private rowsOf(record?: GetReturnDetailByReturnIdEntity) {
    const t = S.loaded;
    return {
      number: numberRow(this, t.material_return_code_label, {
        key: 'returnNo',
        value: record?.orderNo,
        missing: t.please_input_material_rt_no,
        request: MaterialReturnApi.generateReturnNo,
        // The new number is read from `receiveNo` of the answer, although the form sends it as
        // `returnNo`.
        numberOf: ({ receiveNo }) => receiveNo,
        buttonText: t.auto_generate_label,
      }),
      reason: select(t.material_return_reason_label, choose.entry(returnReasons()), {
        value: returnReasons().find(({ id }) => id === record?.reason) ?? null,
        send: (reason) => ({ returnReason: reason?.id }),
        required: true,
        missing: t.please_choose_material_rt_type,
      }),
      tasks: this.tasks.row,
      remark: edit(t.remarks, { key: 'remark', multiline: true, value: record?.remark }),
      lines: this.tasks.lines,
    };
  }

  /**
   * This action states its closing and its success text as data, so `save` only has to return the
   * result of the submit.
   */
  readonly actions: Action[] = [
    {
      text: S.loaded.renovate_submit,
      closes: true,
      done: this.id ? S.loaded.edit_material_rt_success : S.loaded.add_material_rt_success,
      run: () => this.save(),
    },
  ];

  /**
   * The tasks are read inside the callback, when submit asks for the request, not when the button
   * is set up.
   */
  private save() {
    return this.submit((values) => {
      const { all } = this.tasks;
      // Without tasks null is sent, not the text of an empty list.
      const form = { ...values, taskInfo: all?.length ? JSON.stringify(ReturningTaskEntity.list.write(all)) : null };
      return this.send(
        this.id
          ? MaterialReturnApi.updateReturnListByReturnId({ ...form, returnId: this.id })
          : MaterialReturnApi.addNewReturnOrder(form),
      );
    });
  }
}

export const ReturnFormPage = formPage(ReturnFormController);
