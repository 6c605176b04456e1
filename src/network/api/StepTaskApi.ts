import { RouteEntity } from '@/entity/choose/RouteEntity';
import { ProcedureListEntity } from '@/entity/task/ProcedureListEntity';
import { WorkCenterEntity } from '@/entity/task/WorkCenterEntity';
import { Api, type Values } from '../Api';

type Id = string | null | undefined;

/** The tasks of CNC and assembly plants, where a product takes a route from step to step and each step is a task. */
export const StepTaskApi = {
  /** The approved routes of a product. */
  getTddocRouteList: (productId: Id) =>
    Api.get(
      {
        cnc: 'nimbra_cnc_info_manage/v1/cnc/GET/getTddocRouteList',
        other: 'nimbra_cnc_info_manage/v1/assembly/GET/getTddocRouteList',
      },
      RouteEntity.list,
      { query: { productId, examFilter: '1' } },
    ),
  /** The steps of a route in CNC plants, … */
  getProcedureList: (tdDocRouteId: Id) =>
    Api.get('nimbra_cnc_info_manage/v1/cnc/GET/getProcedureList', ProcedureListEntity.list, {
      query: { tdDocRouteId },
      showLoading: true,
    }),
  /** … and in assembly plants. */
  getWorkCenterByTdDocId: (tdDocId: Id) =>
    Api.get('nimbra_cnc_info_manage/v1/assembly/GET/getWorkCenterByTdDocId', WorkCenterEntity.list, {
      query: { tdDocId },
      showLoading: true,
    }),

  // Both make a plan, with a task for each step.
  cncAddTask: (form: Values) => Api.post('nimbra_cnc_produce_task/v1/cnc/POST/addTask', undefined, { form, showLoading: true }),
  assyAddProducePlanAndTask: (form: Values) =>
    Api.post('nimbra_cnc_produce_task/v2/assembly/POST/addProducePlanAndTask', undefined, { form, showLoading: true }),

  cncEditTaskDetails: (form: Values) =>
    Api.post('nimbra_cnc_produce_task/v1/cnc/POST/editTaskDetails', undefined, { form, showLoading: true, isRepeatable: true }),
  assyEditProduceTask: (form: Values) =>
    Api.post('nimbra_cnc_produce_task/v2/assembly/POST/editProduceTask', undefined, {
      form,
      showLoading: true,
      isRepeatable: true,
    }),
};
