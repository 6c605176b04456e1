import { Navigator } from '@/core_kit/pages/Navigator';
import type { MaterialOrder } from '@/entity/material/MaterialOrderEntities';
import type { MaterialInfoEntity } from '@/entity/material/OrderLineEntities';
import type { MaterialReturn } from '@/entity/material/orderStates';

export const goMaterialReturnHomePage = () => Navigator.push('/MaterialReturn');

/** Corrects the return with this id, or makes a new one. True when it was sent. */
export const goMaterialReturnAddAndModifyPage = (id?: string | null) =>
  Navigator.push('/MaterialReturnAddAndModify', { id }) as Promise<true | undefined>;

export interface ReturnArgs {
  id: string | null;
  /** What shows of it depends on how far it has come. */
  status?: MaterialReturn;
  /** It can be deleted, if the server agrees. */
  isShowDelete?: boolean;
}
/** True when it was deleted. */
export const goMaterialReturnDetail = (args: ReturnArgs) =>
  Navigator.push('/MaterialReturnDetail', args) as Promise<true | undefined>;
export const goMaterialReturnDetailInfo = (data: MaterialInfoEntity) => Navigator.push('/MaterialReturnDetailInfo', { data });

/** Lets the user say what the inspection has found. True when it is saved. */
export const goMaterialReturnFillConclusion = (data: MaterialOrder) =>
  Navigator.push('/MaterialReturnFillConclusion', { data }) as Promise<true | undefined>;
/** Lets the user say where the store has put the material. True when it is saved. */
export const goMaterialReturnStorage = (data: MaterialOrder) =>
  Navigator.push('/MaterialReturnStorage', { data }) as Promise<true | undefined>;
