import { Navigator } from '@/core_kit/pages/Navigator';

export const goPlanListPage = () => Navigator.push('/PlanListPage');

export interface ImmPlanDetailArgs {
  planId: string | null;
  isHasBOM: boolean;
  isChangeProduct: boolean;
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
  planId: string;
  isCanEdit?: boolean;
  allocated?: boolean;
  noRoute?: boolean;
}
export const goPlanDetailAssemblyPage = ({
  planId,
  isCanEdit = true,
  allocated = false,
  noRoute = false,
}: AssemblyPlanDetailArgs) => Navigator.push('/PlanDetailAssemblyPage', { planId, isCanEdit, allocated, noRoute });

/** Gives a new plan to machines, in place of the form that has made it. */
export const goOffAllotTaskPage = (args: {
  planId: string | null;
  planNo: string | null;
  distributableQuantity: string | null;
}) => Navigator.replace('/AllotTaskPage', args);
/** The same for a plan of several parts, each with a plan of its own. */
export const goOffPlanAllotListPage = (args: { planId: string | null; isHasBOM: true; urgent: boolean }) =>
  Navigator.replace('/PlanAllotListIMMPage', args);
