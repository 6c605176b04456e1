import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { StationInfoModel } from '../rework/ReworkEntities';

/** A piece that was found by its code, or a box that pieces were packed into. */
export const ListRetrospectEntity = entity({
  productName: text,
  productNo: text,
  /** None of a box. */
  productCode: text,
  packingCode: text,
  planNo: text,
  orderNo: text,
  taskNo: text,
  machineName: named('macName', text),
  productionTime: text,
  /** "0": in production. */
  status: text,
  productOnlyUUID: text,
});
export type ListRetrospectEntity = RecordOf<typeof ListRetrospectEntity>;

/** Material that was put into the piece. */
export const MaterialBindListEntity = entity({
  materialName: text,
  materialNo: text,
  materialOnlyCode: text,
  spec: text,
  processName: text,
  processNo: text,
  operatorName: text,
  createDate: text,
  /** "1": it has been replaced since, in a repair. */
  disabled: text,
});
export type MaterialBindListEntity = RecordOf<typeof MaterialBindListEntity>;

export const PackingListEntity = entity({
  packingCode: text,
  packingUserName: text,
  packingTime: text,
  packingNum: text,
  /** Of all pieces in the box, joined by commas. */
  productCodes: text,
});
export type PackingListEntity = RecordOf<typeof PackingListEntity>;

export const RepairListEntity = entity({
  repairReasonName: text,
  /** "0" qualified, "1" not, else nothing had to be repaired. */
  repairResultName: text,
  createTime: text,
  createUserName: text,
  repairStartTime: text,
  repairEndTime: text,
  repairUserName: text,
});
export type RepairListEntity = RecordOf<typeof RepairListEntity>;

export const DefectiveListEntity = entity({ defectiveReasonName: text, recordTime: text, operator: text });
export type DefectiveListEntity = RecordOf<typeof DefectiveListEntity>;

/** What a piece has gone through. Only the list is there that was asked for. */
export const DateBackEntity = entity({
  stationInfoList: listOf(StationInfoModel),
  materialBindList: listOf(MaterialBindListEntity),
  packingList: listOf(PackingListEntity),
  repairList: listOf(RepairListEntity),
  defectiveList: listOf(DefectiveListEntity),
});
export type DateBackEntity = RecordOf<typeof DateBackEntity>;
