import { AccountUtils } from '@/account/AccountUtils';
import { entity, text } from '@/core_kit/json/entity';
import { LoginEntity } from '@/entity/account/LoginEntity';
import { SetCurrentConnectFacEntity } from '@/entity/account/SetCurrentConnectFacEntity';
import { Api } from '../Api';
import { atOnce } from './atOnce';

/** Signing in at the chosen factory's server. */
export const LoginApi = {
  /** A code that goes into the next login's digest, and into no other. */
  randomCode: (phone: string) => Api.get('v2/GET/RandomCode', entity({ uin: text }).list, { query: { PhoneNumber: phone } }),

  login: (
    systemType: string | null,
    who: { LoginCode: string; PhoneNumber: string; PassWord: string } | { loginType: '1'; thirdParams: string },
  ) =>
    Api.post('v2/POST/Login', LoginEntity.list, {
      form: { localphone: 'LoginCode' in who ? '' : null, ...who, deviceId: AccountUtils.getPushDeviceId(), systemType },
      isRepeatable: true, // a second login harms nobody
    }),

  /** Connects the user to a factory: the one whose server is given, else the one already chosen. */
  setCurrentConnectFac: (factoryId: string | null, key: string | null, serverIp = '') =>
    Api.post(serverIp.replace(/[^/]$/, '$&/') + 'v2/POST/setCurrentConnectFac', SetCurrentConnectFacEntity, {
      form: { key, factoryId },
      ...atOnce,
    }),

  registerPush: (deviceId: string) => Api.post('v2/POST/registerPush', undefined, { form: { deviceId }, showErrorMsg: false }),
};
