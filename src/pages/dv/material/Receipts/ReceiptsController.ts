import { DvPageController } from '@/core_kit/pages/DvPageController';
import type {
  FindMaterialGetRecordEntity,
  GetReceiveRecordByTaskNoEntity,
} from '@/entity/material/GetReceiveRecordByTaskNoEntity';
import type { ApiRequest } from '@/network/Api';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import { convert } from '@/network/convert';
import { OneRecord } from '@/page_kit/record/OneRecord';

/** The kinds of receipts, as the record of a task tells them apart. */
export const Kind = { received: 0, cameFromTask: 2, wentToTask: 3 } as const;

/** What is known of one material, as if it were all that the task needs. */
const asTaskRecord = (record: FindMaterialGetRecordEntity): GetReceiveRecordByTaskNoEntity => {
  const { materialName, materialNo, events } = record;
  return {
    ...record,
    allProductPic: null,
    materials: [{ ...record, unit: null }],
    events: (events ?? []).map(({ type, ...event }) => ({
      ...event,
      materialName,
      materialNo,
      unit: null,
      kind: type === 1 ? Kind.cameFromTask : Kind.received,
    })),
  };
};

/** What material has come for a task, or how much of one of its materials. */
export class ReceiptsController extends DvPageController<{ taskNo: string | null; materialId: string | null }> {
  readonly record = new OneRecord(this, (): ApiRequest<GetReceiveRecordByTaskNoEntity> => {
    const taskNo = this.getArgOrParams('taskNo') ?? '';
    const materialId = this.getArgOrParams('materialId');
    if (!materialId) return MaterialReceiveApi.getReceiveRecordByTaskNo(taskNo);
    return convert(MaterialReceiveApi.findMaterialGetRecord(taskNo, materialId), ({ data, ...rest }) => ({
      ...rest,
      data: data && asTaskRecord(data),
    }));
  });

  override onInit() {
    void this.record.read();
  }
}
