import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** How many backups somebody has made, or a machine has, and when the last one was. */
const category = (id: string, name: string) => entity({ ...choosable(id, name), recentUploadTime: text, processFileQty: text });

export const UploadPersonEntity = category('personId', 'names');
export const DeviceNameEntity = category('deviceId', 'deviceName');
export type CategoryEntity = RecordOf<typeof UploadPersonEntity>;

export const SmartCategoryEntity = entity({ uploadPerson: listOf(UploadPersonEntity), deviceName: listOf(DeviceNameEntity) });
export type SmartCategoryEntity = RecordOf<typeof SmartCategoryEntity>;
