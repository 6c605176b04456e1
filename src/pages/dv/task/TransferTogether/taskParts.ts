import type { CoproductionTaskEntity } from '@/entity/task/CoproductionTaskEntity';
import { S } from '@/resources/S';
import { detail, edit, groups } from '@/ui_kit/DvForm/DvFormEntity';
import { integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { leftOf } from '../Transfer/transferRows';

/** What is said of one of the tasks that are handed on together. */
function partRows(task: CoproductionTaskEntity, isWithoutMould: () => boolean, onOutput: () => void) {
  const t = S.loaded;
  return {
    productNo: detail(t.product_no, task.productNo),
    productName: detail(t.product_name, task.name),
    planNo: detail(t.plan_no, task.planNo),
    planned: detail(t.task_qty, String(task.planned ?? '')),
    quantity: edit(t.transfer_order_quantity, { key: 'forwardNum', value: leftOf(task), readOnly: true }),
    output: edit(t.one_mold_output_label, {
      key: 'output',
      value: task.output,
      absent: isWithoutMould,
      input: 'numeric',
      formatter: integer(),
      onChange: onOutput,
    }),
    note: edit(t.remarks, { key: 'taskComments', multiline: true }),
    taskNo: edit('', { key: 'taskNo', value: task.id, hidden: true }),
  };
}

/** The tasks that are handed on together, of which one shows at a time. */
export function taskParts(isWithoutMould: () => boolean, onChange: () => void) {
  const row = groups('', [] as ReturnType<typeof partRows>[], {
    bar: (position, total) => `${position} / ${total}`,
    key: 'coproductionTasks',
  });
  /** Of a task that was there before, what the user has filled in stays. */
  const take = (tasks: CoproductionTaskEntity[]) => {
    const before = new Map(row.value.map((part) => [part.taskNo.value, part]));
    row.value = tasks.map((task) => before.get(task.id) ?? partRows(task, isWithoutMould, onChange));
    row.shown = Math.max(0, Math.min(row.shown, tasks.length - 1));
    onChange();
  };
  return { row, take };
}
