import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

const fields = {
  recordId: text,
  number: text,
  picUrl: text,
  allMoldPic: text,
  systemType: text,
  faultObject: text,
  questionType: text,
  faultPhenomenon: text,
  applyPerson: text,
  applyTime: text,
  applyMan: text,
  reportRepairMan: text,
  reportRepairTime: text,
  fixPerson: text,
  repairMan: text,
  fixStartTime: text,
  fixEndTime: text,
  emergencyLevel: text,
  isEmergencyLevelHighlight: text,
  isHang: text,
  couldCancel: text,
  isCnacel: text,
  processAtCreationTime: text,
  /** Whom and by when the applicant would like. */
  recommendFixMan: text,
  expectRepairEndTime: text,
};

/** A repair in a list; the server names what is repaired in one way for machines, in another for moulds. */
export const FixListEntity = {
  device: entity({ ...fields, objId: named('deviceId', text), objName: named('deviceName', text) }),
  mold: entity({ ...fields, objId: named('moldId', text), objName: named('moldName', text) }),
};
export type FixListEntity = RecordOf<typeof FixListEntity.device>;
