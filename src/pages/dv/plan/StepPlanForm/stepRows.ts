/*
 * Turns one step of a plan into read-only rows, and picks what its end is reckoned from. CNC mode
 * decides both: there a step is one procedure of a product, elsewhere it is a work centre on a
 * route. The custom columns are loaded without waiting, so the rows are returned while that may
 * still be going on.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { ProcessTaskEntity } from '@/entity/plan/StepPlanEntities';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import type { AskingPage } from '@/page_kit/Questions';
import { procedureRows } from '@/page_kit/task/procedureRows';
import { S } from '@/resources/S';
import { edit } from '@/ui_kit/DvForm/DvFormEntity';

const shown = (title: string, value: string | null) => edit(title, { value, readOnly: true });

/** What the step of a plan has from the plan: it is shown, and never sent. */
export function stepRows(page: AskingPage, step: ProcessTaskEntity) {
  const t = S.loaded;
  // In CNC mode the place row already names the one procedure, so procedureRows gets null in place
  // of the step's list.
  const isCnc = AccountUtils.isCncMode();
  const customs = new CustomColumns(page, 'option', 0, true);
  void customs.load(step);
  return {
    product: shown(t.product_name, step.productName),
    work: {
      route: shown(t.process_route, step.processRouteName),
      place: isCnc ? shown(t.procedure_name, step.procedureName) : shown(t.work_center_label, step.workCenterName),
    },
    procedures: procedureRows(isCnc ? null : step.procedureList),
    order: {
      order: shown(t.order_number, step.orderNo),
      customer: shown(t.customer, step.customerName),
      color: shown(t.product_color, step.productColor),
      spec: shown(t.type_spec, step.spec),
    },
    customs,
  };
}

/** What the server reckons its end from, beside quantity and machine. */
export const stepToReckon = (processTaskId: string | null, { productId, procedureId, processRouteId }: ProcessTaskEntity) =>
  AccountUtils.isCncMode() ? { partId: productId, workOrderId: procedureId } : { processRouteId, processTaskId };
