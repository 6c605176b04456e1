import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import { DefectApi } from '@/network/api/DefectApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';

/** What is wrong with products, as tiles. Assembly lines have reasons for each `step`: null as long as it is not chosen. */
export function chooseReason(page: DvPageController, step: () => Choice | null | undefined = () => undefined) {
  const known = new Map<string | null, DropDownItem[]>();
  /** `isTaken` says whether another line has a reason already. */
  return async (isTaken?: (reasonId: string | null) => boolean): Promise<Choice | undefined> => {
    const chosenStep = step();
    if (chosenStep === null) return void DvToast.showNormal(S.loaded.please_choose_procedure_hint);
    const stepId = chosenStep?.id ?? null;
    const reasons = known.get(stepId) ?? (await page.send(DefectApi.getReasons(stepId))).data ?? [];
    if (reasons.length) known.set(stepId, reasons);
    const reason = await DvDialog.showReasonDialog(S.loaded.bad_reason, reasons);
    if (reason && isTaken?.(reason.titleId)) return void DvToast.showNormal(S.loaded.the_same_reason_hint);
    return reason && { id: reason.titleId, name: reason.title };
  };
}
