import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';

const BusinessEntity = entity({ systemTypeId: text, systemTypeName: text, systemMachineTypeName: text });

/** A factory that the user may enter. */
export const ServerAddressEntity = entity({
  factoryId: text,
  factoryName: text,
  serverAddress: text,
  factoryLogo: text,
  shortName: text,
  comType: text,
  business: listOf(BusinessEntity),
  largeScreenName: text,
  areaCode: text,
  areaName: text,
  phonePlace: text,
});
export type ServerAddressEntity = RecordOf<typeof ServerAddressEntity>;
