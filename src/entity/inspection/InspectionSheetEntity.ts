import { entity, int, intOrZero, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { judgedSheet } from '../check/JudgedSheet';
import { inspected } from './InspectionEntity';

/** A piece that is inspected; it has items of its own. */
export const RootNodeCheckItemEntity = entity({ inspectionRecordId: text });
export type RootNodeCheckItemEntity = RecordOf<typeof RootNodeCheckItemEntity>;

const DefectiveRecordListEntity = entity({
  defectiveRecordId: text,
  defectiveNum: int,
  defectiveReasonId: text,
  defectiveReasonName: text,
});

/** The sheet of an inspection. */
export const InspectionSheetEntity = entity({
  ...inspected,
  ...judgedSheet,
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
  defectiveRecordList: listOf(DefectiveRecordListEntity),
  /** "1": the server has to be asked who may change an item. */
  hasPermission: text,
  pieces: named('rootNodeCheckItemGroup', listOf(RootNodeCheckItemEntity)),
});
export type InspectionSheetEntity = RecordOf<typeof InspectionSheetEntity>;
