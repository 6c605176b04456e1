import { FixProcessEntity } from '@/entity/fix/FixProcessEntity';
import { Api, type RequestOptions } from '../Api';

/** Repairs of machines and moulds. */
export const FixApi = {
  getFixProcess: (of: 'device' | 'mold', options?: RequestOptions) =>
    Api.get(`${of}Fix/v2/GET/getFixProcess`, FixProcessEntity, {
      query: { dataType: '2' },
      showLoading: true,
      showLoadingDelay: 0,
      ...options,
    }),
};
