import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { GetCompanySystemTypesEntity } from '@/entity/home/GetCompanySystemTypesEntity';
import { ServerAddressEntity } from '@/entity/home/ServerAddressEntity';
import { Api, type RequestOptions, type Values } from '../Api';

const atOnce = { showLoading: true, showLoadingDelay: 0 };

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

  /** Sends a code to the phone by SMS: whoever can read it may set a new password. */
  getVerificationCode: async (phone: string, areaCode: string, options?: RequestOptions) =>
    Api.get(`${await SwitchServerUtil.getDomainServerIp()}v1/GET/getVerificationCode`, undefined, {
      query: { phone, code: areaCode },
      ...atOnce,
      ...options,
    }),

  /** The password goes as its digest. */
  updatePassword: async (
    form: { phone: string; password: string; verifyCode: string; areaCode: string },
    options?: RequestOptions,
  ) =>
    Api.post(`${await SwitchServerUtil.getDomainServerIp()}v2/POST/updatePassword`, undefined, { form, ...atOnce, ...options }),
};
