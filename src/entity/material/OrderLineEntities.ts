import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

// The tasks of an order, and what each of them gets or gives back.

const material = { materialId: text, materialName: text, materialNo: text, unit: text };

/** A material of a requisition. */
export const MaterialInfoVOSEntity = entity({
  ...material,
  /** How much is asked for, … */
  quantity: named('applyReceiveNum', text),
  recycleNum: text,
  /** "1": some of it is recycled. */
  recycleStat: text,
  /** … and how much was prepared. */
  prepared: named('actualReceiveNum', text),
  preparedRecycled: named('actualRecycleNum', text),
  location: text,
  /** How much the task has not got yet. */
  open: named('notReceiveNum', text),
  recycleProportion: text,
});
export type MaterialInfoVOSEntity = RecordOf<typeof MaterialInfoVOSEntity>;

/** A task that gets material. */
export const ReceivingTaskEntity = entity({
  taskNo: text,
  productName: text,
  productNo: named('partNum', text),
  planNo: text,
  machineName: text,
  unit: text,
  open: named('notReceiveNum', text),
  quantity: named('applyReceiveNum', text),
  recycleStat: text,
  recycleNum: text,
  recycleProportion: text,
  materials: named('materialInfoVOS', listOf(MaterialInfoVOSEntity)),
});
export type ReceivingTaskEntity = RecordOf<typeof ReceivingTaskEntity>;

const returningTask = {
  taskNo: text,
  productName: text,
  productNo: text,
  planNo: text,
  machineName: text,
  quantity: named('actualReturnNum', text),
  batchNo: text,
  unit: text,
};

/** A material that is returned. */
export const MaterialInfoEntity = entity({
  ...material,
  /** How much could be returned, … */
  open: named('canReturnNum', text),
  batchNo: text,
  /** … how much is, and how much of that the store has taken in. */
  quantity: named('actualReturnNum', text),
  stored: named('allStorageNum', text),
  seatNum: text,
  storageRemark: text,
  /** Where it comes from, on the page of the order. */
  tasks: named('taskInfo', listOf(entity(returningTask))),
});
export type MaterialInfoEntity = RecordOf<typeof MaterialInfoEntity>;

/** A task that gives material back. */
export const ReturningTaskEntity = entity({ ...returningTask, materials: named('materialInfo', listOf(MaterialInfoEntity)) });
export type ReturningTaskEntity = RecordOf<typeof ReturningTaskEntity>;
