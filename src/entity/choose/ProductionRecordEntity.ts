import { entity, type Entity, listOf, named, readRows, text, type RecordOf } from '@/core_kit/json/entity';
import { TaskInfo } from '../task/TaskModel';

const Fields = entity({
  productionRecordId: text,
  taskNumber: text,
  machineName: named('macName', text),
  shift: text,
  /** As in #1890ff, or with the opacity first. */
  shiftColor: text,
  /** "0" waits for production, "1" in production, "2" completed */
  productionStatus: text,
  productionFinishTime: text,
  productName: text,
  productColor: text,
  planNo: text,
  orderNo: text,
  specification: text,
  picUrl: text,
  /** The keys of all pictures of the product, joined by commas. */
  allProductPic: text,
  productionQty: text,
  taskQty: text,
  productQty: text,
  reportedQty: text,
  productionReportedQty: text,
  recentReportQty: text,
  recentQualifiedQty: text,
  recentInferiorQty: text,
  mouldName: named('moldName', text),
  mouldNo: named('moldNo', text),
  singleModeOutput: text,
  procedureId: named('processId', text),
  procedureNo: named('processNo', text),
  procedureName: named('processName', text),
  processType: text,
  workCenterName: text,
  actInstockNum: text,
  /** What the plant wants to see of it, in moulding plants. */
  contentList: listOf(TaskInfo),
});
export type ProductionRecordEntity = RecordOf<typeof Fields>;

/** Lists of moulding plants call the id `recordId`. */
function read(json: unknown) {
  const record = Fields.read(json);
  record.productionRecordId ??= text.read((json as { recordId?: unknown }).recordId);
  return record;
}
/** What a machine or a line has made in a shift, and what has been reported of it. */
export const ProductionRecordEntity: Entity<ProductionRecordEntity> = {
  ...Fields,
  read,
  list: { ...Fields.list, read: (json) => readRows(json, read) },
};
