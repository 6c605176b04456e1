import { entity, flagOrFalse, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';
import { renamed } from '../fields';

/** What somebody has reported, as lists show it. */
export const ReportRecordEntity = renamed(
  entity({
    recordId: text,
    /** "0" waits to be checked, "1" checked; else it was refused. */
    checkStatus: text,
    reportQualifiedQty: text,
    qtyDefectiveProducts: text,
    productionPersonnel: text,
    reportPerson: text,
    reportingTime: text,
    /** "0" by quantity, "1" by weight, "2" by package */
    entryMode: text,
    taskNo: named('taskNumber', text),
    productName: text,
    machineName: named('macName', text),
  }),
  { reportQualifiedQty: ['qualifiedData'] }, // the history calls it so
);
export type ReportRecordEntity = RecordOf<typeof ReportRecordEntity>;

/** The same with all that was filled in. */
export const GetEmploymentRecordsDetailsEntity = entity({
  productionRecordId: text,
  productionRecordMac: text,
  productionRecordShifts: text,
  productionPersonnel: text,
  productionStaffId: text,
  taskNo: text,
  planNo: text,
  productName: text,
  productNo: text,
  mouldName: named('moldName', text),
  mouldNo: named('moldNo', text),
  spec: text,
  produceDate: text,
  qtyEligible: int,
  qtyDefectiveProducts: int,
  badData: listOf(entity({ badReasonId: text, badReason: text, count: int, weight: text })),
  productWeight: text,
  standardWeight: text,
  defectiveWeight: text,
  unitPackage: int,
  standardPackage: int,
  mantissaPackage: int,
  procedureId: named('processId', text),
  procedureName: named('processName', text),
  note: text,
  customVo: listOf(CustomEntity),
  checkStatus: text,
  entryMode: text,
  pieceWage: text,
  /** The price in steps; it stands in place of the other. */
  slicePieceWage: text,
  isDeletePermissions: flagOrFalse,
  reportPerson: text,
  reportPersonId: text,
  reportDate: text,
  examPerson: text,
  examDate: text,
});
export type GetEmploymentRecordsDetailsEntity = RecordOf<typeof GetEmploymentRecordsDetailsEntity>;

/** A production record in a report about several. */
export const GetBatchDetailsProductionInfoEntity = entity({
  productionRecordId: text,
  machineName: text,
  productName: text,
  planId: text,
  workTime: text,
  /** What the task wants, what has been reported, and what is left of it. */
  shotNum: text,
  standardNum: text,
  remainderNum: text,
  /** The shift. */
  tour: text,
  sortCode: int,
});
export type GetBatchDetailsProductionInfoEntity = RecordOf<typeof GetBatchDetailsProductionInfoEntity>;
