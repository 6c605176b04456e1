import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

/** What the partner's service was asked to do. */
export const RepairServiceRecordEntity = entity({
  id: named('caseID', text),
  orderNo: named('IndName', text),
  machineNo: named('machineEquipmentCode', text),
  /** Of repairs, commissionings, maintenances and complaints. */
  kind: named('caseType', text),
  /** A code of the service's, and what it means: in Chinese, whatever the user's language. */
  status: text,
  statusValue: text,
  sourceValue: text,
  createdDate: text,
  description: text,
  engineer: named('mainPersonal', text),
  engineerPhone: named('mainPhone', text),
});
export type RepairServiceRecordEntity = RecordOf<typeof RepairServiceRecordEntity>;

/** All that was written down of it. */
export const ServiceOrderEntity = entity({
  serviceOrderNo: text,
  repairTypeValue: text,
  corporateName: text,
  salesOrganizationValue: text,
  machineEquipmentCode: text,
  machineModel: text,
  serviceOrganizationValue: text,
  onSiteContact: text,
  onSiteContactTelephone: text,
  repairAddress: text,
  faultDescription: text,
  pictures: named('wdfwqdz', listOf(entity({ path: text }))),
});
export type ServiceOrderEntity = RecordOf<typeof ServiceOrderEntity>;
