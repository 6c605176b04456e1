/*
 * Assembles the rows of a plan and ties together those that depend on each other. A change of
 * quantity, route or parts leads to readEnd, which reckons the end from whatever reckonedFrom
 * returns at that moment. A plan with parts takes its procedures from them, and its own route row
 * is then absent. The rows come back as head and rest so that the caller can put the product
 * between them, along with the handles it needs when the product changes.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { StepPlanEntity } from '@/entity/plan/StepPlanEntities';
import { BomPlanApi } from '@/network/api/StepPlanApi';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import type { FormController } from '@/page_kit/form/FormController';
import { customerRow } from '@/page_kit/task/customerRow';
import { materialRows } from '@/page_kit/task/materialRows';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { S } from '@/resources/S';
import { choiceOf, edit, gap, suggest, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { bomParts } from './bomParts';
import { planTimes } from './planTimes';
import { routeRows } from './routeRows';
import { wholePieces } from './wholePieces';

interface Options {
  productId: () => string | null | undefined;
  plan?: StepPlanEntity;
  /** Machines have been given some of it: its route stays. */
  isAllotted?: boolean;
}

/** A plan of a CNC or assembly plant, beside its product. */
export function stepPlanRows(page: FormController<any>, { productId, plan, isAllotted }: Options) {
  const t = S.loaded;
  const isCnc = AccountUtils.isCncMode();
  const quantity = wholePieces(plan?.quantity, {
    clearable: true,
    // The callbacks here and below name parts and times before these are declared, so none of them
    // may run until the function has got past both declarations.
    onChange() {
      // The parts get their new quantities first, because the end is reckoned from those; the
      // other way round it would rest on the old ones.
      parts.spread(quantity.value);
      times.readEnd();
    },
  });
  const route = routeRows(page, {
    productId,
    plannedId: plan?.processRouteId,
    // Of a plan that is being changed, only another route is sent by its id.
    key: plan ? ['processRouteId', 'processRouteName'] : 'processRouteId',
    value: choiceOf(plan?.processRouteName, null),
    required: isCnc && !plan,
    readOnly: isAllotted,
    // With parts, each has a route of its own, so the one for the whole plan goes away.
    absent: () => parts.exist,
    onRoute: () => times.readEnd(),
  });
  const parts = bomParts(page, { plan, isAllotted, onChange: () => times.readEnd() });
  const times = planTimes(page, {
    quantity,
    record: plan,
    reckonedFrom() {
      const qty = quantity.value || '0';
      // Parts come before the plant's mode. Two parts with three procedures each give six entries;
      // while no procedures have arrived there is nothing to reckon from, and onChange of the
      // parts asks again once they have.
      if (parts.exist) return parts.work.length ? { workOrderInfos: JSON.stringify(parts.work) } : undefined;
      if (isCnc) return productId() ? { partId: productId(), qty, workOrderId: '' } : undefined;
      // The stored route is put into its row by name with a null id, so until another one is
      // chosen the id comes from the plan.
      return { processRouteId: route.rows.route.value?.id ?? plan?.processRouteId, qty };
    },
    // Both this and reckonedFrom have to test parts.exist, since the two calls take differently
    // shaped input.
    reckon: (start, from) => (parts.exist ? BomPlanApi.calculationPlanDateBatch : TaskFormApi.calculationTaskDate)(start, from),
  });

  const material = materialRows(page, {
    productId,
    noProduct: t.please_first_choose_product_hint,
    pieces: () => null,
    keys: { color: ['', 'productColor'], spec: 'spec' },
    record: plan && { color: plan.productColor, spec: plan.spec },
    onDetail({ productColor }) {
      // A comma means several colours: 'red,blue' is not suggested, 'red' is.
      if (!productColor?.includes(',')) suggest(material.rows.color, choiceOf(productColor, null));
    },
  });
  const customs = new CustomColumns(page, 'option', 10);
  void customs.load(plan);

  const head = { no: planNumberRow(page, { key: 'planNo', value: plan && plan.planNo, isDefault: '0' }) };
  const rest = {
    quantity,
    ...route.rows,
    parts: parts.row,
    // What is done on a route ends with a grey line of its own.
    gap: { ...gap(), hidden: () => !page.readOnly && (parts.shown ?? route.rows).work.value.length > 0 },
    start: times.start,
    end: times.end,
    urgent: switcher(t.is_purge_label, { key: 'urgent', value: plan?.urgent ?? false }),
    order: edit(t.order_number, { key: 'orderNo', value: plan?.orderNo, clearable: true }),
    customer: customerRow(page, () => ({ productId: productId() }), { value: plan?.customerName, clearable: true }),
    color: material.rows.color,
    spec: material.rows.spec,
    note: edit(t.remarks, { key: 'comments', value: plan?.comments, multiline: true, clearable: true }),
    customs,
  };
  return { head, rest, parts, route, readMaterial: material.read, readEnd: times.readEnd };
}
