import { entity, text } from '@/core_kit/json/entity';
import { AllottedStepEntity, StepPlanEntity, ProcessTaskEntity } from '@/entity/plan/StepPlanEntities';
import { Api, type Values } from '../Api';

type Id = string | null | undefined;
const path = 'nimbra_cnc_produce_task/v2/assembly';

/** The plans of assembly plants. Each of their work centres has a process task: its share of the plan. */
export const StepPlanApi = {
  getPlanById: (planId: Id) => Api.get(`${path}/GET/getPlanById`, StepPlanEntity, { query: { planId } }),
  addProducePlan: (form: Values) =>
    Api.post(`${path}/POST/addProducePlan`, entity({ planId: text }), { form, showLoading: true }),
  editProducePlan: (form: Values) => Api.post(`${path}/POST/editProducePlan`, undefined, { form, showLoading: true }),

  getProcessTaskByPlanId: (planId: Id) =>
    Api.get(`${path}/GET/getProcessTaskByPlanId`, AllottedStepEntity.list, { query: { planId } }),
  getProcessTaskById: (processTaskId: Id) =>
    Api.get(`${path}/GET/getProcessTaskById`, ProcessTaskEntity, { query: { processTaskId } }),
  editProcessTask: (form: Values) => Api.post(`${path}/POST/editProcessTask`, undefined, { form, showLoading: true }),
  deleteProcessTask: (processTaskId: Id) =>
    Api.post('nimbra_cnc_produce_task/v1/assembly/POST/deleteProcessTask', undefined, {
      form: { processTaskId },
      showLoading: true,
    }),
  /** Gives some of it to a production line. `needCut` "1" begins the task at once, in place of what runs there. */
  allotTask: (form: Values) => Api.post(`${path}/POST/allotTask`, undefined, { form, showLoading: true }),
};
