import type { ProcedureListEntity } from '@/entity/task/ProcedureListEntity';
import type { WorkCenterEntity } from '@/entity/task/WorkCenterEntity';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import { StepTaskApi } from '@/network/api/StepTaskApi';
import { choose } from '@/page_kit/form/choose';
import type { FormController } from '@/page_kit/form/FormController';
import { procedureRows } from '@/page_kit/task/procedureRows';
import { S } from '@/resources/S';
import { type Choice, edit, groups, holds, type Rows, select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';

interface Options extends Partial<Omit<SelectRow, 'type'>> {
  productId: () => string | null | undefined;
  /** That of a plan that is being changed. */
  plannedId?: string | null;
  /** Another route was taken, or none. */
  onRoute?: () => unknown;
  /** It has become known what is done on it. */
  onWork?: () => unknown;
}

/** The route that a product takes through the plant, and below it what is done on the way: to look at. */
export function routeRows(page: FormController<any>, { productId, plannedId, onRoute, onWork, ...rest }: Options) {
  const t = S.loaded;
  let procedures: ProcedureListEntity[] = [];

  const route: SelectRow = select<Choice>(
    t.process_route,
    choose.route(() => ({ productId: productId() })),
    { ...rest, onChange: (chosen) => take(chosen), isUnsettled: () => !procedures.length },
  );
  const work = groups('', [] as Rows[], { absent: () => page.readOnly || holds(rest.absent) });

  function take(chosen: Choice | null) {
    page.questions.drop(route);
    route.value = chosen;
    readWork(chosen?.id, onWork);
    onRoute?.();
  }
  function readWork(routeId: string | null | undefined, onAnswer?: () => unknown) {
    procedures = [];
    work.value = [];
    page.questions.drop(work);
    if (!routeId) return;
    const show = (centres: WorkCenterEntity[]) => {
      procedures = centres.flatMap(({ procedureList }) => procedureList ?? []);
      work.value = centres.map(({ workCenterName, procedureList }) => ({
        ...(workCenterName && { name: edit(t.work_center_label, { value: workCenterName, readOnly: true }) }),
        procedures: procedureRows(procedureList),
      }));
      work.shown = 0;
      work.bar = centres.length > 1 ? t.current_position_of_total_child_product : undefined;
      onAnswer?.();
      page.update();
    };
    void page.questions.propose(work, StepPlanApi.getWork(routeId), show, { isNeeded: () => Boolean(onAnswer) });
  }
  readWork(plannedId);

  return {
    rows: { route, work },
    get procedures() {
      return procedures;
    },
    /** After another product was chosen: takes its route, if it has only one. That of the product before makes no sense for it. */
    readOnlyRoute() {
      if (route.value) take(null);
      void page.questions.ask(route, StepTaskApi.getTddocRouteList(productId()), ([only, ...others]) => {
        if (only?.id && !others.length) take(only);
        page.update();
      });
    },
  };
}
