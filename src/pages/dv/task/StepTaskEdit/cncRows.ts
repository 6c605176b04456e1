/*
 * Turns the record of a CNC task into the rows of its form. The machine is at the centre: choosing
 * another one has the start read for it and, unless the program is already settled, a program as
 * well. A new quantity has only the end read again. Times and program get their inputs through
 * functions, so they work with the machine and quantity of that moment and not with those the form
 * was built from.
 */
import type { CncTaskDetailEntity } from '@/entity/task/TaskDetailEntity';
import { choose } from '@/page_kit/form/choose';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import type { AskingPage } from '@/page_kit/Questions';
import { piecesOf, piecesRow } from '@/page_kit/task/piecesRow';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { programRow } from '@/page_kit/task/programRow';
import { momentOf, taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { edit, gap, select, type SelectRow, storedChoice, switcher } from '@/ui_kit/DvForm/DvFormEntity';

/** One step of a product through a CNC plant. Its product, its step and what was ordered stay as they are. */
export function cncRows(page: AskingPage, task: CncTaskDetailEntity, canChangeMachine: boolean) {
  const t = S.loaded;
  const { partId: productId, procedureId } = task;
  // The key is optional: some read-only rows, such as the customer and the specification, are
  // given one, and others, such as the procedure's name, go without.
  const shown = (title: string, value: string | null, key?: string) => edit(title, { key, value, readOnly: true });

  // No planned number leaves the row empty instead of showing the word "null".
  const quantity = piecesRow(t.material_info_num, {
    key: 'shotNum',
    value: task.planned === null ? null : String(task.planned),
    onChange: () => times.readEnd(),
  });
  const machine: SelectRow<ChosenDevice> = select<ChosenDevice>(
    t.task_device_label,
    choose.machine({ isOnlyChooseMonitor: true, relDataId: procedureId }),
    {
      key: 'macId',
      required: true,
      readOnly: !canChangeMachine,
      value: storedChoice(task.machineName, task.machineId),
      // When the machine is taken off, chosen is empty and nothing is read, since there is no id
      // to ask with.
      onChange: (chosen) => chosen && takeMachine(chosen),
    },
  );
  const times = taskTimes(page, {
    start: { key: 'taskStartTime', value: momentOf(task.taskStartTime) },
    end: { key: 'taskFinishTime', value: momentOf(task.taskCompTime) },
    // Without a product there is nothing to reckon from, hence undefined. Otherwise the step's id
    // goes in as workOrderId, and an empty quantity counts as 0.
    reckonedFrom: () =>
      productId
        ? {
            partId: productId,
            qty: piecesOf(quantity) ?? 0,
            workOrderId: procedureId,
            processRouteId: task.processRouteId,
            machineId: machine.value?.id,
          }
        : undefined,
  });
  // The ids are looked up when the program is read, so a machine chosen later is taken into
  // account.
  const program = programRow(page, () => ({ productId, machineId: machine.value?.id, procedureId }), {
    key: 'programId',
    value: storedChoice(task.programName, task.programId),
    touched: Boolean(task.programId), // the task's program is no proposal
  });
  // As a function declaration it can be named in the machine row above, although it uses times and
  // program, which are made after that row. It runs only on a choice, when both exist.
  function takeMachine({ id }: ChosenDevice) {
    times.readStart(id);
    // A task that came with a program starts as touched and keeps it when the machine changes. A
    // task without one has a program read for the new machine, as long as the row stays untouched.
    if (!program.row.touched) void program.read();
  }
  const customs = new CustomColumns(page, 'custom');
  void customs.load(task);
  // The colour row has two keys, one for the id and one for the name of its choice. It has no
  // chooser, so the stored colour is what it shows.
  return {
    no: planNumberRow(page, { key: 'planNo', value: task.planNo }),
    procedure: shown(t.procedure_name, task.procedureName),
    kind: shown(t.work_order_type_label, task.processType),
    quantity,
    machine,
    gap: gap(),
    start: times.start,
    end: times.end,
    program: program.row,
    urgent: switcher(t.is_purge_label, { key: 'urgent', value: task.urgent }),
    order: edit(t.order_number, { key: 'orderNo', value: task.orderNo }),
    customer: shown(t.customer, task.customerName, 'customerName'),
    color: select(t.product_color, null, {
      key: ['productColorId', 'productColorName'],
      value: storedChoice(task.productColorName, task.productColorId),
    }),
    spec: shown(t.type_spec, task.specificationModel, 'specifications'),
    materialNo: shown(t.material_no, task.materialId, 'materialsNo'),
    materialName: shown(t.material_name, task.materialName, 'materialsName'),
    productNote: shown(t.product_note_label, task.productRemark),
    planNote: edit(t.plan_note_label, { key: 'planNote', value: task.planComments, multiline: true }),
    note: edit(t.task_note_label, { key: 'taskNote', value: task.taskNote, multiline: true }),
    customs,
  };
}
