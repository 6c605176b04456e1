/*
 * Decides which pages a plan in the list leads to, for its details and for its allotment.
 * `planPages` looks up the account's system type in a table of functions, each of which turns a
 * row of the list into the arguments of that plant's pages. The assembly entry alone uses the list
 * page it is given, to look up a plan's route and to ask for the user's rights.
 */
import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import type { PlanListEntity } from '@/entity/plan/PlanListEntity';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import {
  goIMMPlanDetailPage,
  goPlanAllotListIMMPage,
  goPlanDetailAssemblyPage,
  goPushCncPlanDetailPage,
  goStepAllotListPage,
} from '@/router/PlanRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { PlanListController } from './PlanListController';

/** Where a plan leads. What the pages are closed with says whether something has changed. */
export interface PlanPages {
  detail: (plan: PlanListEntity) => Promise<unknown>;
  /** Gives it to machines. */
  allotment: (plan: PlanListEntity) => Promise<unknown>;
}

/**
 * Only the exact value '0' means not allotted; a missing state counts as allotted.
 */
const isAllotted = ({ state }: PlanListEntity) => state !== '0';

/** An assembly plan cannot be scheduled before it has a route, which lists don't tell: whoever may edit plans can give it one. */
async function scheduleAssembly(plan: PlanListEntity, page: PlanListController) {
  const { planId } = plan;
  const details = await lookUp(page, StepPlanApi.getDetails(planId));
  // Without the details it is unknown whether a route exists, so no page opens.
  if (!details) return undefined;
  if (details.data?.processRouteId) return goStepAllotListPage(planId);
  // The right is asked for only after the user has agreed to add a route. If either answer is no,
  // nothing opens and the result is undefined.
  const adds = (await DvDialog.showConfirmDialog(S.loaded.plan_no_add_process_msg)) && (await page.rights.may('edit'));
  return adds ? goPlanDetailAssemblyPage({ planId, allocated: isAllotted(plan), noRoute: true }) : undefined;
}

/**
 * The `Record` type makes the compiler ask for an entry whenever a system type is added.
 */
const pages: Record<SystemType, (page: PlanListController) => PlanPages> = {
  IMM: () => ({
    // The product may be changed only while nothing is allotted: 500 planned with 500 open gives
    // true, 500 with 300 open gives false. The `Boolean` check is needed because two missing
    // quantities would also be equal.
    detail: ({ planId, isSubProducts, plannedQuantity, unallocatedQty }) =>
      goIMMPlanDetailPage({
        planId,
        isHasBOM: isSubProducts,
        isChangeProduct: Boolean(plannedQuantity) && plannedQuantity === unallocatedQty,
        isNoEditItem: false,
      }),
    allotment: ({ planId, isSubProducts, urgent }) => goPlanAllotListIMMPage({ planId, isHasBOM: isSubProducts, urgent }),
  }),
  CNC: () => ({
    detail: ({ planId, state, isSubProducts }) =>
      goPushCncPlanDetailPage({ planId, status: state ?? undefined, isBom: isSubProducts }),
    allotment: ({ planId, isSubProducts }) => goStepAllotListPage(planId, isSubProducts),
  }),
  ASSEMBLY: (page) => ({
    detail: (plan) => goPlanDetailAssemblyPage({ planId: plan.planId, allocated: isAllotted(plan) }),
    allotment: (plan) => scheduleAssembly(plan, page),
  }),
};

export const planPages = (page: PlanListController) => pages[AccountUtils.getSystemType()](page);
