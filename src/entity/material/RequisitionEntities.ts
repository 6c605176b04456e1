import { entity, flag, int, listOf, named, raw, text, type RecordOf } from '@/core_kit/json/entity';
import { renamed } from '../fields';
import { MaterialInfoVOSEntity, ReceivingTaskEntity } from './OrderLineEntities';

/** A requisition as it was handed in. */
export const GetMaterialReceiveDetailsEntity = entity({
  orderNo: named('receiveNo', text),
  /** "1" as planned, "2" beyond that. */
  receiveType: text,
  taskNum: text,
  receiveDepartment: text,
  departmentId: text,
  remark: text,
  isDelete: flag,
  /** How its lines were arranged: "0" by tasks, "1" by materials. */
  showType: text,
  tasks: named('taskInfo', listOf(ReceivingTaskEntity)),
});
export type GetMaterialReceiveDetailsEntity = RecordOf<typeof GetMaterialReceiveDetailsEntity>;

/** A requisition from its preparation on. */
export const GetPrepareReceiveDetailsEntity = entity({
  orderNo: named('receiveNo', text),
  receiveType: text,
  receiveDepartment: text,
  applicant: named('applyUserName', text),
  handler: named('prepareName', text),
  receiver: named('receiveName', text),
  remark: text,
  isDelete: flag,
  materials: named('materialInfoVOS', listOf(MaterialInfoVOSEntity)),
});
export type GetPrepareReceiveDetailsEntity = RecordOf<typeof GetPrepareReceiveDetailsEntity>;

const label = {
  materialName: text,
  batchNo: text,
  remark: text,
  materialId: text,
  spec: text,
  isSystem: text,
  unit: text,
  supplier: text,
  amount: text,
  pageAmount: text,
  unitPackages: text,
};
/** A label that belongs to what was prepared for a task. */
export const MaterialLabelListEntity = renamed(
  entity({
    materialNo: named('materialNum', text),
    scanningContent: text,
    labelCode: named('materialLabelCode', text),
    /** Which one it is of those that were printed together. */
    page: int,
    pageAll: named('allPage', int),
    ...label,
  }),
  {
    materialNum: ['materialNo'],
    scanningContent: ['scanContent'],
    materialLabelCode: ['labelCode'],
    allPage: ['pageAll'],
  },
);
export type MaterialLabelListEntity = RecordOf<typeof MaterialLabelListEntity>;
/** The same label as it is saved. */
export const SavedLabelEntity = entity({
  ...label,
  materialNo: text,
  page: raw,
  labelCode: text,
  scanningContent: named('scanContent', text),
});

const share = {
  materialId: text,
  receiveId: text,
  taskNo: text,
  planNo: text,
  productNo: named('partNum', text),
  productName: text,
  machineName: text,
  quantity: named('applyReceiveNum', text),
  /** "1": some of it is recycled. */
  recycleStat: text,
  recycleNum: text,
  prepared: named('actualReceiveNum', text),
  preparedRecycled: named('actualRecycleNum', text),
  /** "0" as much as was asked for, "1" as much as somebody says. */
  receiveWay: text,
  bindingNum: int,
  labels: named('materialLabelList', listOf(MaterialLabelListEntity)),
};
/** What one task gets of a material. */
export const TaskInfoForMaterialVOSEntity = entity(share);
export type TaskInfoForMaterialVOSEntity = RecordOf<typeof TaskInfoForMaterialVOSEntity>;
/** The same, to look at. */
export const GetMaterialPrepareDetailsEntity = entity({ ...share, unit: text });
export type GetMaterialPrepareDetailsEntity = RecordOf<typeof GetMaterialPrepareDetailsEntity>;

/** A material that is being prepared, … */
const preparation = {
  materialId: text,
  materialName: text,
  materialNo: text,
  unit: text,
  quantity: named('applyReceiveNum', text),
  recycleStat: text,
  recycleNum: text,
  prepared: named('actualReceiveNum', text),
};
export const GetReceiveInfoByReceiveIdEntity = entity(preparation);
export type GetReceiveInfoByReceiveIdEntity = RecordOf<typeof GetReceiveInfoByReceiveIdEntity>;
/** … with what each task gets of it. */
export const GetReceiveInfoByTaskNoEntity = entity({
  ...preparation,
  location: text,
  shares: named('taskInfoForMaterialVOS', listOf(TaskInfoForMaterialVOSEntity)),
});
export type GetReceiveInfoByTaskNoEntity = RecordOf<typeof GetReceiveInfoByTaskNoEntity>;
