import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

// What a new inspection is for, step by step.

export const GetDeviceSimpleInfoEntity = entity({ ...choosable('deviceId', 'deviceName'), devicePic: text });
export const GetTasksOnMacEntity = entity({
  ...choosable('taskNo', 'productName'),
  planNo: text,
  /** "0" waits, "1" in production, "2" produced */
  taskStatus: text,
  productPic: text,
  allProductPic: text,
});
export const ListProcessByTaskNoEntity = entity({
  ...choosable('processId', 'processName'),
  procedureNo: named('processNo', text),
  processType: text,
  workCenterName: text,
  /** "1": the product has a template of this kind for it. */
  isOwn: text,
});
export const GetPatrolTemplateEntity = entity({
  ...choosable('templateId', 'templateName'),
  /** "1": it was made for the product. */
  owner: text,
});

export type GetDeviceSimpleInfoEntity = RecordOf<typeof GetDeviceSimpleInfoEntity>;
export type GetTasksOnMacEntity = RecordOf<typeof GetTasksOnMacEntity>;
export type ListProcessByTaskNoEntity = RecordOf<typeof ListProcessByTaskNoEntity>;
export type GetPatrolTemplateEntity = RecordOf<typeof GetPatrolTemplateEntity>;
