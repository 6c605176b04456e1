import { entity, text } from '@/core_kit/json/entity';
import {
  DefectPageEntity,
  EndedMoldFixEntity,
  UnqualifiedListEntity,
  type DefectEntity,
} from '@/entity/task/HistoryIssueEntities';
import { Api, type ApiRequest } from '../Api';
import { convert } from '../convert';

type Id = string | null;

/** What has gone wrong with a product or its mould before. */
export const HistoryIssuesApi = {
  getQualityListByProductId: (productId: Id, page: number): ApiRequest<DefectEntity[]> =>
    convert(Api.get('v2/GET/getQualityListByProductId', DefectPageEntity, { query: { page, productId } }), (response) => {
      const { currentPage, generalPage, dataArray, rejectsList } = response.data ?? DefectPageEntity.read({});
      const none = { rejectsReason: null, rejectsNumber: null };
      return {
        ...response,
        currentPage: currentPage ?? page,
        generalPage: generalPage ?? page,
        data: rejectsList?.length ? (dataArray ?? []).map((defect, i) => ({ ...defect, ...(rejectsList[i] ?? none) })) : [],
      };
    }),

  /** How the plant repairs the mould. */
  getMoldFixProcess: (moldId: Id) =>
    Api.get('moldFix/v2/GET/getFixProcess', entity({ processType: text }), {
      query: { moldId, dataType: '0' },
      headers: { button: 'moldResumeAuditor' },
    }),
  getFinishedMoldFixList: (moldId: Id, processType: Id, pageIndex: number) =>
    Api.get('moldFix/v2/GET/getFinishedMoldFixList', EndedMoldFixEntity.list, { query: { moldId, processType, pageIndex } }),

  listProductDefectiveByProduct: (productId: Id, page: number) =>
    Api.get('v1/GET/listProductDefectiveByProduct', UnqualifiedListEntity.list, {
      query: { page, productId: productId || null },
    }),
};
