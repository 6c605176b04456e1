import type { ProcessTaskEntity } from '@/entity/plan/StepPlanEntities';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import type { AskingPage } from '@/page_kit/LookUps';
import { procedureRows } from '@/page_kit/task/procedureRows';
import { S } from '@/resources/S';
import { edit } from '@/ui_kit/DvForm/DvFormEntity';

const shown = (title: string, value: string | null) => edit(title, { value, readOnly: true });

/** What a work centre cannot change of its share of a plan: it is shown, and never sent. */
export function stepRows(page: AskingPage, task: ProcessTaskEntity) {
  const t = S.loaded;
  const customs = new CustomColumns(page, 'option', 0, true);
  void customs.load(task);
  return {
    product: shown(t.product_name, task.productName),
    work: {
      route: shown(t.process_route, task.processRouteName),
      centre: shown(t.work_center_label, task.workCenterName),
    },
    procedures: procedureRows(task.procedureList),
    order: {
      order: shown(t.order_number, task.orderNo),
      customer: shown(t.customer, task.customerName),
      color: shown(t.product_color, task.productColor),
      spec: shown(t.type_spec, task.spec),
    },
    customs,
  };
}
