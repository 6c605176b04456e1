import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** Whether the user wants a machine in the list: "1" shows it. */
export const DeviceShowEntity = entity({ deviceId: text, deviceName: text, show: text });
export type DeviceShowEntity = RecordOf<typeof DeviceShowEntity>;
