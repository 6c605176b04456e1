import { entity, int, listOf, named, orNull, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';
import { LinkFileEntity } from '../LinkFileEntity';

/** Products that are not as they should be, as lists show them. */
export const ListProductDefectiveEntity = entity({
  unqualifiedId: text,
  unqualifiedTypeDesc: text,
  productName: text,
  productNum: text,
  productPic: text,
  allProductPic: text,
  machineName: text,
  defectiveDetail: listOf(entity({ defective: text, defectiveNum: int })),
  createUserId: text,
  createUserName: text,
  createTime: text,
  /** 1: it has come back from the next state. */
  isReturn: int,
  /** 1: its applicant has taken it back. */
  isRevoke: int,
  /** 1: the user is its applicant. */
  isApplyUser: int,
  /** Who is to go on with it, joined by commas. */
  executorId: text,
  executorName: text,
  /** "1": the user may change them. */
  hasPermission: text,
});
export type ListProductDefectiveEntity = RecordOf<typeof ListProductDefectiveEntity>;

/** How many there are in each state. */
export const ProductDefectiveNumEntity = entity({ waitCheck: int, checking: int, waitAnalyse: int, waitConfirm: int });
export type ProductDefectiveNumEntity = RecordOf<typeof ProductDefectiveNumEntity>;

/** One kind of defect: how many pieces have passed after all, and how many have not. */
const DefectLineEntity = entity({
  id: text,
  defectiveId: text,
  defective: text,
  defectiveNum: int,
  standNum: int,
  /** "1": somebody has said so. */
  recordFlag: text,
});
export type DefectLineEntity = RecordOf<typeof DefectLineEntity>;

const ChooseValueEntity = entity({ conclusionId: text, conclusionName: text, conclusionColor: text });
/** A further question that the plant asks of a review. */
export const OtherConclusionEntity = entity({
  conclusionId: text,
  conclusionName: text,
  conclusionContentId: text,
  conclusionContent: text,
  remark: text,
  /** "selectType" or nothing: one of the options; "intType": a number; else a text */
  conclusionChooseValueType: text,
  conclusionChooseValue: listOf(ChooseValueEntity),
  /** "1" */
  isMust: text,
  /** 1: the user may change it. */
  isCanChange: int,
});
export type OtherConclusionEntity = RecordOf<typeof OtherConclusionEntity>;

const CheckInfoEntity = entity({
  resultId: text,
  resultName: text,
  resultContentId: text,
  resultContent: text,
  resultRemark: text,
  resultChooseValue: listOf(ChooseValueEntity),
  otherConclusion: listOf(OtherConclusionEntity),
  linkFile: listOf(LinkFileEntity),
  isCanChange: int,
  unqualifiedDefectiveDetailModels: listOf(DefectLineEntity),
});
const AnalyseInfoEntity = entity({ reason: text, measures: text });

/** What has been decided about them, and what will prevent more. */
export const ConclusionsDetailEntity = entity({
  checkInfo: orNull(CheckInfoEntity),
  analyseInfo: orNull(AnalyseInfoEntity),
  unqualifiedDefectiveDetailModels: listOf(DefectLineEntity),
  customs: listOf(CustomEntity),
});
export type ConclusionsDetailEntity = RecordOf<typeof ConclusionsDetailEntity>;

/** All that is known of them. */
export const ProductDefectiveDetailEntity = entity({
  unqualifiedNo: text,
  unqualifiedType: text,
  unqualifiedTypeDesc: text,
  planNo: text,
  orderNo: text,
  orderNum: text,
  machineId: text,
  machineName: text,
  productId: text,
  productNum: text,
  productName: text,
  mouldId: named('moldId', text),
  moldNum: text,
  mouldName: named('moldName', text),
  spec: text,
  materialNo: text,
  materialName: text,
  customerName: text,
  defectiveDetail: listOf(DefectLineEntity),
  produceDate: text,
  tourId: text,
  tour: text,
  departmentId: text,
  department: text,
  linkFile: listOf(LinkFileEntity),
  remark: text,
  checkInfo: orNull(CheckInfoEntity),
  analyseInfo: orNull(AnalyseInfoEntity),
  confirmInfo: orNull(entity({ confirmUserId: text, confirmUserName: text, confirmResult: text, confirmTime: text })),
  customs: listOf(CustomEntity),
  /** "1": they also stand among the defects of their task. */
  isRecord: text,
  /** "1" */
  isApplyUser: text,
});
export type ProductDefectiveDetailEntity = RecordOf<typeof ProductDefectiveDetailEntity>;
