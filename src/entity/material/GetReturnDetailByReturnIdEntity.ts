import { entity, flag, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { MaterialInfoEntity, ReturningTaskEntity } from './OrderLineEntities';

/** An order to bring material back, with all that has become of it. */
export const GetReturnDetailByReturnIdEntity = entity({
  orderNo: named('returnNo', text),
  /** Why, by its id. */
  reason: named('returnReason', text),
  taskNum: text,
  applicant: named('createUserName', text),
  remark: text,
  /** What comes back, all tasks together. */
  materials: named('materialInfo', listOf(MaterialInfoEntity)),
  inspector: named('checkUserName', text),
  result: text,
  /** Keys in the object store. */
  pics: listOf(text),
  checkRemark: text,
  storekeeper: named('storageUserName', text),
  tasks: named('taskInfo', listOf(ReturningTaskEntity)),
  isDelete: flag,
});
export type GetReturnDetailByReturnIdEntity = RecordOf<typeof GetReturnDetailByReturnIdEntity>;
