import { entity, flagOrFalse, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { TaskInfo } from '../task/TaskModel';

/** A plan in a list. */
export const PlanListEntity = entity({
  planId: text,
  name: text,
  productName: text,
  productNo: text,
  /** The key of a picture, … */
  url: text,
  /** … and those of all, joined by commas. */
  allProductPic: text,
  urgent: flagOrFalse,
  /** "0" to be scheduled, "1" scheduled, "2" completed, "3" partly scheduled */
  state: text,
  /** The state of a part's plan: "0" to be scheduled, "1" partly scheduled, "2" scheduled, "3" in production, "4" completed */
  planState: text,
  /** It is made of plans for the parts of its product. */
  isSubProducts: flagOrFalse,
  plannedQuantity: text,
  /** What no machine has been given yet. */
  unallocatedQty: text,
  contentList: listOf(TaskInfo),
});
export type PlanListEntity = RecordOf<typeof PlanListEntity>;
