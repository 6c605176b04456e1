import { entity, intOrZero, text } from '@/core_kit/json/entity';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { Api } from '../Api';

/** What the tabs of the home shell offer. */
export const WorkApi = {
  /** How many workflow items wait for the user. */
  getProcessQty: () =>
    Api.get('processHandle/v3/GET/getProcesseQty', entity({ qtyToBeProcessed: intOrZero }), {
      showErrorMsg: false,
    }),

  /** The functions that the user may use, as ids joined by commas. */
  getTableAppSort: () => Api.get('v2/GET/getTableAppSort', entity({ workAppIdSort: text, manageAppIdSort: text })),

  /** The same as lists, which are empty when the server does not answer. */
  async getFunctionIds(page: DvPageController) {
    const { data } = await page.send(WorkApi.getTableAppSort());
    return { workIds: data?.workAppIdSort?.split(',') ?? [], manageIds: data?.manageAppIdSort?.split(',') ?? [] };
  },

  /** Which services the factory has beside those that all have. */
  getDiscoveryAppSort: () =>
    Api.get('v2/GET/getDiscoveryAppSort', entity({ discoveryAppIdSort: text }), {
      showLoading: true,
      showErrorMsg: false,
    }),
};
