import { entity, text } from '@/core_kit/json/entity';
import { DefectRecordsEntity } from '@/entity/defect/DefectRecordEntity';
import { listOrNone } from '@/entity/fields';
import { EndedMoldFixEntity, UnqualifiedListEntity } from '@/entity/task/HistoryIssueEntities';
import { Api } from '../Api';
import { convert } from '../convert';
import { defectsOf } from './DefectApi';

type Id = string | null;

/** What has gone wrong with a product or its mould before. */
export const HistoryIssuesApi = {
  /** None, unless the server says of them why they are no good, and how many. */
  getQualityListByProductId(this: void, productId: Id, page: number) {
    const request = Api.get('v2/GET/getQualityListByProductId', DefectRecordsEntity, { query: { page, productId } });
    const explained = convert(request, ({ data, ...rest }) => ({
      ...rest,
      data: data && { ...data, dataArray: data.rejectsList?.length ? data.dataArray : [] },
    }));
    return defectsOf(explained);
  },

  /** How the plant repairs the mould. */
  getMoldFixProcess: (mouldId: Id) =>
    Api.get('moldFix/v2/GET/getFixProcess', entity({ processType: text }), {
      query: { moldId: mouldId, dataType: '0' },
      headers: { button: 'moldResumeAuditor' },
    }),
  getFinishedMoldFixList: (mouldId: Id, processType: Id, pageIndex: number) =>
    Api.get('moldFix/v2/GET/getFinishedMoldFixList', listOrNone(EndedMoldFixEntity), {
      query: { moldId: mouldId, processType, pageIndex },
    }),

  listProductDefectiveByProduct: (productId: Id, page: number) =>
    Api.get('v1/GET/listProductDefectiveByProduct', UnqualifiedListEntity.list, {
      query: { page, productId: productId || null },
    }),
};
