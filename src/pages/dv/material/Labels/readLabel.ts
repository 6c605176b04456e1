import { AccountUtils } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { MaterialLabelListEntity } from '@/entity/material/RequisitionEntities';
import { type LabelQuery, MaterialLabelApi } from '@/network/api/MaterialLabelApi';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import { isSameBag } from '@/page_kit/material/isSameBag';
import { askAbout, otherPlantRefusal } from '@/page_kit/material/scanLabels';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

interface Place {
  materialId: string | null;
  /** Those that some task of the requisition has already. */
  taken: MaterialLabelListEntity[];
  /** Has the user say what is on a label that the system has not printed. */
  describe: () => Promise<MaterialLabelListEntity | undefined>;
}

/** The label that was scanned, or why it does not fit; false when the user does not want it, nothing when that has stayed open. */
export async function readLabel(
  page: DvPageController,
  code: string,
  { materialId, taken, describe }: Place,
): Promise<MaterialLabelListEntity | string | false | undefined> {
  const { materialScanError, material_label_has_added_text, this_material_label_has_binded_text } = S.loaded;
  const printed = ScanParseUtil.parseMaterialLabel(code);
  if (printed && (printed.systemType !== AccountUtils.getSystemType() || !printed.id)) {
    return otherPlantRefusal(printed.systemType) ?? materialScanError;
  }
  const query: LabelQuery = printed ? { id: printed.id, page: String(printed.page) } : { scanningContent: code };

  const check = await askAbout(page, MaterialReceiveApi.checkoutLabel(query, materialId));
  if (check.data === undefined) return check.refusal;
  const { labelCode, planNo } = check.data ?? {};
  if (!labelCode) return materialScanError;
  if (taken.some((label) => isSameBag(label, { page: printed?.page, labelCode }))) return material_label_has_added_text;
  const question = planNo && this_material_label_has_binded_text.replace('%s', planNo);
  if (question && !(await DvDialog.showConfirmDialog(question))) return false;

  const request = MaterialLabelApi.scanLabel(MaterialLabelListEntity, { ...query, mount: printed?.mount, isReady: '1' });
  const known = await askAbout(page, request);
  if (known.data === undefined) return known.refusal;
  return printed ? (known.data ?? materialScanError) : ((await describe()) ?? false);
}
