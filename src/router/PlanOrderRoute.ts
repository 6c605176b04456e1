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
export const goPushCncAllotListPage = (planId: string | null) => Navigator.push('/CncAllotListPage', { planId });
export const goPlanAllotListAssemblyPage = (planId: string | null) => Navigator.push('/PlanAllotListAssemblyPage', { planId });
/** The same in place of the form that has made the plan. */
export const goOffPlanAllotListAssemblyPage = (planId: string | null) =>
  Navigator.replace('/PlanAllotListAssemblyPage', { planId });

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

/** What one work centre of an assembly plant does of a plan. */
export const goPlanAllotDetailAssemblyPage = (processTaskId: string | null) =>
  Navigator.push('/PlanAllotDetailAssemblyPage', { processTaskId });
export interface AssemblyAllotArgs {
  processTaskId: string | null;
  /** Nobody else works on the plan: how much is given to a line can be chosen. */
  isOneWorkCenter: boolean;
}
/** Gives it to a production line. */
export const goPlanAddAllotAssemblyPage = (args: AssemblyAllotArgs) => Navigator.push('/PlanAddAllotAssemblyPage', args);

/** Deletes some of the plans that a plan is made of. */
export const goDeleteBomPlanOrderPage = (planId: string | null) => Navigator.push('/DeleteBomPlanOrderPage', { planId });
