import { AccountUtils } from '@/account/AccountUtils';
import { entity, listOf } from '@/core_kit/json/entity';
import { ImmAllotPlanDetailEntity } from '@/entity/plan/ImmAllotPlanDetailEntity';
import { ImmAllotPlanTaskEntity } from '@/entity/plan/ImmAllotPlanTaskEntity';
import { newPlanId } from '@/entity/plan/newPlanId';
import { PlanListEntity } from '@/entity/plan/PlanListEntity';
import { Api, type ApiRequest, type GetOptions, type Path, type Values } from '../Api';
import { convert } from '../convert';
import { producePath } from './producePath';

/** Moulding plants put a list of plans into a record. */
const getWrapped = (path: Path, options: GetOptions) =>
  convert(Api.get(path, entity({ planlist: listOf(PlanListEntity) }), options), ({ data, ...rest }) => ({
    ...rest,
    data: data && (data.planlist ?? []),
  }));

/** Which plans a list holds: "0" all, "1" to be scheduled, "2" scheduled, "3" completed, "4" partly scheduled. */
interface PlanQuery {
  state: string | null | undefined;
  /** From day to day. */
  startDate?: string | null;
  endDate?: string | null;
  searchContent?: string | null;
  /** "1": by their start, else by the time when they were made. */
  mode?: '1' | null;
}

export const PlanApi = {
  /** A page of the plant's plans. */
  getPlanList(pageIndex: number, query: PlanQuery): ApiRequest<PlanListEntity[]> {
    const path = producePath('GET/planList', 'v3');
    const options = { query: { pageIndex, ...query } };
    return AccountUtils.isImmMode() ? getWrapped(path, options) : Api.get(path, PlanListEntity.list, options);
  },
  /** The plans for the parts of a plan's product. */
  subPlanList: (planId: string | null) => getWrapped('v1/GET/subPlanList', { query: { planId }, showLoading: true }),
  getPlanDetails: (planId: string | null) => Api.get('v2/GET/getPlanDetails', ImmAllotPlanDetailEntity, { query: { planId } }),
  /** How much of a plan machines have been given. */
  plannedDistribution: (planId: string | null) =>
    Api.get('v2/GET/plannedDistribution', ImmAllotPlanTaskEntity, { query: { planId } }),

  /** Gives the id of the new plan. */
  addPlan: (form: Values) => Api.post('v2/POST/newPlan', newPlanId, { form, showLoading: true }),
  editPlan: (form: Values) => Api.post('v2/POST/editPlan', undefined, { form, showLoading: true, isRepeatable: true }),
  deletePlan: (planId: string | null) =>
    Api.post(producePath('POST/deletePlan'), undefined, { form: { planId }, showLoading: true }),
  /** Deletes some of the plans that a plan is made of; their ids are joined by commas. */
  deleteSubPlan: (parentPlanId: string | null, planId: string) =>
    Api.post('v1/POST/deleteSubPlan', undefined, { form: { parentPlanId, planId }, showLoading: true }),
  /** Gives some of a plan to a machine. Where the task is to begin at once, "9" says that it was made, and why it could not. */
  planAllocation: (form: Values) => Api.post('v2/POST/planAllocation', undefined, { form, showLoading: true }),
};
