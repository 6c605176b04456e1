import type { StepPlanEntity } from '@/entity/plan/StepPlanEntities';
import { StepTaskApi } from '@/network/api/StepTaskApi';
import { choose } from '@/page_kit/form/choose';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import type { FormController } from '@/page_kit/form/FormController';
import { customerRow } from '@/page_kit/task/customerRow';
import { materialRows } from '@/page_kit/task/materialRows';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { procedureRows } from '@/page_kit/task/procedureRows';
import { S } from '@/resources/S';
import {
  type Choice,
  choiceOf,
  edit,
  gap,
  groups,
  type Rows,
  select,
  type SelectRow,
  switcher,
} from '@/ui_kit/DvForm/DvFormEntity';
import { planTimes } from './planTimes';
import { wholePieces } from './wholePieces';

interface Options {
  productId: () => string | null | undefined;
  plan?: StepPlanEntity;
  /** Production lines have been given some of it: its route stays. */
  isAllotted?: boolean;
}

/** A plan of an assembly plant, beside its product. */
export function stepPlanRows(page: FormController<any>, { productId, plan, isAllotted }: Options) {
  const t = S.loaded;
  const routeId = () => route.value?.id ?? plan?.processRouteId;
  const quantity = wholePieces(plan?.quantity, { onChange: () => times.readEnd() });
  const times = planTimes(page, {
    quantity,
    reckonedFrom: () => ({ processRouteId: routeId(), qty: quantity.value || '0' }),
    record: plan,
  });

  // Of a plan that is being changed, only another route is sent by its id.
  const route: SelectRow = select<Choice>(
    t.process_route,
    choose.route(() => ({ productId: productId() })),
    {
      key: plan ? ['processRouteId', 'processRouteName'] : 'processRouteId',
      value: choiceOf(plan?.processRouteName, null),
      readOnly: isAllotted,
      onChange: (chosen) => takeRoute(chosen),
    },
  );
  const takeRoute = (chosen: Choice | null) => {
    page.lookUps.drop(route);
    route.value = chosen;
    readCentres();
    times.readEnd();
  };

  /** What the work centres of the route do: to look at. */
  const centres = groups('', [] as Rows[], { absent: () => page.readOnly });
  const readCentres = () =>
    void page.lookUps.ask(
      centres,
      page.send(StepTaskApi.getWorkCenterByTdDocId(routeId())),
      (all) => {
        centres.value = all.map(({ workCenterName, procedureList }) => ({
          name: edit(t.work_center_label, { value: workCenterName, readOnly: true }),
          procedures: procedureRows(procedureList),
        }));
        centres.shown = 0;
        centres.bar = all.length > 1 ? t.current_position_of_total_child_product : undefined;
        page.update();
      },
      [],
    );
  if (plan?.processRouteId) readCentres();

  const material = materialRows(page, {
    productId,
    noProduct: t.please_first_choose_product_hint,
    pieces: () => null,
    keys: { color: ['', 'productColor'], spec: 'spec' },
    record: plan && { color: plan.productColor, spec: plan.spec },
  });
  const customs = new CustomColumns(page, 'option', 10);
  void customs.load(plan);

  const head = { no: planNumberRow(page, { key: 'planNo', value: plan && plan.planNo, isDefault: '0' }) };
  const rest = {
    quantity,
    route,
    centres,
    // The work centres end with a grey line of their own.
    gap: { ...gap(), hidden: () => !page.readOnly && centres.value.length > 0 },
    start: times.start,
    end: times.end,
    urgent: switcher(t.is_purge_label, { key: 'urgent', value: plan?.urgent ?? false }),
    order: edit(t.order_number, { key: 'orderNo', value: plan?.orderNo }),
    customer: customerRow(page, () => ({ partId: productId() }), { value: plan?.customerName }),
    color: material.rows.color,
    spec: material.rows.spec,
    note: edit(t.remarks, { key: 'comments', value: plan?.comments, multiline: true }),
    customs,
  };
  return { head, rest, takeRoute, readMaterial: material.read };
}
