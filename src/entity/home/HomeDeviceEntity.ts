import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A machine of the machine list. The user's display settings decide what T1, T2 and T3 say. */
export const HomeDeviceEntity = entity({
  machineName: named('deviceName', text),
  machineId: named('deviceId', text),
  /** "0" offline, "1" idle, "2" working, "3" fault */
  deviceState: text,
  T1: text,
  T2: text,
  T3: text,
  productImg: text,
  /** Picture keys, joined by commas. */
  allProductPic: text,
  productName: text,
  finishNumber: text,
  planNumber: text,
  /** In seconds. */
  cyclePeriod: text,
  isSigmatek: text,
  /** In percent. */
  completionRate: text,
  productColor: text,
  taskWorkNum: text,
  urgent: text,
  pic: text,
  machineType: named('macType', text),
  motorStatus: text,
  electricHeatStatus: text,
  moldAdjustStatus: text,
  isFourG: text,
  standardCycle: text,
});
export type HomeDeviceEntity = RecordOf<typeof HomeDeviceEntity>;
