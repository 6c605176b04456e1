/*
 * Reads a repair order as one flat record, whether it concerns a machine or a mould. The two
 * entities share `fields` and add the repaired object under common names, so the kind must be
 * known before reading but not afterwards.
 */
import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';

/**
 * A field added here reaches both kinds of order. `mainFixMan` is a single text, while
 * `helpFixMan` is a list of records whose `name` comes from `fixManName`.
 */
const fields = {
  /** Of the machine or the mould. */
  number: text,
  picUrl: text,
  allMoldPic: text,
  systemType: text,

  applyMan: text,
  applyTime: text,
  recommendFixMan: text,
  applyErrorObj: text,
  questionType: text,
  applyErrorView: text,
  applyFixImg: text,

  checkMan: text,
  checkResult: text,
  checkNote: text,

  assignMan: text,
  isExit: text,
  backReason: text,
  assignFixMan: text,
  isAcceptAssign: text,
  refuseReason: text,

  fixStatus: text,
  mainFixMan: text,
  helpFixMan: listOf(entity({ name: named('fixManName', text) })),
  fixObj: text,
  fixQuestionType: text,
  badStartTime: text,
  completionTime: text,
  estimateTime: text,
  fixStartTime: text,
  fixEndTime: text,
  fixResult: text,
  fixProcessDesc: text,
  fixNum: text,
  cost: text,
  sparePartInformation: text,
  note: text,
  imgNote: text,
  productNum: text,
  customs: listOf(CustomEntity),

  checkPerson: text,
  checkTime: text,
};

/** All that is known of an order to repair something: from the application to the confirmation, in the server's words. */
export const FixBaseInfoEntity = {
  device: entity({ ...fields, objId: named('deviceId', text), objName: named('deviceName', text) }),
  mold: entity({ ...fields, objId: named('moldId', text), objName: named('moldName', text) }),
};
/**
 * Holds for `mold` as well, as long as both entities keep the same property names and field types.
 */
export type FixBaseInfoEntity = RecordOf<typeof FixBaseInfoEntity.device>;
