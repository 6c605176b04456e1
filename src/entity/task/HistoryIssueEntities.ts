import { entity, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

// What has gone wrong with a product or its mould before, as lists show it.

/** A repair of the mould that has ended. */
export const EndedMoldFixEntity = entity({
  recordId: text,
  mouldName: named('moldName', text),
  number: text,
  picUrl: text,
  allMoldPic: text,
  faultObject: text,
  questionType: text,
  faultPhenomenon: text,
  applyMan: text,
  /** "0" or nothing: the plant repaired without a process then. */
  processAtCreationTime: text,
});
export type EndedMoldFixEntity = RecordOf<typeof EndedMoldFixEntity>;

/** Products that were not as they should be. */
export const UnqualifiedListEntity = entity({
  unqualifiedId: text,
  productName: text,
  productNum: text,
  productPic: text,
  machineName: text,
  createUserName: text,
  createTime: text,
  type: named('unqualifiedTypeDesc', text),
  defects: named('defectiveDetail', listOf(entity({ defective: text, defectiveNum: int }))),
  /** 1: its applicant has taken it back. */
  isRevoke: int,
});
export type UnqualifiedListEntity = RecordOf<typeof UnqualifiedListEntity>;
