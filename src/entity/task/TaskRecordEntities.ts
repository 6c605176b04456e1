import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** Something that was done with a task. */
export const TaskSingleOperationRecordEntity = entity({
  operationPerson: text,
  operationContent: text,
  remark: text,
  /** The day, and the time of day. */
  timeYM: text,
  timeHM: text,
});
export type TaskSingleOperationRecordEntity = RecordOf<typeof TaskSingleOperationRecordEntity>;

/** A material that a task needs. */
export const TaskDetailMaterialInfoEntity = entity({
  materialId: text,
  materialName: text,
  materialNo: text,
  spec: text,
  /** "0" is to be prepared, "1" is being prepared, "2" is there. */
  status: text,
  shouldPrepareNum: text,
  preparedNum: text,
  returnNum: text,
});
export type TaskDetailMaterialInfoEntity = RecordOf<typeof TaskDetailMaterialInfoEntity>;
