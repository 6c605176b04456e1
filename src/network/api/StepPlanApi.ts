import { AccountUtils } from '@/account/AccountUtils';
import { entity, listOf } from '@/core_kit/json/entity';
import { listOrNone } from '@/entity/fields';
import { PlanWorkTaskEntity } from '@/entity/plan/ImmAllotPlanTaskEntity';
import { newPlanId } from '@/entity/plan/newPlanId';
import { AllottedStepEntity, BomProductListEntity, ProcessTaskEntity, StepPlanEntity } from '@/entity/plan/StepPlanEntities';
import { CalculationTaskDateEntity } from '@/entity/task/TaskFormEntities';
import type { WorkCenterEntity } from '@/entity/task/WorkCenterEntity';
import { Api, type ApiRequest, type Path, type Values } from '../Api';
import { convert } from '../convert';
import { producePath } from './producePath';
import { StepTaskApi } from './StepTaskApi';

type Id = string | null | undefined;
const cnc = 'nimbra_cnc_produce_task/v1/cnc';
const assembly = 'nimbra_cnc_produce_task/v2/assembly';

const byEnd = (a: CalculationTaskDateEntity, b: CalculationTaskDateEntity) => ((a.endTime ?? '') < (b.endTime ?? '') ? -1 : 1);

/** What is asked of a plan as a whole. */
const planOperations = (paths: Record<'details' | 'add' | 'edit' | 'steps', Path>) => ({
  getDetails: (planId: Id) => Api.get(paths.details, StepPlanEntity, { query: { planId } }),
  /** Gives the id of the new plan. */
  add: (form: Values) => Api.post(paths.add, newPlanId, { form, showLoading: true }),
  edit: (form: Values) => Api.post(paths.edit, undefined, { form, showLoading: true, isRepeatable: true }),
  getSteps: (planId: Id) => Api.get(paths.steps, AllottedStepEntity.list, { query: { planId } }),
});

/** The plans of CNC and assembly plants. Each of their steps has a process task: its share of the plan. */
export const StepPlanApi = {
  ...planOperations({
    details: { cnc: `${cnc}/GET/getPlanDetails`, assembly: `${assembly}/GET/getPlanById` },
    add: { cnc: `${cnc}/POST/newPlan`, assembly: `${assembly}/POST/addProducePlan` },
    edit: { cnc: `${cnc}/POST/editPlan`, assembly: `${assembly}/POST/editProducePlan` },
    steps: { cnc: `${cnc}/GET/plannedDistribution`, assembly: `${assembly}/GET/getProcessTaskByPlanId` },
  }),

  /** What is done on a route, by work centres. CNC plants have none: there it is all one. */
  getWork: (routeId: Id): ApiRequest<WorkCenterEntity[]> =>
    AccountUtils.isCncMode()
      ? convert(StepTaskApi.getProcedureList(routeId), ({ data: procedureList, ...rest }) => ({
          ...rest,
          data: procedureList && [{ workCenterId: null, workCenterName: null, workCenterMergeId: null, procedureList }],
        }))
      : StepTaskApi.getWorkCenterByTdDocId(routeId),

  getProcessTaskDetails: (processTaskId: Id) =>
    Api.get({ cnc: `${cnc}/GET/getProcessTaskDetails`, assembly: `${assembly}/GET/getProcessTaskById` }, ProcessTaskEntity, {
      query: { processTaskId },
    }),
  editProcessTask: (form: Values) =>
    Api.post({ cnc: `${cnc}/POST/editProcessTask`, assembly: `${assembly}/POST/editProcessTask` }, undefined, {
      form,
      showLoading: true,
      isRepeatable: true,
    }),
  deleteProcessTask: (processTaskId: Id) =>
    Api.post(producePath('POST/deleteProcessTask'), undefined, { form: { processTaskId }, showLoading: true }),
  /** Gives some of it to a machine or a production line. `needCut` "1" begins the task at once, in place of what runs there. */
  planAllocation: (form: Values) =>
    Api.post({ cnc: `${cnc}/POST/planAllocation`, assembly: `${assembly}/POST/allotTask` }, undefined, {
      form,
      showLoading: true,
    }),
  /** The tasks that were made of it. Assembly plants name them with the step. */
  getProcessToTaskList: (processTaskId: Id): ApiRequest<PlanWorkTaskEntity[]> =>
    convert(
      Api.get(producePath('GET/getAllMacTaskListDynamic'), entity({ groups: listOf(PlanWorkTaskEntity) }), {
        query: { pageEnable: '0', showType: '2', includeWaitCheck: '1', pageIndex: '1', processTaskId },
      }),
      ({ data, ...rest }) => ({ ...rest, data: data && (data.groups ?? []) }),
    ),
};

/** The same of what CNC plants put together from several parts. Each of them has steps of its own. */
export const BomPlanApi = {
  ...planOperations({
    details: `${cnc}/GET/getBomPlanDetail`,
    add: `${cnc}/POST/addBomPlan`,
    edit: `${cnc}/POST/editBomPlan`,
    steps: `${cnc}/GET/getBomPlanProcessDetail`,
  }),
  /** When all work orders would be done, each on a machine of its own: the last one counts. */
  calculationPlanDateBatch: (startTime: string, query: Values) =>
    convert(
      Api.get(`${cnc}/GET/calculationPlanDateBatch`, CalculationTaskDateEntity.list, { query: { startTime, ...query } }),
      ({ data, ...rest }) => ({ ...rest, data: data?.sort(byEnd).at(-1) ?? null }),
    ),
  /** What a product is put together from, if it is. */
  getBomProductList: (productId: Id) =>
    Api.get(`${cnc}/GET/getBomProductList`, listOrNone(BomProductListEntity), { query: { partId: productId } }),
};
