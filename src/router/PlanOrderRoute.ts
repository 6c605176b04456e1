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
