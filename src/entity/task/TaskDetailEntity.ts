import { entity, flagOrFalse, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';
import { trueIfMissing } from '../fields';
import { ProcedureListEntity } from './ProcedureListEntity';
import { TaskLinkTypeItemEntity } from './TaskLinkTypeItemEntity';
import { TaskProcessListEntity } from './TaskProcessListEntity';

/** What every plant type tells of a task under the same names. */
const common = {
  productName: text,
  /** Picture keys: the first one, and all with commas between. */
  productPic: text,
  allProductPic: text,
  productId: text,
  haveBom: flagOrFalse,
};

/** A moulding plant's task, with all that its pages and forms show. */
export const ImmTaskDetailEntity = entity({
  ...common,
  taskNo: named('taskNumber', text),
  /** A `TaskStatus`. */
  state: named('orderState', text),
  isSuspended: named('whetherToSuspend', flagOrFalse),
  urgent: flagOrFalse,
  planned: named('planQuantity', int),
  finished: named('finishQuantity', int),
  planId: text,
  planNo: named('planNumber', text),
  orderNo: named('orderNumber', text),
  customerName: text,
  productNo: named('productNumber', text),
  productWeight: text,
  headWeight: text,
  productRemark: text,
  mouldId: named('moldId', text),
  mouldName: text,
  mouldNo: named('mouldNumber', text),
  moldCustomizedStatus: text,
  moldPosition: text,
  /** The core in use. */
  moldInsert: text,
  /** The machines that the mould fits. */
  machineType: text,
  /** Pieces a shot. */
  output: named('singleMoldNo', text),
  machineId: named('macId', text),
  machineName: named('taskMachine', text),
  connectWay: text,
  startTime: named('taskStartTime', text),
  endTime: named('taskEndTime', text),
  materialNo: named('materialNumber', text),
  materialName: text,
  spec: named('specificationModel', text),
  tonerNo: named('colorPowderNumber', text),
  tonerName: named('colorPowderName', text),
  colorId: text,
  color: text,
  /** What has to be fetched of the material, in kilograms. */
  materialQuantity: named('taskSingleAccessVolume', text),
  taskDescription: text,
  planNotes: text,
  /** The remarks of the plan itself, and how much it plans and has left. */
  realPlanNote: text,
  planPlanQty: text,
  noAssignPlanQty: text,
  /** It was made from the trial of a mould, and is changed there. */
  isTestMold: flagOrFalse,
  customVo: listOf(CustomEntity),
});
export type ImmTaskDetailEntity = RecordOf<typeof ImmTaskDetailEntity>;

export const CncTaskDetailEntity = entity({
  ...common,
  taskNo: text,
  state: named('statusCode', text),
  isSuspended: named('stoped', flagOrFalse),
  urgent: flagOrFalse,
  planned: named('shotNum', int),
  finished: named('finishQty', int),
  actInstockNum: text,
  planNo: text,
  orderNo: text,
  customerName: text,
  partId: text,
  productNo: named('partnum', text),
  productRemark: text,
  productColorId: text,
  productColorName: text,
  procedureId: named('processId', text),
  procedureName: named('processName', text),
  procedureNo: named('processNo', text),
  processType: text,
  processRouteId: text,
  programId: text,
  programName: text,
  machineId: text,
  machineName: text,
  taskStartTime: text,
  taskCompTime: text,
  materialId: text,
  materialName: text,
  specificationModel: text,
  taskNote: text,
  planComments: text,
  custom1: text,
  custom2: text,
  custom3: text,
  custom4: text,
  custom5: text,
  custom6: text,
  custom7: text,
  custom8: text,
  custom9: text,
  custom10: text,
});
export type CncTaskDetailEntity = RecordOf<typeof CncTaskDetailEntity>;

/** What an assembly plant's task is to its own page; its forms read another record. */
export const AssyHomeTaskDetailEntity = entity({
  ...common,
  taskNo: text,
  state: named('orderState', text),
  isSuspended: named('stoped', flagOrFalse),
  urgent: flagOrFalse,
  planned: named('planQty', int),
  finished: named('completeQty', int),
  workCenterName: text,
  isreOnlyOneWorkCenter: flagOrFalse,
  taskListContent: listOf(TaskLinkTypeItemEntity),
  taskProcessList: listOf(TaskProcessListEntity),
  processList: listOf(ProcedureListEntity),
});
export type AssyHomeTaskDetailEntity = RecordOf<typeof AssyHomeTaskDetailEntity>;

/** An assembly plant's task as its forms need it. */
export const AssyTaskDetailEntity = entity({
  taskNo: text,
  state: named('statusCode', text),
  isSuspended: named('stoped', flagOrFalse),
  urgent: flagOrFalse,
  planned: named('qty', int),
  finished: named('finishQty', int),
  planNo: named('processTaskNo', text),
  orderNo: text,
  customerName: text,
  productNo: named('partNum', text),
  productName: text,
  productColor: text,
  partId: text,
  processTaskId: text,
  processRouteId: text,
  processRouteName: text,
  workCenterId: text,
  workCenterName: text,
  isOnlyOneWorkCenter: trueIfMissing,
  procedureList: listOf(ProcedureListEntity),
  machineId: text,
  machineName: text,
  taskStartTime: text,
  taskCompTime: text,
  spec: text,
  taskComments: text,
  option1: text,
  option2: text,
  option3: text,
  option4: text,
  option5: text,
});
export type AssyTaskDetailEntity = RecordOf<typeof AssyTaskDetailEntity>;
