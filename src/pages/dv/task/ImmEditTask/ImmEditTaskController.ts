/*
 * Edits one moulding task: loads its record, builds rows that react to one another and sends the
 * result after several checks. A change of mould, machine, output or quantity runs on into the
 * times and, depending on the row, into the material, the customer and the custom fields. Saving
 * first asks whether the form is complete, then whether the plan should change too, then whether
 * warnings about machine and mould are accepted. Only after that are the values collected and
 * sent. The loaded record is kept beside the form, because these checks compare the two.
 */
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { ImmTaskDetailEntity } from '@/entity/task/TaskDetailEntity';
import { TaskApi } from '@/network/api/TaskApi';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import type { Action } from '@/page_kit/action/Action';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { customerRow, suggestCustomer } from '@/page_kit/task/customerRow';
import { machineWarnings } from '@/page_kit/task/machineWarnings';
import { materialRows } from '@/page_kit/task/materialRows';
import { mouldAndMachine, worksWithoutMould } from '@/page_kit/task/mouldAndMachine';
import { piecesOf, piecesRow } from '@/page_kit/task/piecesRow';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { TaskStatus } from '@/page_kit/task/TaskStatus';
import { momentOf, taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { edit, gap, select, storedChoice, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { exceedsPlan } from './exceedsPlan';

/** What the server has of the mould goes with it. */
const noMould = { moldNo: '', singleMoldNo: '', moldPosition: '', moldInsert: '' };

/** Changes a moulding plant's task. Without its record there is no form, so that nothing is overwritten. */
export class ImmEditTaskController extends FormController<{ taskNo: string }> {
  readonly title = S.loaded.edit_task_label;
  private readonly taskNo = this.getArgOrParams('taskNo') ?? null;
  /**
   * The task as it was loaded. It is not updated by the rows, so save and agrees can tell what the
   * user has changed.
   */
  private task?: ImmTaskDetailEntity;
  form?: ReturnType<ImmEditTaskController['rowsOf']>;

  readonly actions: Action[] = [{ text: S.loaded.save_label, closes: true, run: () => this.save() }];

  override async onInit() {
    const task = await this.load(TaskDetailApi.immTaskDetailInfo(this.taskNo));
    if (!task) return;
    this.task = task;
    this.form = this.rowsOf(task);
    this.update();
  }

  private rowsOf(task: ImmTaskDetailEntity) {
    const t = S.loaded;
    const { productId } = task;
    // The callbacks use customer, times and quote, which are declared further down. They must
    // therefore not run before rowsOf has got past those lines.
    const made = mouldAndMachine(this, {
      productId: () => productId,
      record: task,
      keys: { mould: '', output: 'singleMoldNo', machine: 'macId' },
      locked: task.state === TaskStatus.IN_PRODUCTION || task.isSuspended,
      // The mould counts in three places: in the question for the customer, in the reckoning of
      // the end and in the ids that the custom fields are quoted for.
      onMould: () => {
        void suggestCustomer(this, customer, from());
        times.readEnd();
        quote();
      },
      // The machine bears on the start, which is read for its id, whereas mould, output and
      // quantity bear on the end.
      onMachine: ({ id }) => {
        times.readStart(id);
        quote();
      },
      onOutput: () => times.readEnd(),
    });
    const { mould, output, machine, position, insert, models } = made.rows;
    insert.touched = true; // the task's core stays, even if it is none
    void made.readMould();

    // A task without a planned number starts with an empty row; String alone would turn null into
    // the word "null".
    const quantity = piecesRow(t.material_info_num, {
      key: 'planQuantity',
      value: task.planned === null ? null : String(task.planned),
      onChange() {
        weigh();
        times.readEnd();
      },
    });
    const { rows: material, weigh } = materialRows(this, {
      productId: () => productId,
      pieces: () => piecesOf(quantity),
      record: task,
      keys: {
        spec: 'specifications',
        materialNo: 'materialsNo',
        materialName: 'materialsName',
        tonerNo: 'colorPowderNo',
        tonerName: 'colorPowderName',
      },
    });
    const times = taskTimes(this, {
      start: { key: 'planStartTime', value: momentOf(task.startTime) },
      end: { key: 'planFinishTime', value: momentOf(task.endTime) },
      // A task without a product has nothing to reckon from and gives undefined. Otherwise an
      // empty quantity counts as 0, and a missing mould or output goes along as empty text.
      reckonedFrom: () =>
        productId
          ? {
              partId: productId,
              qty: piecesOf(quantity) ?? 0,
              moldId: mould.value?.id ?? '',
              output: output.value ?? '',
              workOrderId: '',
              machineId: machine.value?.id,
            }
          : undefined,
    });

    // A function rather than an object, so that whoever calls it gets the mould chosen by then and
    // not the one the task came with.
    const from = () => ({ productId, mouldId: mould.value?.id });
    // Another mould does not change who has ordered.
    const customer = customerRow(this, from, { value: task.customerName, touched: Boolean(task.customerName) });
    const customs = new CustomFields(this, 'planCustomColumn');
    const about = () => ({ productId, mouldId: mould.value?.id, machineId: machine.value?.id });
    const quote = () => void customs.quote(about());
    // The first load takes the stored fields along with the ids; later changes of mould or machine
    // go through quote.
    void customs.load(task.customVo, about());

    return {
      no: planNumberRow(this, { key: 'planNo', value: task.planNo }),
      product: select(t.product_name, null, { value: storedChoice(task.productName, productId) }),
      quantity,
      mould,
      output,
      machine,
      gap: gap(),
      start: times.start,
      end: times.end,
      urgent: switcher(t.is_purge_label, { key: 'urgent', value: task.urgent }),
      order: edit(t.order_number, { key: 'orderNo', value: task.orderNo }),
      customer,
      ...material,
      position,
      insert,
      models,
      productNote: edit(t.product_note_label, { value: task.productRemark, readOnly: true }),
      planNote: edit(t.plan_note_label, { key: 'planComments', value: task.realPlanNote, multiline: true }),
      taskNote: edit(t.task_note_label, { key: 'planNotes', value: task.planNotes, multiline: true }),
      customs,
    };
  }

  /**
   * Leaving with undefined at any of these steps means that nothing is sent.
   */
  private async save() {
    if (!(await this.isComplete())) return undefined;
    const asksForPlan = exceedsPlan(this.task!, piecesOf(this.form!.quantity));
    // There are three outcomes: true changes the plan too, false leaves it alone, and undefined
    // stops the saving. False also stands for "no question needed". For a task of 100 with 50 left
    // in a plan of 300, a new quantity of 150 asks nothing, while 151 brings up the dialog.
    const changesPlan = asksForPlan && (await DvDialog.showWhetherDialog(S.loaded.sync_change_plan_count_hint));
    if (changesPlan === undefined || !(await this.agrees())) return undefined;
    const values = await this.collect();
    if (!values) return undefined;
    const { machine, mould } = this.form!;
    // The order of the entries matters, as later ones win. If the task had a mould and the chosen
    // machine works without one, noMould comes after values and moldNo and blanks the four mould
    // fields. In other cases that spread adds nothing.
    return this.send(
      TaskFormApi.editTaskDetails({
        ...values,
        taskNo: this.taskNo,
        moldNo: mould.value?.no,
        ...(this.task!.mouldId && worksWithoutMould(machine.value) && noMould),
        taskDescription: this.task!.taskDescription,
        isPlanChange: changesPlan ? '1' : '0',
      }),
    );
  }

  /** Asks the user, when he has chosen a machine or a mould that is not as it should be. */
  private async agrees() {
    const { machineId, mouldId } = this.task!;
    const { machine, mould } = this.form!;
    // A machine that the task already had is not warned about again.
    let warnings = machine.value?.id === machineId ? '' : machineWarnings(machine.value);
    // The server is asked only about a mould that is chosen and differs from the task's own.
    if (mould.value?.id && mould.value.id !== mouldId) {
      const answer = await untilBack(this.send(TaskApi.checkMoldStatus(mould.value.id)));
      // No answer counts as no consent, so save stops rather than going on with an unchecked
      // mould.
      if (!answer) return false;
      // Entries without a message fall out, because flatMap dissolves the empty array: "a", null
      // and "b" become "a" and "b", joined by a comma and a line break.
      warnings += (answer.data ?? []).flatMap(({ msg }) => msg || []).join(',\n');
    }
    // Without warnings the result is true and no dialog opens. The replacement cuts a closing line
    // break and the one character before it, so "a,\n" is shown as "a".
    return !warnings || DvDialog.showConfirmDialog(warnings.replace(/.\n$/, ''));
  }
}
