/*
 * Builds the form rows for one task: details to read, then fields with keys. The quantity comes
 * from `leftOf` and is read-only, and the task's id goes along in a hidden field. `isWithoutMould`
 * is passed on as a function, not as a result, so that it can be asked again later.
 */
import type { CoproductionTaskEntity } from '@/entity/task/CoproductionTaskEntity';
import { S } from '@/resources/S';
import { detail, edit } from '@/ui_kit/DvForm/DvFormEntity';
import { integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { leftOf } from '../Transfer/transferRows';

/**
 * Derived from the function, so a row added below is typed here as well.
 */
export type PartRows = ReturnType<typeof partRows>;

/** What is said of one of the tasks that are handed on together. */
export function partRows(task: CoproductionTaskEntity, isWithoutMould: () => boolean, onOutput: () => void) {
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
