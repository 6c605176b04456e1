import { entity, flagOrFalse, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { TaskInfo } from '../task/TaskModel';

/** What a machine has been given of a plan. */
export const PlanWorkTaskEntity = entity({
  taskNo: text,
  productName: text,
  /** "0" waits to be checked, "1" checked, "2" in production, "3" produced; each plant type has it in another field. */
  statusCode: text,
  taskState: text,
  taskStatus: text,
  /** "1" is a suspended task, in either field. */
  stoped: text,
  whetherToSuspend: text,
  /** "1" is an urgent task, in either field. */
  urgent: text,
  isPurge: text,
  taskListContent: listOf(TaskInfo),
});
export type PlanWorkTaskEntity = RecordOf<typeof PlanWorkTaskEntity>;

/** How much of a plan has been given to machines, and to which. */
export const ImmAllotPlanTaskEntity = entity({
  planNo: text,
  name: text,
  productNo: text,
  url: text,
  allProductPic: text,
  urgent: flagOrFalse,
  /** "0" to be scheduled, "1" scheduled, "2" completed, "3" partly scheduled */
  planState: text,
  plannedQuantity: text,
  assignedAmount: text,
  distributableQuantity: text,
  contentList: listOf(TaskInfo),
  taskList: listOf(PlanWorkTaskEntity),
});
export type ImmAllotPlanTaskEntity = RecordOf<typeof ImmAllotPlanTaskEntity>;
