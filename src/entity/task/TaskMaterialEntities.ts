import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A task whose material can be handed to another one. */
export const MaterialTaskEntity = entity({
  taskNo: text,
  planNo: text,
  orderNo: text,
  planned: named('shotQty', text),
  finished: named('finishQty', text),
  productNo: text,
  productName: text,
  mouldNo: named('moldNo', text),
  mouldName: named('moldName', text),
  taskComments: text,
});
export type MaterialTaskEntity = RecordOf<typeof MaterialTaskEntity>;

/** A material that a task has received. */
export const TaskMaterialEntity = entity({
  id: named('materialId', text),
  name: named('materialName', text),
  no: named('materialNo', text),
  spec: text,
  unit: text,
  /** How much of it has come, gone to other tasks and gone back to the store. */
  received: named('actualReceiveNum', text),
  transferred: named('actualTransferNum', text),
  returned: named('actualReturnNum', text),
  /** "1": it is offered as chosen. */
  ifOpt: text,
});
export type TaskMaterialEntity = RecordOf<typeof TaskMaterialEntity>;
