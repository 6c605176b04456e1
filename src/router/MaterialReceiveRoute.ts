import { Navigator } from '@/core_kit/pages/Navigator';
import type { MaterialInfoVOSEntity } from '@/entity/material/OrderLineEntities';
import type { MaterialReceive } from '@/entity/material/orderStates';
import type { GetReceiveInfoByReceiveIdEntity, MaterialLabelListEntity } from '@/entity/material/RequisitionEntities';

export const goMaterialReceiveHomePage = () => Navigator.push('/MaterialReceive');

export interface RequisitionFormArgs {
  /** The requisition to correct; without it, a new one is made. */
  id?: string | null;
  /** What a new one begins as: "1" as planned, "2" beyond that. */
  receiveType?: string | null;
}
/** Holds what the requisition is that was sent: "1" as planned, "2" beyond that. */
export const goMaterialReceiveAddAndModifyPage = (args: RequisitionFormArgs) =>
  Navigator.push('/MaterialReceiveAddAndModify', args) as Promise<{ type: string | null } | undefined>;

export interface RequisitionArgs {
  id: string | null;
  /** What shows of it depends on how far it has come. */
  status?: MaterialReceive;
  /** It is prepared by scanning labels. */
  isScan?: boolean;
  /** It can be deleted, if the server agrees. */
  isShowDelete?: boolean;
}
/** True when it was deleted. */
export const goMaterialReceiveDetail = (args: RequisitionArgs) =>
  Navigator.push('/MaterialReceiveDetail', args) as Promise<true | undefined>;

export interface OrderedMaterialArgs {
  data: MaterialInfoVOSEntity;
  /** The requisition. */
  id: string | null;
  isScan: boolean;
  /** It has been prepared. */
  isForPrepare: boolean;
}
export const goMaterialDetail = (args: OrderedMaterialArgs) => Navigator.push('/MaterialDetail', args);

/** True when the whole requisition has been prepared. */
export const goMaterialReceiveForPrepareAddPage = (id: string | null, isScan: boolean) =>
  Navigator.push('/MaterialReceiveForPrepareAdd', { id, isScan }) as Promise<true | undefined>;

export interface PreparationArgs {
  id: string | null;
  materialId: string | null;
  isScan: boolean;
  /** All materials of the requisition: "Next" leads through them. */
  list: GetReceiveInfoByReceiveIdEntity[];
}
/** True when something was saved. */
export const goMaterialReceiveForPrepareInfoAddPage = (args: PreparationArgs) =>
  Navigator.push('/MaterialReceiveForPrepareInfoAdd', args) as Promise<true | undefined>;

/** What the labels are on, and for which task of a requisition. */
export interface LabelledMaterial {
  taskNo: string | null;
  materialId: string | null;
  materialNo: string | null;
  materialName: string | null;
  unit: string | null;
}
export interface LabelsArgs extends Partial<LabelledMaterial> {
  data: MaterialLabelListEntity[];
  /** Those of the other tasks, on the same material: none of them can be added. */
  others?: MaterialLabelListEntity[];
  canEdit: boolean;
  receiveId?: string | null;
  /** The scanner is there at once. */
  isScanning?: boolean;
}
/** True when they were saved. */
export const goMaterialReceiveBarCodePage = (args: LabelsArgs) =>
  Navigator.push('/MaterialReceiveBarCode', args) as Promise<true | undefined>;

export interface LabelFormArgs extends LabelledMaterial {
  /** What the label says to a scanner. */
  scanningContent: string | null;
  /** It can't be one of these. */
  others: MaterialLabelListEntity[];
  /** The server knows it already. */
  isEdit: boolean;
}
export const goMaterialReceiveBarCodeInfoPage = (args: LabelFormArgs) =>
  Navigator.push('/MaterialReceiveBarCodeInfo', args) as Promise<MaterialLabelListEntity | undefined>;
