import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';
import { choosable } from '../fields';

const fields = {
  applyId: text,
  isSuspend: text,
  systemType: text,
  mainFixManId: text,
  mainFixMan: text,
  fixObjId: text,
  fixObj: text,
  questionTypeId: text,
  questionType: text,
  fixResultId: text,
  fixResultName: text,
  helpFixMan: listOf(entity(choosable('fixManId', 'fixManName'))),
  fixStartTime: text,
  fixEndTime: text,
  fixCase: text,
  cost: text,
  note: text,
  fixImg: text,
  productId: text,
  productNum: text,
  customs: listOf(CustomEntity),
};

/** The order to repair a machine or a mould, as the repairer fills it in. */
export const FixOrderEntity = {
  device: entity({ ...fields, objId: named('fixDeviceId', text), objName: named('fixDeviceName', text) }),
  mold: entity({ ...fields, objId: named('fixMoldId', text), objName: named('fixMoldName', text) }),
};
export type FixOrderEntity = RecordOf<typeof FixOrderEntity.device>;
