import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

const EnergySevenEntity = entity({ day: named('name', text), autoValue: text, noAutoValue: text });

/** The energy that a machine has used: figures in kW·h, shares in per cent, all shown as they come. */
export const EnergyConsumptionEntity = entity({
  driveEnergy: text,
  heatEnergy: text,
  standyEnergy: text,
  autoEnergy: text,
  productEnergy: text,
  /** For each kilogram. */
  specificEnergyConsumption: text,
  heatEnergyRatio: text,
  driveEnergyRatio: text,
  autoEnergyRatio: text,
  noAutoEnergyRatio: text,
  sevenDayData: listOf(EnergySevenEntity),
});
export type EnergyConsumptionEntity = RecordOf<typeof EnergyConsumptionEntity>;
