/*
 * Builds the form rows for the work of one work centre and ties them together. The end time is
 * worked out from the plan's product, route and quantity and from the line chosen here, and a line
 * can be suggested for the work centre. The rows are handed back together with the two functions
 * that refresh them, which the form calls when the plan or the shown step changes.
 */
import type { WorkCenterEntity } from '@/entity/task/WorkCenterEntity';
import { choose } from '@/page_kit/form/choose';
import type { AskingPage } from '@/page_kit/Questions';
import { procedureRows } from '@/page_kit/task/procedureRows';
import { suggestLine } from '@/page_kit/task/suggestLine';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { edit, select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import type { Planned } from '../taskSteps/plannedProduct';

/** What one work centre of an assembly plant does: on which production line, and when. */
export type AssyStep = ReturnType<typeof assyStep>;
export function assyStep(page: AskingPage, plan: Planned, centre?: WorkCenterEntity) {
  const t = S.loaded;
  // Without a work centre the ids and the name are null, which gives the empty step that the form
  // falls back on.
  const { workCenterId = null, workCenterName = null, workCenterMergeId = null } = centre ?? {};
  const name = select(t.work_center_label, null, {
    key: 'workCenterMergeId',
    value: { id: workCenterMergeId, name: workCenterName },
  });
  const line: SelectRow<ChosenDevice> = select<ChosenDevice>(
    t.task_production_line_label,
    () =>
      choose.machine({
        title: t.choose_product_line,
        isOnlyChooseMonitor: true,
        relDataId: workCenterId,
        relRouteId: plan.routeId,
      })(),
    { key: 'machineId', required: true },
  );
  const { start, end, readEnd } = taskTimes(page, {
    start: { key: 'taskStartTime' },
    end: { key: 'taskCompTime' },
    // Without a product there is nothing to reckon from, which undefined says. A quantity not yet
    // entered counts as 0. The values are read at each call, so a line chosen later is taken into
    // account.
    reckonedFrom: () =>
      plan.productId
        ? { processRouteId: plan.routeId, qty: plan.pieces ?? 0, workCenterMergeId, machineId: line.value?.id }
        : undefined,
  });
  const procedures = procedureRows(centre?.procedureList);
  const note = edit(t.remarks, { key: 'taskComments', multiline: true });

  const readLine = () => void suggestLine(page, line, workCenterId, plan.routeId);
  const rows = { name, line, procedures, start, end, note };
  // Only these three rows belong to the upper part; the form places start, end and note further
  // down by itself.
  return { rows, upper: [name, line, procedures], readLine, readEnd };
}
