/*
 * Maps a repair application from JSON to a record, for a machine or for a mould. Both entities
 * spread the same `fields` and differ only in the keys behind `objId` and `objName`.
 */
import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';

const fields = {
  recordId: text,
  systemType: text,
  emergencyDegreeId: text,
  emergencyDegree: text,
  fixObjId: named('failureObjectId', text),
  fixObj: named('failureObject', text),
  questionTypeId: text,
  questionType: text,
  recommendFixManId: named('recommendedRepairmanId', text),
  recommendFixMan: named('recommendedRepairman', text),
  applyName: text,
  badStartTime: text,
  expectRepairEndTime: text,
  faultPhenomenon: named('faultDescription', text),
  note: text,
  imgNote: text,
  fixNum: text,
  productId: text,
  productNum: text,
  customs: listOf(CustomEntity),
};

/** An application for a repair, as it was handed in: to hand it in again. */
export const FixApplyEntity = {
  device: entity({ ...fields, objId: named('errorDeviceId', text), objName: named('errorDevice', text) }),
  mold: entity({ ...fields, objId: named('errorMoldId', text), objName: named('errorMold', text) }),
};
/**
 * Derived from `device` but fits `mold` records too: `errorDeviceId` and `errorMoldId` both become
 * `objId`, with the same field type.
 */
export type FixApplyEntity = RecordOf<typeof FixApplyEntity.device>;
