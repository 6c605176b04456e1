import { ConclusionEntity } from '@/entity/unqualified/ConclusionEntity';
import { Api, type Values } from '../Api';

/** Products that are not as they should be. */
export const UnqualifiedApi = {
  conclusionsDetail: (unqualifiedId: string | null) =>
    Api.get('v1/GET/conclusionsDetail', ConclusionEntity, {
      query: { unqualifiedId },
      showLoading: true,
      showLoadingDelay: 0,
    }),
  /** `onlySave` "0" hands the record on to those who confirm it; `auto` "1" says that nobody has asked for it. */
  saveMeasure: (form: Values & { onlySave: '0' | '1'; auto: '0' | '1' }) => Api.post('v1/POST/saveMeasure', undefined, { form }),
};
