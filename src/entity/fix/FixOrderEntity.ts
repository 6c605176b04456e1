import { entity, int, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';

/** The order to repair a machine or a mould, as the repairer fills it in. */
export const FixOrderEntity = entity({
  applyId: text,
  isSuspend: text,
  systemType: text,
  fixDeviceId: text,
  fixDeviceName: text,
  fixMoldId: text,
  fixMoldName: text,
  mainFixManId: text,
  mainFixMan: text,
  fixObjId: text,
  fixObj: text,
  questionTypeId: text,
  questionType: text,
  fixResultId: text,
  fixResultName: text,
  helpFixMan: listOf(entity({ fixManId: text, fixManName: text })),
  fixStartTime: text,
  fixEndTime: text,
  fixCase: text,
  cost: text,
  note: text,
  fixImg: text,
  productId: text,
  productNum: text,
  customs: listOf(CustomEntity),
});
export type FixOrderEntity = RecordOf<typeof FixOrderEntity>;

/** A spare part that a repair or a maintenance has used. */
export const UsedSparePart = entity({ spareId: text, spareName: text, useQuantity: int, unit: text, objectState: text });
export type UsedSparePart = RecordOf<typeof UsedSparePart>;
