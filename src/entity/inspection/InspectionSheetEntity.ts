import { entity, intOrZero, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CheckItemEntity, OptionEntity } from '../check/CheckItemEntity';
import { inspected } from './InspectionEntity';

/** A piece that is inspected; it has items of its own. */
export const RootNodeCheckItemEntity = entity({ inspectionRecordId: text });
export type RootNodeCheckItemEntity = RecordOf<typeof RootNodeCheckItemEntity>;

const DefectiveRecordListEntity = entity({
  defectiveRecordId: text,
  defectiveNum: text,
  defectiveReasonId: text,
  defectiveReasonName: text,
});

/** The sheet of an inspection. */
export const InspectionSheetEntity = entity({
  ...inspected,
  productPic: named('imgKey', text),
  planCheckTime: named('timeInspection', text),
  taskNo: text,
  procedureId: named('processId', text),
  /** What the sheet was made from. */
  templateId: text,
  machineId: named('macId', text),
  mouldId: named('moldId', text),
  productId: text,
  /** The kind of the pages that show the machine's process parameters. */
  machineCtrlType: text,
  inspectionTotalCount: intOrZero,
  inspectionDoneCount: intOrZero,
  /** The verdict on the whole sheet, and what it can be. */
  conclusionId: text,
  conclusionName: text,
  optionalConclusion: listOf(OptionEntity),
  remarks: text,
  checkNumber: text,
  /** How many pieces are inspected, were good, and were not. */
  inspectionNum: text,
  standardNum: text,
  defectiveNum: text,
  defectiveRecordList: listOf(DefectiveRecordListEntity),
  /** "1": of each item it says how many pieces were found so or so. */
  spotCheck: text,
  /** "1": the server has to be asked who may change an item. */
  hasPermission: text,
  pieces: named('rootNodeCheckItemGroup', listOf(RootNodeCheckItemEntity)),
  /** Items that the plant has added to the sheet itself. */
  custom: listOf(CheckItemEntity),
});
export type InspectionSheetEntity = RecordOf<typeof InspectionSheetEntity>;
