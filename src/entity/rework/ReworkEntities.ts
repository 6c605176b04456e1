import { entity, type Field, intOrZero, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** The one product that a rework is about. */
export type ReworkedProduct = Record<'reworkId' | 'taskNo' | 'productCode', string | null>;

const common = {
  reworkId: named('repairId', text),
  productName: text,
  productNo: text,
  /** Of the one product that it is about. */
  productCode: text,
  /** The step in which the defect arose. */
  happenProcessName: text,
  createTime: text,
};

/** Products that go back to be repaired, as the lists show them. */
export const RepairRecordVo = entity({
  ...common,
  productPic: text,
  /** Picture keys, joined by commas. */
  allProductPic: text,
  /** One of `ReworkWay`. */
  inputMode: text,
  repairNum: text,
  repairReason: text,
});
export type RepairRecordVo = RecordOf<typeof RepairRecordVo>;

const Listed = entity({ repairRecordVO: listOf(RepairRecordVo) });
/** A page of them; some servers send the bare list. */
export const RemakeListModel: Field<RepairRecordVo[]> = {
  read: (json) => Listed.read(Array.isArray(json) ? { repairRecordVO: json } : json).repairRecordVO ?? [],
  write: RepairRecordVo.list.write,
};

/** Why so many products go back, … */
const RepairReasonEntity = entity({ repairReasonName: text, repairNum: intOrZero });
/** … and what has come of so many. */
const RepairResultEntity = entity({ repairResult: text, repairResultByLanguage: text, resultNum: intOrZero });

export const RemakeDetailsEntity = entity({
  ...common,
  planNo: text,
  taskNo: text,
  remark: text,
  createUserName: text,
  /** The step that the products go back to. */
  returnProcessName: text,
  /** Of a number of products, … */
  repairReason: listOf(RepairReasonEntity),
  repairResult: listOf(RepairResultEntity),
  /** … and of a single one. */
  repairReasonName: text,
  repairResultName: text,
  repairResultId: text,
  /** "1": it is known which material is in the product. */
  isMaterialBind: text,
  repairStartTime: text,
  repairEndTime: text,
  repairUserName: text,
});
export type RemakeDetailsEntity = RecordOf<typeof RemakeDetailsEntity>;

/** What can come of a rework, and why it is one. */
export const OutcomeEntity = entity(choosable('repairResult', 'repairResultByLanguage'));
export const ReasonEntity = entity(choosable('reasonId', 'reasonName'));

/** Material in a product, with the codes of its labels. */
const MaterialBindModel = entity({
  id: text,
  materialName: text,
  materialBindCodes: listOf(entity({ materialOnlyCode: text, /** "1": it was replaced. */ isUpdate: text })),
});
/** What it got in one step. */
export const MaterialInfoModel = entity({ processName: text, processNo: text, materialBindList: listOf(MaterialBindModel) });
export type MaterialInfoModel = RecordOf<typeof MaterialInfoModel>;

/** How a product has passed a station, and what its machines have measured there. */
export const StationInfoModel = entity({
  processName: text,
  processNo: text,
  productCodeBefore: text,
  productCodeAfter: text,
  operatorName: text,
  createDate: text,
  /** "1": it has passed the station once more since, after a repair. */
  disabled: text,
  parameterList: listOf(entity({ machineName: text, dataDetailVOList: listOf(entity({ name: text, value: text })) })),
});
export type StationInfoModel = RecordOf<typeof StationInfoModel>;
