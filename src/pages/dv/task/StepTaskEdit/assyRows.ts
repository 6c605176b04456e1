/*
 * Turns the record of an assembly task into the rows of its form. Quantity, line, times, urgency
 * and note are open to change, while the facts about product, route and customer are only shown.
 * The rows are linked through functions that read the current values: a new quantity has the end
 * read again, and that reckoning looks up quantity and machine at that moment.
 */
import type { AssyTaskDetailEntity } from '@/entity/task/TaskDetailEntity';
import { choose } from '@/page_kit/form/choose';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import type { AskingPage } from '@/page_kit/Questions';
import { piecesOf, piecesRow } from '@/page_kit/task/piecesRow';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { procedureRows } from '@/page_kit/task/procedureRows';
import { momentOf, taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { edit, select, type SelectRow, storedChoice, switcher } from '@/ui_kit/DvForm/DvFormEntity';

/** What one work centre of an assembly plant does of a plan, which itself stays as it is. */
export function assyRows(page: AskingPage, task: AssyTaskDetailEntity) {
  const t = S.loaded;
  const { processRouteId, workCenterId } = task;
  const shown = (title: string, value: string | null) => edit(title, { value, readOnly: true });

  // A planned number of 250 becomes the text "250", while null is kept and leaves the row empty.
  const quantity = piecesRow(t.material_info_num, {
    key: 'qty',
    value: task.planned === null ? null : String(task.planned),
    // Needs the arrow, because times is declared further down and exists only by the time the
    // quantity is changed.
    onChange: () => times.readEnd(),
  });
  // The task's work centre and process route go along to the chooser, so the choice is made for
  // this step and not for the plant at large.
  const machine: SelectRow<ChosenDevice> = select<ChosenDevice>(
    t.task_production_line_label,
    choose.machine({
      title: t.choose_product_line,
      isOnlyChooseMonitor: true,
      relDataId: workCenterId,
      relRouteId: processRouteId,
    }),
    { key: 'machineId', required: true, value: storedChoice(task.machineName, task.machineId) },
  );
  const times = taskTimes(page, {
    start: { key: 'taskStartTime', value: momentOf(task.taskStartTime) },
    end: { key: 'taskCompTime', value: momentOf(task.taskCompTime) },
    // An empty quantity is reckoned as 0, and without a chosen machine its id is undefined.
    reckonedFrom: () => ({ processRouteId, qty: piecesOf(quantity) ?? 0, machineId: machine.value?.id }),
  });
  const customs = new CustomColumns(page, 'option', 0, true);
  // Not waited for, so the rows are returned while the custom columns may still be loading.
  void customs.load(task);
  // The order number is the one row here whose lock depends on the task: it can be edited only if
  // isOnlyOneWorkCenter holds.
  return {
    no: planNumberRow(page, { key: 'processTaskNo', value: task.planNo }),
    product: shown(t.product_name, task.productName),
    quantity,
    route: shown(t.process_route, task.processRouteName),
    centre: shown(t.work_center_label, task.workCenterName),
    machine,
    procedures: procedureRows(task.procedureList),
    start: times.start,
    end: times.end,
    urgent: switcher(t.is_purge_label, { key: 'urgent', value: task.urgent }),
    order: edit(t.order_number, { key: 'orderNo', value: task.orderNo, readOnly: !task.isOnlyOneWorkCenter }),
    customer: shown(t.customer, task.customerName),
    color: shown(t.product_color, task.productColor),
    spec: shown(t.type_spec, task.spec),
    note: edit(t.remarks, { key: 'taskComments', value: task.taskComments, multiline: true }),
    customs,
  };
}
