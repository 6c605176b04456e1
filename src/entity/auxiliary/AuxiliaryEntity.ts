import { entity, type Field, named, text, type RecordOf } from '@/core_kit/json/entity';

/** On when the server says "1", and at nothing else. */
const signal: Field<boolean> = { read: (value) => text.read(value) === '1', write: (isOn) => (isOn ? '1' : '0') };

/** What an auxiliary machine reports of itself. Each kind has some of these figures and signals. */
export const AuxiliaryEntity = entity({
  auxiliaryId: named('machineId', text),
  name: named('machineName', text),
  /** See `auxiliaryKinds`. */
  kind: named('deviceType', text),
  kindName: named('deviceTypeName', text),
  state: named('machineState', text),
  faultReason: text,

  settingTemperature: text,
  actualTemperature: text,
  codeWaterTemperature: text,
  coalDischargeTemperature: text,
  returnDischargeTemperature: text,
  /** From which on a dryer gives the alarm. */
  alarmTemp: text,
  /** How long a dryer dries, in minutes. */
  settingTime: text,
  fixedTemp: text,
  fixedForce: text,
  movedTemp: text,
  movedForce: text,
  programName: text,
  produceNumber: text,
  runningCycle: text,
  takeoutTime: text,

  warning: signal,
  trip: signal,
  heat: signal,
  electricHeat1: signal,
  electricHeat2: signal,
  forceFreeze: signal,
  freezePump: signal,
  compressor1: signal,
  compressor2: signal,
  fan: signal,
  middleFan: signal,
  highFan: signal,
  bypass: signal,
  pump: signal,
  pumpReversal: signal,
  coolingValve: signal,
  reliefValve: signal,
  moldCleaningValve: signal,
});
export type AuxiliaryEntity = RecordOf<typeof AuxiliaryEntity>;
