import { entity, intOrZero, text } from '@/core_kit/json/entity';
import { Api, type RequestOptions } from '../Api';

/** What the tabs of the home shell offer. */
export const WorkApi = {
  /** How many workflow items wait for the user. */
  getProcessQty: (options?: RequestOptions) =>
    Api.get('processHandle/v3/GET/getProcesseQty', entity({ qtyToBeProcessed: intOrZero }), {
      showErrorMsg: false,
      ...options,
    }),

  /** The functions that the user may use, as ids joined by commas. */
  getTableAppSort: (options?: RequestOptions) =>
    Api.get('v2/GET/getTableAppSort', entity({ workAppIdSort: text, manageAppIdSort: text }), options),

  /** The same as lists, which are empty when the server does not answer. */
  async getFunctionIds(options?: RequestOptions) {
    const { data } = await WorkApi.getTableAppSort(options);
    return { workIds: data?.workAppIdSort?.split(',') ?? [], manageIds: data?.manageAppIdSort?.split(',') ?? [] };
  },

  /** Which services the factory has beside those that all have. */
  getDiscoveryAppSort: (options?: RequestOptions) =>
    Api.get('v2/GET/getDiscoveryAppSort', entity({ discoveryAppIdSort: text }), {
      showLoading: true,
      showErrorMsg: false,
      ...options,
    }),
};
