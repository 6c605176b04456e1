import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { GetCompanySystemTypesEntity } from '@/entity/home/GetCompanySystemTypesEntity';
import { ServerAddressEntity } from '@/entity/home/ServerAddressEntity';
import { Api, type Values } from '../Api';

/** The account server: where a user is known before any factory is. */
export const RegisterApi = {
  /** The factories that the user may enter, by phone and the password's digest or by an authorisation of another service. */
  serverAddress: async (who: { phone: string; pwd: string } | { loginType: '1'; thirdParams: string }) =>
    Api.get(`${await SwitchServerUtil.getDomainServerIp()}v1/GET/serverAddress`, ServerAddressEntity.list, {
      query: { ...who, comType: 0 } satisfies Values,
    }),

  getCompanySystemTypes: async (factoryId: string, account?: string) =>
    Api.get(`${await SwitchServerUtil.getDomainServerIp()}v2/GET/getCompanySystemTypes`, GetCompanySystemTypesEntity.list, {
      query: { factoryId, account },
    }),
};
