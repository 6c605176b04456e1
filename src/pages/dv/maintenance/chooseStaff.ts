import { choose } from '@/page_kit/form/choose';
import { S } from '@/resources/S';
import type { ChooseUserArgs } from '@/router/ChooseRoute';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';

/** Who maintains a machine or a mould: at least one person. Whom there is to choose from is asked when the user taps. */
export const chooseStaff =
  (from: () => Pick<ChooseUserArgs, 'chooseMode' | 'businessType'>) => (row: { title: string; value: Choice | null }) =>
    choose.user({
      ...from(),
      ifChooseOnTop: true,
      emptyChooseNeedHint: true,
      emptyChooseHint: S.loaded.choose_maintenance_person_hint,
    })(row);
