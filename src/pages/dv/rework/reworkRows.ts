import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { RemakeDetailsEntity, ReworkedProduct } from '@/entity/rework/ReworkEntities';
import { S } from '@/resources/S';
import { pushProductDetail } from '@/router/ReworkRoute';
import { detail, type Rows } from '@/ui_kit/DvForm/DvFormEntity';

/** The product that a page was opened for. */
export const productOf = (page: DvPageController<ReworkedProduct>): ReworkedProduct => ({
  reworkId: page.getArgOrParams('reworkId') ?? '',
  taskNo: page.getArgOrParams('taskNo') ?? '',
  productCode: page.getArgOrParams('productCode') ?? '',
});

/** Why a number of products go back. */
function reasonsOf({ repairReason }: RemakeDetailsEntity): Rows {
  const { remake_product, total, total_count_tiao_format } = S.loaded;
  const reasons = repairReason ?? [];
  const sum = reasons.reduce((count, { repairNum }) => count + repairNum, 0);
  const title = `${remake_product} ${total_count_tiao_format.replace('%s', String(reasons.length))}`;
  const rows = reasons.map(({ repairReasonName, repairNum }, n) => [`reason${n}`, detail(repairReasonName, String(repairNum))]);
  return { reasons: detail(title, total + sum), ...Object.fromEntries(rows) };
}

/** Which products go back, and why. `remark` stands before who has said so. */
export function reworkRows(rework: RemakeDetailsEntity, isByCode: boolean, remark: Rows = {}): Rows {
  const t = S.loaded;
  const { productCode } = rework;
  return {
    productName: detail(t.product_name, rework.productName),
    productNo: detail(t.product_no, rework.productNo),
    ...(isByCode
      ? {
          reason: detail(t.remake_reason, rework.repairReasonName),
          code: detail(t.product_code, productCode, { onTap: () => pushProductDetail(rework) }),
        }
      : reasonsOf(rework)),
    planNo: detail(t.plan_no, rework.planNo),
    taskNo: detail(t.task_no, rework.taskNo),
    ...remark,
    time: detail(t.start_time, rework.createTime),
    person: detail(t.produce_person, rework.createUserName),
  };
}

/** The steps that an outcome asks for: where the defect arose, and where the products go back to. The server knows more outcomes than these. */
export function stepsFor(outcomeId: string | null | undefined) {
  const known: Record<string, { happened: boolean; back: boolean }> = {
    合格: { happened: true, back: true },
    无法返修: { happened: true, back: false },
    无需返修: { happened: false, back: false },
  };
  return known[outcomeId ?? ''] ?? { happened: false, back: true };
}
