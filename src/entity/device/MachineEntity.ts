/*
 * Declares four text fields for a station and hands `renamed` two pairs: title with machineName,
 * titleId with machineId.
 */
import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { renamed } from '../fields';

/** A station of a production line. */
export const MachineEntity = renamed(entity({ title: text, titleId: text, machineId: text, machineName: text }), {
  title: ['machineName'],
  titleId: ['machineId'],
});
export type MachineEntity = RecordOf<typeof MachineEntity>;
