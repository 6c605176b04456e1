import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A machine of the partner's, as its service knows it by the code on it. */
export const ServicedMachineEntity = entity({
  machineId: named('machineID', text),
  machineNumber: text,
  machineModel: text,
  dateOfProduction: text,
  /** Where the service lists it. */
  listingId: named('ccbmid', text),
  workCode: named('WORKCODE', text),
  plant: named('fenchang', text),
  ipd: named('XIPD', text),
  /** Whose it is. */
  companyId: named('accountid', text),
  account: text,
  accountName: text,
  address: text,
  customerService: named('CustomerService', text),
  serviceAgenciesId: named('serviceAgenciesID', text),
  serviceAgenciesName: text,
  salesOrgName: text,
});
export type ServicedMachineEntity = RecordOf<typeof ServicedMachineEntity>;
