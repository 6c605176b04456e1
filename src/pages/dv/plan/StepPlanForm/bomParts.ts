import type { BomProductListEntity, PlanPartEntity, StepPlanEntity } from '@/entity/plan/StepPlanEntities';
import type { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { groups, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { partRows, spread } from '../planForm/planParts';
import { routeRows } from './routeRows';
import { wholePieces } from './wholePieces';

interface Options {
  plan?: StepPlanEntity;
  /** Machines have been given some of the plan: the routes stay. */
  isAllotted?: boolean;
  /** How many of a part are made, or what is done with it, has changed. */
  onChange: () => unknown;
}

/** The parts that a CNC plant puts the product together from: how many of each are made, and on which route. */
export function bomParts(page: FormController<any>, { plan, isAllotted, onChange }: Options) {
  const t = S.loaded;

  function newPart(part: BomProductListEntity, planned?: PlanPartEntity) {
    const quantity = wholePieces(planned?.quantity, { missing: t.son_product_num_not_nil, onChange });
    const route = routeRows(page, {
      productId: () => part.productId,
      plannedId: planned?.processRouteId,
      key: 'processRouteId',
      value: storedChoice(planned?.processRouteName, planned?.processRouteId),
      required: true,
      missing: t.son_product_route_not_nil,
      readOnly: isAllotted,
      onWork: onChange,
    });
    return { rows: { ...partRows('partId', part, quantity), ...route.rows }, route };
  }
  /** The plan says how many of a part it needs, not how many go into one product. */
  function plannedPart(part: PlanPartEntity) {
    const qty = String((part.quantity ?? 0) / (plan?.quantity || 1));
    const made = newPart({ productId: part.productId, productName: part.productName, qty }, part);
    made.rows.share.hidden = true;
    return made;
  }

  let all = (plan?.parts ?? []).map(plannedPart);
  const row = groups(
    '',
    all.map(({ rows }) => rows),
    { key: 'childData', bar: t.current_position_of_total_child_product },
  );
  return {
    row,
    get exist() {
      return all.length > 0;
    },
    get shown() {
      return row.value[row.shown];
    },
    set(parts: BomProductListEntity[]) {
      for (const { rows } of all) [rows.route, rows.work].forEach((question) => page.questions.drop(question));
      all = parts.map((part) => newPart(part));
      Object.assign(row, { value: all.map(({ rows }) => rows), shown: 0 });
      for (const { route } of all) route.readOnlyRoute();
    },
    spread: (planned: string | null) => spread(planned, row.value, Math.ceil),
    /** What is to be done, with each part: what the end is reckoned from. */
    get work() {
      return all.flatMap(({ rows, route }) =>
        route.procedures.map(({ procedureId }) => ({
          partId: rows.product.value?.id,
          workOrderId: procedureId,
          qty: rows.quantity.value,
        })),
      );
    },
  };
}
