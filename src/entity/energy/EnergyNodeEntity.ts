import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** All that is known of a meter, a supply system or a unit of one, most of it under the names by which forms send it. */
export const EnergyNodeEntity = entity({
  organizationName: text,
  /** "EM" is a meter, "WEM" water and electricity, "ACM" compressed air or "AC", if that is read from a PLC, and "AM" material. */
  auxiliaryType: text,
  /** "CWM" and "IWM" are chillers. */
  childAuxiliaryType: text,
  /** "0" for one that is not connected. */
  agreement: text,
  /** "2" for a PLC. */
  collectWay: text,
  stationCode: text,
  ipAddress: text,
  /** "1" for a meter that reports by 4G. */
  accessType: text,
  /** What it reports. */
  typeId: text,
  typeName: text,
  energyType: text,
  energyTypeByLanguage: text,
  parentId: text,
  parentName: text,
  hydroCode: text,
  mutualInductanceRatio: text,
  relativeEquipmentId: text,
  relativeEquipmentName: text,
  currentPressure: text,
  settingPressure: text,
  location: text,
  workShop: text,
  supplier: text,
  supplierContact: text,
  remark: text,
});
export type EnergyNodeEntity = RecordOf<typeof EnergyNodeEntity>;
