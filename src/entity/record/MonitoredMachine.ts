import { entity, named, text, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';

/** A machine whose shots are recorded, as a choice. */
export const MonitoredMachine = entity({
  title: named('machineName', textOrEmpty),
  titleId: named('machineId', textOrEmpty),
  connectWay: text,
});
export type MonitoredMachine = RecordOf<typeof MonitoredMachine>;
