import { AccountUtils } from '@/account/AccountUtils';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { MaterialLabelListEntity } from '@/entity/material/RequisitionEntities';
import type { ApiRequest } from '@/network/Api';
import { type LabelQuery, MaterialLabelApi } from '@/network/api/MaterialLabelApi';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import { otherPlantRefusal } from '@/page_kit/material/scanLabels';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** What a scan has led to: a label that the system has printed, another one, of which only the user knows more, or why it is none. */
type Found = { label: MaterialLabelListEntity } | { isForeign: true } | { refusal: string };

/**
 * Finds out whether a label belongs to a material, and is not among these yet. Nothing when the user changes his mind: he can also give up
 * the wait for the answers.
 */
export async function readLabel(
  page: DvPageController,
  code: string,
  materialId: string | null,
  labels: MaterialLabelListEntity[],
): Promise<Found | undefined> {
  const t = S.loaded;
  // Whoever scans says himself what is wrong.
  const ask = <T>(request: ApiRequest<T>) => untilBack(page.send(request, { showLoading: false, showErrorMsg: false }));

  const printed = ScanParseUtil.parseMaterialLabel(code);
  if (printed && (printed.systemType !== AccountUtils.getSystemType() || !printed.id)) {
    return { refusal: otherPlantRefusal(printed.systemType) ?? t.materialScanError };
  }
  const query: LabelQuery = printed ? { id: printed.id, page: String(printed.page) } : { scanningContent: code };

  const check = await ask(MaterialReceiveApi.checkoutLabel(query, materialId));
  if (!check) return undefined;
  if (check.code !== '1') return { refusal: check.msg || t.response_error_hint };
  const { labelCode, planNo } = check.data ?? {};
  if (!labelCode) return { refusal: t.materialScanError };
  if (labels.some((label) => label.labelCode === labelCode)) return { refusal: t.material_label_has_added_text };
  const question = planNo && t.this_material_label_has_binded_text.replace('%s', planNo);
  if (question && !(await DvDialog.showConfirmDialog(question))) return undefined;

  const answer = await ask(
    MaterialLabelApi.scanLabel(MaterialLabelListEntity, { ...query, mount: printed?.mount, isReady: '1' }),
  );
  if (!answer) return undefined;
  if (answer.code !== '1') return { refusal: answer.msg || t.response_error_hint };
  if (!printed) return { isForeign: true };
  return answer.data ? { label: answer.data } : { refusal: t.materialScanError };
}
