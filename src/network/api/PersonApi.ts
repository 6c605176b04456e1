import { entity, flag } from '@/core_kit/json/entity';
import { GetPersonDetailEntity } from '@/entity/home/GetPersonDetailEntity';
import { Api, type RequestOptions } from '../Api';

const atOnce = { showLoading: true, showLoadingDelay: 0 };

/** The signed-in user: the profile, the WeChat account that can sign in, the end of the login. */
export const PersonApi = {
  getPersonDetail: (pid: string | null, options?: RequestOptions) =>
    Api.get('v3/GET/getPersonDetail', GetPersonDetailEntity, { query: { pid }, ...options }),

  /** Whether the WeChat account of this authorisation belongs to a user already. */
  checkBindWx: (wxId: string, options?: RequestOptions) =>
    Api.post('v2/POST/checkBindWx', entity({ isBind: flag }), { form: { wxId }, showLoading: true, ...options }),
  bindWx: (wxId: string, options?: RequestOptions) =>
    Api.post('v2/POST/bindWx', undefined, { form: { wxId }, ...atOnce, ...options }),

  exitLogin: () => Api.post('v2/POST/exitLogin', undefined, atOnce),
};
