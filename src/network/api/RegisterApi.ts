import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { GetCompanySystemTypesEntity } from '@/entity/account/GetCompanySystemTypesEntity';
import { ServerAddressEntity } from '@/entity/account/ServerAddressEntity';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';

/** The path of an operation there: testers may have chosen another server. */
const at = async (path: string) => (await SwitchServerUtil.getDomainServerIp()) + path;

/** The account server: where a user is known before any factory is. */
export const RegisterApi = {
  /** The factories that the user may enter, by phone and the password's digest or by an authorisation of another service. */
  serverAddress: (who: { phone: string; pwd: string } | { loginType: '1'; thirdParams: string }) =>
    Api.get(at('v1/GET/serverAddress'), ServerAddressEntity.list, {
      query: { ...who, comType: 0 } satisfies Values,
    }),

  getCompanySystemTypes: (factoryId: string, account?: string) =>
    Api.get(at('v2/GET/getCompanySystemTypes'), GetCompanySystemTypesEntity.list, {
      query: { factoryId, account },
    }),

  /** Sends a code to the phone by SMS: whoever can read it may set a new password. */
  getVerificationCode: (phone: string, areaCode: string) =>
    Api.get(at('v1/GET/getVerificationCode'), undefined, {
      query: { phone, code: areaCode },
      ...atOnce,
    }),

  /** The password goes as its digest. */
  updatePassword: (form: { phone: string; password: string; verifyCode: string; areaCode: string }) =>
    Api.post(at('v2/POST/updatePassword'), undefined, { form, ...atOnce }),
};
