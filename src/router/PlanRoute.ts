import { AccountUtils } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';

const addPages = { IMM: '/IMMPlanAddPage', CNC: '/CncAddPlanPage', ASSEMBLY: '/PlanAddAssemblyPage' };

export const goPlanListPage = () => Navigator.push('/PlanListPage');

// What all of these are closed with says whether something has changed.

/** The plan is gone: pages that are about it close as well. */
export const planDeleted = 'planDeleted';

export const goPlanAddPage = () => Navigator.push(addPages[AccountUtils.getSystemType()]);

export interface ImmPlanDetailArgs {
  planId: string | null;
  /** It is made of plans for the parts of its product. */
  isHasBOM: boolean;
  /** No machine has been given any of it yet. */
  isChangeProduct: boolean;
  /** The page only shows it. */
  isNoEditItem: boolean;
}
export const goIMMPlanDetailPage = (args: ImmPlanDetailArgs) => Navigator.push('/IMMPlanDetailPage', args);

export interface CncPlanDetailArgs {
  planId: string | null;
  status?: string;
  isBom?: boolean;
  isNoEdit?: boolean;
}
export const goPushCncPlanDetailPage = ({ isNoEdit = false, ...plan }: CncPlanDetailArgs) =>
  Navigator.push('/CncPlanDetailPage', { ...plan, isNoEdit });

export interface AssemblyPlanDetailArgs {
  planId: string | null;
  isCanEdit?: boolean;
  /** Machines have been given some of it: its route stays. */
  allocated?: boolean;
  /** It is opened to be given its route. */
  noRoute?: boolean;
}
export const goPlanDetailAssemblyPage = ({
  planId,
  isCanEdit = true,
  allocated = false,
  noRoute = false,
}: AssemblyPlanDetailArgs) => Navigator.push('/PlanDetailAssemblyPage', { planId, isCanEdit, allocated, noRoute });

/** How a plan, or each of those that it is made of, has been given to machines. */
export interface PlanAllotListArgs {
  planId: string | null;
  isHasBOM: boolean;
  urgent: boolean;
}
export const goPlanAllotListIMMPage = (args: PlanAllotListArgs) => Navigator.push('/PlanAllotListIMMPage', args);
/** The same in place of the form that has made the plan. */
export const goOffPlanAllotListIMMPage = (args: PlanAllotListArgs) => Navigator.replace('/PlanAllotListIMMPage', args);

/** How the steps of a CNC or assembly plan, or those of its parts, have been given to machines. */
const stepListPage = (hasParts: boolean) =>
  hasParts ? '/CncBomAllotListPage' : AccountUtils.isCncMode() ? '/CncAllotListPage' : '/PlanAllotListAssemblyPage';
export const goStepAllotListPage = (planId: string | null, hasParts = false) =>
  Navigator.push(stepListPage(hasParts), { planId });
/** The same in place of the form that has made the plan. */
export const goOffStepAllotListPage = (planId: string | null, hasParts: boolean) =>
  Navigator.replace(stepListPage(hasParts), { planId });

/** Gives some of a plan to a machine. */
export interface AllotTaskArgs {
  planId: string | null;
  planNo: string | null;
  /** How much of it no machine has been given yet. */
  distributableQuantity: string | null;
}
export const goIMMAllotTaskPage = (args: AllotTaskArgs) => Navigator.push('/AllotTaskPage', args);
/** The same in place of the form that has made the plan. */
export const goOffIMMAllotTaskPage = (args: AllotTaskArgs) => Navigator.replace('/AllotTaskPage', args);

/** One step of a CNC or assembly plan. */
export const goPlanStepPage = (processTaskId: string | null) =>
  Navigator.push(AccountUtils.isCncMode() ? '/CncProcessDetailPage' : '/PlanAllotDetailAssemblyPage', { processTaskId });
export interface StepAllotArgs {
  processTaskId: string | null;
  /** Nobody else works on the plan: how much is given to a production line can be chosen. */
  isOneWorkCenter: boolean;
}
/** Gives it to a machine or a production line. */
export const goStepAllotPage = (args: StepAllotArgs) =>
  Navigator.push(AccountUtils.isCncMode() ? '/CncAllotDetailPage' : '/PlanAddAllotAssemblyPage', args);

/** Deletes some of the plans that a plan is made of. */
export const goDeleteBomPlanOrderPage = (planId: string | null) => Navigator.push('/DeleteBomPlanOrderPage', { planId });
