import { entity, listOf, named, real, text, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';

/** How much the whole plant was in use, in percent, and how that is reckoned. */
export const UseRateHeader = entity({
  useRate: textOrEmpty,
  openRate: textOrEmpty,
  useRateDescribe: textOrEmpty,
  openRateDescribe: textOrEmpty,
});
export type UseRateHeader = RecordOf<typeof UseRateHeader>;

/** One machine over some days. */
export const MachineUseRate = entity({ name: textOrEmpty, useRate: textOrEmpty, color: text });

/** One machine in one shift. */
export const ShiftUseRate = entity({
  name: named('machineName', textOrEmpty),
  shiftType: textOrEmpty,
  useRate: textOrEmpty,
  color: text,
});

/** The colour of the rates from one bound to the next, in percent. */
export const ColorBand = entity({ min: real, max: real, color: text });
export type ColorBand = RecordOf<typeof ColorBand>;

export const UseRateSettings = entity({ valueColors: listOf(ColorBand) });
