import { entity, int, text } from '@/core_kit/json/entity';
import { Api, type RequestOptions } from '../Api';

/** Repairs of machines and moulds. */
export const FixApi = {
  /** How the plant repairs: `processType` "0" in one step, without a process; others with one. */
  getFixProcess: (of: 'device' | 'mold', options?: RequestOptions) =>
    Api.get(`${of}Fix/v2/GET/getFixProcess`, entity({ processType: text, fixTotalCount: int }), {
      query: { dataType: '2' },
      showLoading: true,
      showLoadingDelay: 0,
      ...options,
    }),
};
