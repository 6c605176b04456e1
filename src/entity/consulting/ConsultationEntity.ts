import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** All that is known of a question about the process of a machine. */
export const ConsultationEntity = entity({
  workOrderNo: text,
  /** "1" it has been answered. */
  status: text,
  createUser: text,
  createTime: text,
  machineName: named('deviceName', text),
  materialName: text,
  productName: text,
  machineModel: named('deviceType', text),
  content: text,
  remark: text,
  solution: text,
  /** Where one talks with the service about it. */
  h5Url: text,
});
export type ConsultationEntity = RecordOf<typeof ConsultationEntity>;
