import { entity, intOrZero, text } from '@/core_kit/json/entity';
import { Api } from '../Api';
import { convert } from '../convert';

/** What the tabs of the home shell offer. */
export const WorkApi = {
  /** How many workflow items wait for the user. */
  getProcessQty: () =>
    Api.get('processHandle/v3/GET/getProcesseQty', entity({ qtyToBeProcessed: intOrZero }), {
      showErrorMsg: false,
    }),

  /** The functions that the user may use, as ids joined by commas. */
  getTableAppSort: () => Api.get('v2/GET/getTableAppSort', entity({ workAppIdSort: text, manageAppIdSort: text })),

  /** The same as lists. */
  getFunctionIds: () =>
    convert(WorkApi.getTableAppSort(), ({ data, ...answer }) => ({
      ...answer,
      data: { workIds: data?.workAppIdSort?.split(',') ?? [], manageIds: data?.manageAppIdSort?.split(',') ?? [] },
    })),

  /** Which services the factory has beside those that all have. */
  getDiscoveryAppSort: () =>
    Api.get('v2/GET/getDiscoveryAppSort', entity({ discoveryAppIdSort: text }), {
      showLoading: true,
      showErrorMsg: false,
    }),
};
