/*
 * Writes a new order for material from the store, or changes an existing one when an id is given.
 * onInit loads the record if there is one, settles the type, builds the rows and hands the tasks
 * of the record to OrderedTasks. The type is shared state: it decides which tasks can be chosen,
 * goes along when their materials are asked for, and is reported back to the page that opened the
 * form. Saving joins the values of the rows with the tasks, which are sent as JSON.
 */
import { DvToast } from '@/core_kit/DvToast';
import { ReceivingTaskEntity } from '@/entity/material/OrderLineEntities';
import type { GetMaterialReceiveDetailsEntity } from '@/entity/material/RequisitionEntities';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import type { Action } from '@/page_kit/action/Action';
import { sumOf } from '@/page_kit/amount/decimals';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { formPage } from '@/page_kit/form/formPage';
import { numberRow } from '@/page_kit/form/numberRow';
import { S } from '@/resources/S';
import { PushType } from '@/router/ChooseRoute';
import type { RequisitionFormArgs } from '@/router/MaterialReceiveRoute';
import { goSelectDepartment } from '@/router/OrganisationRoute';
import { choiceOf, edit, gap, select, storedChoice, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { requisitionTypes } from '../words';
import { OrderedTasks } from './OrderedTasks';

const planned = '1';

/** An order to bring material from the store to some tasks, as it is written. */
class RequisitionFormController extends FormController<RequisitionFormArgs> {
  /**
   * Must stay the first field, since `title` reads it while the controller is being made. Null
   * means a new order.
   */
  private readonly id = this.getArgOrParams('id') ?? null;
  readonly title = this.id ? S.loaded.modify_material_receive_text : S.loaded.add_material_receive_text;
  private receiveType: string | null = null;
  private readonly tasks = new OrderedTasks<ReceivingTaskEntity>(this, {
    // Without a type the user is told to choose one, and the undefined result makes OrderedTasks
    // give up choosing before any page opens.
    purpose: () => {
      if (!this.receiveType) DvToast.showNormal(S.loaded.please_choose_material_receive_type);
      return this.receiveType ? (this.receiveType === planned ? PushType.material : PushType.excessMaterial) : undefined;
    },
    ask: (numbers) => MaterialReceiveApi.getTaskOfMaterialInfo(numbers, this.receiveType),
    dropsEmpty: true,
    openText: S.loaded.material_receive_not_num,
    quantityText: S.loaded.material_receive_label,
    canArrange: true,
  });
  form?: ReturnType<RequisitionFormController['rowsOf']>;

  override async onInit() {
    const record = this.id ? await this.load(MaterialReceiveApi.getMaterialReceiveDetails(this.id)) : undefined;
    // Undefined stands for a new order and goes on; null stands for a load that brought no record,
    // and then `form` stays unset.
    if (record === null) return;
    const wanted = record ? record.receiveType : this.getArgOrParams('receiveType');
    const type = requisitionTypes().find(({ id }) => id === wanted);
    // A new order with a missing or unknown type falls back to '1'. A record with an unknown type
    // gets null instead, so that the user has to choose and nothing is changed silently. This must
    // come before rowsOf, which reads the type for its row.
    this.receiveType = type?.id ?? (record ? null : planned);
    const form = (this.form = this.rowsOf(record));
    if (record) {
      this.tasks.keep(record.tasks);
      this.tasks.isByMaterial = record.showType === '1';
    } else {
      // Not awaited, so the form shows without waiting for the department.
      void this.questions.propose('department', MaterialReceiveApi.findDepartmentByUserId(), (own) => {
        suggest(form.department, choiceOf(own.fullName, own.departmentId));
        this.update();
      });
    }
    this.update();
  }

  private rowsOf(record?: GetMaterialReceiveDetailsEntity) {
    const t = S.loaded;
    return {
      number: numberRow(this, t.material_receive_code_label, {
        key: 'receiveNo',
        value: record?.orderNo,
        missing: t.please_input_material_rc_no,
        request: MaterialReceiveApi.getReceiveNo,
        numberOf: ({ receiveNo }) => receiveNo,
        buttonText: t.auto_generate_label,
      }),
      type: select(t.type_text, choose.entry(requisitionTypes()), {
        value: requisitionTypes().find(({ id }) => id === this.receiveType) ?? null,
        send: (type) => ({ receiveType: type?.id }),
        required: true,
        missing: t.please_choose_material_rc_type,
        // Going back to the type of the record makes its tasks known to OrderedTasks again, though
        // the user still has to choose them. With any other type, or in a new order, nothing is
        // kept.
        onChange: (type) => {
          this.receiveType = type!.id;
          // Others can be chosen now, and they need other amounts.
          this.tasks.clear(type!.id === record?.receiveType ? record.tasks : null);
        },
      }),
      tasks: this.tasks.row,
      department: select(t.material_receive_department_label, goSelectDepartment, {
        value: storedChoice(record?.receiveDepartment, record?.departmentId),
        key: ['departmentId', 'receiveDepartment'],
      }),
      remark: edit(t.remarks, { key: 'remark', multiline: true, value: record?.remark }),
      gap: gap(),
      lines: this.tasks.lines,
    };
  }

  readonly actions: Action[] = [{ text: S.loaded.renovate_submit, run: () => this.save() }];

  /** By materials, each task says what all of them need of its first material. */
  private get sentTasks() {
    // `groups` is built anew at each read, so it is taken once here for all tasks.
    const { all, isByMaterial, groups } = this.tasks;
    if (!isByMaterial) return all;
    return all?.map((task) => {
      // This is the first group, in the order they stand on the page, that has a line of the task.
      // If tasks A and B need 2 and 3 of the same single material, both find its group and both
      // are sent with quantity 5.
      const lines = groups.find((group) => group.some((line) => line.task === task)) ?? [];
      const total = (field: 'open' | 'quantity') => sumOf(lines.map(({ material }) => material[field]));
      // A copy, so the tasks on the page keep their own fields should the sending fail.
      return { ...task, unit: lines[0]?.material.unit ?? null, open: total('open'), quantity: total('quantity') };
    });
  }

  private async save() {
    const { add_material_rc_success, edit_material_rc_success } = S.loaded;
    const response = await this.submit((values) => {
      // `showType` is the counterpart of the check in onInit: '1' brings the lines back by
      // materials when the order is opened again. Missing tasks are sent as an empty list.
      const form = {
        ...values,
        taskInfoJson: JSON.stringify(ReceivingTaskEntity.list.write(this.sentTasks ?? [])),
        showType: this.tasks.isByMaterial ? '1' : '0',
      };
      return this.send(
        this.id
          ? MaterialReceiveApi.editMaterialReceive({ ...form, receiveId: this.id })
          : MaterialReceiveApi.saveMaterialReceive(form),
      );
    });
    // It may have arrived: whoever has opened the form looks where it would be.
    if (response?.mayHaveArrived) this.route.outcome = { type: this.receiveType };
    // Only code '1' counts as success. Anything else is handed back and the form stays open with
    // what was typed.
    if (response?.code !== '1') return response;
    DvToast.showNormal(this.id ? edit_material_rc_success : add_material_rc_success);
    // The same result as the outcome above, so the opener learns the type whichever way the form
    // ends.
    this.route.close({ type: this.receiveType });
    return undefined;
  }
}

export const RequisitionFormPage = formPage(RequisitionFormController);
