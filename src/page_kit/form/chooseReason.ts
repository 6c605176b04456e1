import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { DefectApi } from '@/network/api/DefectApi';
import { S } from '@/resources/S';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';
import { choose } from './choose';

/** What is wrong with products, as tiles. Assembly lines have reasons for each `step`: null as long as it is not chosen. */
export function chooseReason(page: DvPageController, step: () => Choice | null | undefined = () => undefined) {
  const ofStep = (id: string | null) => choose.tile(S.loaded.bad_reason, () => page.send(DefectApi.getReasons(id)));
  const known = new Map<string | null, ReturnType<typeof ofStep>>();
  return async (): Promise<Choice | undefined> => {
    const chosen = step();
    if (chosen === null) return void DvToast.showNormal(S.loaded.please_choose_procedure_hint);
    const id = chosen?.id ?? null;
    const chooseOne = known.get(id) ?? ofStep(id);
    known.set(id, chooseOne);
    return chooseOne();
  };
}
