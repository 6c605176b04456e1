import { entity, flagOrFalse, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { ProcedureListEntity } from '../task/ProcedureListEntity';
import { TaskInfo } from '../task/TaskModel';
import { PlanWorkTaskEntity } from './ImmAllotPlanTaskEntity';

/** What plans of CNC and assembly plants, and the steps that they consist of, have in common. */
const common = {
  productName: text,
  productId: named('partId', text),
  processRouteId: text,
  processRouteName: text,
  quantity: named('qty', int),
  planStartDate: text,
  planFinishDate: text,
  urgent: flagOrFalse,
  orderNo: text,
  customerName: text,
  productColor: text,
  spec: text,
  comments: text,
  /** Else it can only be deleted. */
  allowEdit: flagOrFalse,
  option1: text,
  option2: text,
  option3: text,
  option4: text,
  option5: text,
  option6: text,
  option7: text,
  option8: text,
  option9: text,
  option10: text,
};

/** A part of a planned product: it is made on a route of its own. */
export const PlanPartEntity = entity({
  productId: named('partId', text),
  productName: text,
  quantity: named('qty', int),
  processRouteId: text,
  processRouteName: text,
});
export type PlanPartEntity = RecordOf<typeof PlanPartEntity>;

export const StepPlanEntity = entity({ ...common, planNo: text, parts: named('childData', listOf(PlanPartEntity)) });
export type StepPlanEntity = RecordOf<typeof StepPlanEntity>;

/** What a CNC plant puts a product together from: how many of it go into one. */
export const BomProductListEntity = entity({ productId: text, productName: text, qty: text });
export type BomProductListEntity = RecordOf<typeof BomProductListEntity>;

/** What one work centre does of a plan; in CNC plants, a single procedure. */
export const ProcessTaskEntity = entity({
  ...common,
  processTaskNo: text,
  workCenterId: text,
  workCenterName: text,
  procedureId: named('processId', text),
  procedureName: named('processName', text),
  /** What machines or production lines have been given of it. */
  allotted: named('allotQty', int),
  machineId: text,
  taskComments: text,
  procedureList: listOf(ProcedureListEntity),
});
export type ProcessTaskEntity = RecordOf<typeof ProcessTaskEntity>;

/** The same in the list of a plan's steps, with the tasks that were made of it. */
export const AllottedStepEntity = entity({
  processTaskId: text,
  name: text,
  productNo: text,
  url: named('productPic', text),
  allProductPic: text,
  urgent: flagOrFalse,
  /** "0" to be scheduled, "1" scheduled, "2" completed, "3" partly scheduled */
  planState: named('allotStatus', text),
  plannedQuantity: named('qty', text),
  assignedAmount: named('allotQty', text),
  contentList: listOf(TaskInfo),
  /** CNC plants are asked for them step by step. */
  taskList: listOf(PlanWorkTaskEntity),
});
export type AllottedStepEntity = RecordOf<typeof AllottedStepEntity>;
