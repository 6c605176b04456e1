import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';
import { choosable } from '../fields';

const fields = {
  systemType: text,
  mainFixManId: text,
  mainFixMan: text,
  emergencyDegreeId: text,
  emergencyDegree: text,
  fixObjId: text,
  fixObj: text,
  questionTypeId: text,
  questionType: text,
  fixStartTime: text,
  fixEndTime: text,
  fixResultId: text,
  fixResult: text,
  fixNum: text,
  helpFixMan: listOf(entity(choosable('personId', 'personName'))),
  badStartTime: text,
  faultDescription: text,
  fixProgramme: text,
  cost: text,
  sparePartInformation: text,
  note: text,
  fixImg: text,
  fixEndImg: text,
  productId: text,
  productNum: text,
  customs: listOf(CustomEntity),
};

/** A repair that was entered in one step. */
export const FixRecordEntity = {
  device: entity({ ...fields, objId: named('fixDeviceId', text), objName: named('fixDeviceName', text) }),
  mold: entity({ ...fields, objId: named('fixMoldId', text), objName: named('fixMoldName', text) }),
};
export type FixRecordEntity = RecordOf<typeof FixRecordEntity.device>;
