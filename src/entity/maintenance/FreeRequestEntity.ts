import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A machine's free maintenance by the partner firm, as the plant has asked for it. */
export const FreeRequestEntity = entity({
  id: named('caseID', text),
  machineNo: named('machineEquipmentCode', text),
  orderNo: named('indName', text),
  /** A code of the firm's, and what it means. */
  status: text,
  statusValue: text,
  createdDate: text,
  description: text,
});
export type FreeRequestEntity = RecordOf<typeof FreeRequestEntity>;

/** All that was written down of it. */
export const FreeRequestDetailEntity = entity({
  serviceOrderNo: text,
  machineEquipmentCode: text,
  corporateName: text,
  repairAddress: text,
  otherContacts: text,
  otherTel: text,
  faultDescription: text,
  /** The addresses of its pictures, joined by commas. */
  pictures: named('wdfwqdz', text),
});
export type FreeRequestDetailEntity = RecordOf<typeof FreeRequestDetailEntity>;
