import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';

/** One named value of a machine, for one of its axes for instance. */
export const MoreInfoEntity = entity({ name: text, value: text, modifyTime: text });
export type MoreInfoEntity = RecordOf<typeof MoreInfoEntity>;

/** What the controller of a CNC machine reports: `s…` is the spindle, `f…` the feed. */
export const ParamInfoEntity = entity({
  sCurrentValue: text,
  sSetValue: text,
  sSettingRatio: text,
  fCurrentValue: text,
  fSetValue: text,
  fSettingRatio: text,
  productionQuantity: text,
  operationMode: text,
  currentKniveNo: text,
  sMotorTemperature: text,
  coordinate: listOf(MoreInfoEntity),
  servoLoad: listOf(MoreInfoEntity),
  servoMotorTemperature: listOf(MoreInfoEntity),
  spindleRate: text,
  feedRate: text,
  spindlePower: text,
});
export type ParamInfoEntity = RecordOf<typeof ParamInfoEntity>;
