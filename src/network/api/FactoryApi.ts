import { GetCompanySystemTypesEntity } from '@/entity/account/GetCompanySystemTypesEntity';
import { ServerAddressEntity } from '@/entity/account/ServerAddressEntity';
import { Api } from '../Api';

/** Where a user who is signed in may go: the connected factory's server knows it. */
export const FactoryApi = {
  serverAddress: (phone: string | null) =>
    Api.get('v1/GET/serverAddress', ServerAddressEntity.list, { query: { phone, comType: 0 } }),

  getCompanySystemTypes: (factoryId: string | null, account: string | null) =>
    Api.get('v2/GET/getCompanySystemTypes', GetCompanySystemTypesEntity.list, { query: { factoryId, account } }),
};
