import { entity, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { TaskInfo } from './TaskModel';

/** A task for one of the products that come out of a mould together. */
export const CoproductionTaskEntity = entity({
  id: named('taskNo', text),
  name: named('productName', text),
  productNo: text,
  planNo: text,
  planned: named('planQty', int),
  finished: named('finishQty', int),
  output: text,
  color: text,
  productPic: text,
  /** Picture keys, joined by commas. */
  allProductPic: text,
  taskListContent: listOf(TaskInfo),
});
export type CoproductionTaskEntity = RecordOf<typeof CoproductionTaskEntity>;
