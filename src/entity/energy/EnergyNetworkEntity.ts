import { entity, int, listOf, orNull, text, type RecordOf } from '@/core_kit/json/entity';

const unit = { nodeId: text, name: text };
/** `linked` is "1" as long as the node is heard, and empty where nobody knows. */
const node = { ...unit, linked: text };
/** A smart meter, or an area of them. The name is that of the machine that it measures, or of the area's summary meter. */
const meter = { ...node, quantity: text, nodeType: text, relativeEquipmentId: text, relativeEquipmentName: text };
const MeterEntity = entity(meter);
export type MeterEntity = RecordOf<typeof MeterEntity>;

/** A part of a supply system. Each kind says some of this. */
const UnitEntity = entity({
  ...unit,
  quantity: text,
  currentTemperature: text,
  settingTemperature: text,
  currentPressure: text,
  status: text,
});
export type UnitEntity = RecordOf<typeof UnitEntity>;

const air = { ...node, supplyPressure: text, ventTemperature: text };
const AirUnitEntity = entity(air);
export type AirUnitEntity = RecordOf<typeof AirUnitEntity>;

/** All that measures or supplies energy in a plant. */
export const EnergyNetworkEntity = entity({
  smartElectMeter: orNull(
    entity({ onlineCount: int, offlineCount: int, child: listOf(entity({ ...meter, child: listOf(MeterEntity) })) }),
  ),
  waterElectricitySystem: orNull(
    entity({
      systemList: listOf(
        entity({
          ...node,
          coldWater: orNull(UnitEntity),
          iceWater: orNull(UnitEntity),
          electMeter: listOf(UnitEntity),
          waterMeter: listOf(UnitEntity),
          backwaterTempMeter: listOf(UnitEntity),
        }),
      ),
    }),
  ),
  airSupplySystem: orNull(entity({ systemList: listOf(entity({ ...air, gasSystemList: listOf(AirUnitEntity) })) })),
  materialSupplySystem: orNull(
    entity({
      systemList: listOf(
        entity({ ...node, dryMachine: listOf(UnitEntity), feedBin: listOf(UnitEntity), pumpUnit: listOf(UnitEntity) }),
      ),
    }),
  ),
});
export type EnergyNetworkEntity = RecordOf<typeof EnergyNetworkEntity>;
