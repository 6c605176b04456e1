import { AccountUtils } from '@/account/AccountUtils';
import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';
import { Api, type RequestOptions } from '../Api';

const RandomCodeEntity = entity({ uin: text });
const LoginEntity = entity({
  userImage: named('UserImage', text),
  realName: named('RealName', text),
  key: text,
  job: text,
  gender: text,
  userId: text,
  phone: text,
  isBindWx: text,
});
export type LoginEntity = RecordOf<typeof LoginEntity>;
const SetCurrentConnectFacEntity = entity({ userId: text, userName: text, userAreaCode: text, phonePlace: text });

/** Signing in at the chosen factory's server. */
export const LoginApi = {
  /** A code that goes into the next login's digest, and into no other. */
  randomCode: (phone: string) => Api.get('v2/GET/RandomCode', RandomCodeEntity.list, { query: { PhoneNumber: phone } }),

  login: (
    systemType: string | null,
    who: { LoginCode: string; PhoneNumber: string; PassWord: string } | { loginType: '1'; thirdParams: string },
  ) =>
    Api.post('v2/POST/Login', LoginEntity.list, {
      form: { localphone: 'LoginCode' in who ? '' : null, ...who, deviceId: AccountUtils.getPushDeviceId(), systemType },
    }),

  /** Connects the user to a factory: the one whose server is given, else the one already chosen. */
  setCurrentConnectFac: (factoryId: string | null, key: string | null, serverIp = '', options?: RequestOptions) =>
    Api.post(serverIp.replace(/[^/]$/, '$&/') + 'v2/POST/setCurrentConnectFac', SetCurrentConnectFacEntity, {
      form: { key, factoryId },
      showLoading: true,
      showLoadingDelay: 0,
      ...options,
    }),

  registerPush: (deviceId: string) => Api.post('v2/POST/registerPush', undefined, { form: { deviceId }, showErrorMsg: false }),
};
