import { entity, flag } from '@/core_kit/json/entity';
import { GetPersonDetailEntity } from '@/entity/me/GetPersonDetailEntity';
import { Api } from '../Api';
import { atOnce } from './atOnce';

/** The signed-in user: the profile, the WeChat account that can sign in, the end of the login. */
export const PersonApi = {
  getPersonDetail: (pid: string | null) => Api.get('v3/GET/getPersonDetail', GetPersonDetailEntity, { query: { pid } }),

  /** Whether the WeChat account of this authorisation belongs to a user already. */
  checkBindWx: (wxId: string) => Api.post('v2/POST/checkBindWx', entity({ isBind: flag }), { form: { wxId }, onlyAsks: true }),
  bindWx: (wxId: string) => Api.post('v2/POST/bindWx', undefined, { form: { wxId }, ...atOnce }),

  exitLogin: () => Api.post('v2/POST/exitLogin', undefined, atOnce),
};
