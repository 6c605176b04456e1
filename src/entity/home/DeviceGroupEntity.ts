import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A group of machines, by which the machine list can be filtered. */
export const DeviceGroupEntity = entity({ id: text, groupName: text });
export type DeviceGroupEntity = RecordOf<typeof DeviceGroupEntity>;
