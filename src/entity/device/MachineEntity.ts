import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A station of a production line. */
export const MachineEntity = entity({ title: text, titleId: text, machineId: text, machineName: text });
export type MachineEntity = RecordOf<typeof MachineEntity>;
