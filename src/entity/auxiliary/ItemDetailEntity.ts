/*
 * Gives shape to the server's answer about one auxiliary machine: a block on its recent state,
 * groups of titled lines, and temperature curves. Blocks and lists can each be null, so whoever
 * reads a record has to check every level on the way down.
 */
import { entity, flag, listOf, orNull, real, text, type RecordOf } from '@/core_kit/json/entity';

const AuxiliaryEngineRecentInfoEntity = entity({
  /** The key of its picture. */
  auxiliaries: text,
  auxiliaryName: text,
  auxiliaryCondition: text,
  theMostRecentChangeToRecord: text,
  lastTimeRecordWasChanged: text,
  lastAlert: text,
  lastAlarmTime: text,
  showTemperatureLine: flag,
  showReviseRecord: flag,
});

const SubTermEntity = entity({ title: text, content: text });
const AuxiliaryInfoEntity = entity({ groupName: text, subterm: listOf(SubTermEntity) });
export type AuxiliaryInfoEntity = RecordOf<typeof AuxiliaryInfoEntity>;

const TemperatureEntity = entity({ temperatureValue: real, time: text });
export type TemperatureEntity = RecordOf<typeof TemperatureEntity>;
/**
 * Two separate lists, each point with its own time: nothing here makes them equally long or pairs
 * them by index.
 */
const TemperatureLineChartDataEntity = entity({
  setTemperature: listOf(TemperatureEntity),
  actualTemperature: listOf(TemperatureEntity),
});

/** All that is known of one auxiliary machine. */
export const ItemDetailEntity = entity({
  auxiliaryEngineRecentInfo: orNull(AuxiliaryEngineRecentInfoEntity),
  auxiliaryInfo: listOf(AuxiliaryInfoEntity),
  temperatureLineChartData: orNull(TemperatureLineChartDataEntity),
});
export type ItemDetailEntity = RecordOf<typeof ItemDetailEntity>;
