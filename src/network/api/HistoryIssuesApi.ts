import { entity, text } from '@/core_kit/json/entity';
import { DefectRecordsEntity, type DefectRecordEntity } from '@/entity/defect/DefectRecordEntity';
import { EndedMoldFixEntity, UnqualifiedListEntity } from '@/entity/task/HistoryIssueEntities';
import { Api } from '../Api';
import { convert } from '../convert';
import { defectsOf } from './DefectApi';

type Id = string | null;

const isExplained = ({ rejectsReason, rejectsNumber }: DefectRecordEntity) => rejectsReason !== null || rejectsNumber !== null;

/** What has gone wrong with a product or its mould before. */
export const HistoryIssuesApi = {
  /** None, unless the server says of some why they are no good, or how many. */
  getQualityListByProductId: (productId: Id, page: number) => {
    const request = Api.get('v2/GET/getQualityListByProductId', DefectRecordsEntity, { query: { page, productId } });
    return convert(defectsOf(request, page), ({ data, ...rest }) => ({ ...rest, data: data?.some(isExplained) ? data : [] }));
  },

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
