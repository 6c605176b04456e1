/*
 * Writes a chosen factory and its plant types to the account, for both the quiet check and the
 * user's own switch.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { GetCompanySystemTypesEntity } from '@/entity/account/GetCompanySystemTypesEntity';
import type { ServerAddressEntity } from '@/entity/account/ServerAddressEntity';

export function storeChosenFactory({ factoryId, factoryName, areaCode, phonePlace }: ServerAddressEntity) {
  AccountUtils.setAreaCode(areaCode);
  AccountUtils.setPhonePlace(phonePlace);
  AccountUtils.setChosenFactoryName(factoryName);
  AccountUtils.setChosenFactoryId(factoryId);
}

export function storeSystemTypes(types: GetCompanySystemTypesEntity[]) {
  // Types without a code drop out; if none is left, the stored list stays.
  const codes = types.map(({ systemType }) => systemType).filter(Boolean);
  if (codes.length) AccountUtils.setAllSystemTypes(codes.join(','));
}
