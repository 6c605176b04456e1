import { entity, text } from '@/core_kit/json/entity';
import { Api, type RequestOptions } from '../Api';

const GetDiscoveryAppSortEntity = entity({ discoveryAppIdSort: text });

export const DiscoveryApi = {
  /** Which services the factory has beside those that all have. */
  getDiscoveryAppSort: (options?: RequestOptions) =>
    Api.get('v2/GET/getDiscoveryAppSort', GetDiscoveryAppSortEntity, { showLoading: true, showErrorMsg: false, ...options }),
};
