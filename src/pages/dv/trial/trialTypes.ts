import { S } from '@/resources/S';

/** A mould that has been repaired is tried out. */
export const afterRepair = '1';

/** Why a mould is tried out, by the server's codes. */
export function trialTypes() {
  const { new_mold, fix_trial_end, draw_a_design, test_material, engineering_changes } = S.loaded;
  return [new_mold, fix_trial_end, draw_a_design, test_material, engineering_changes].map((name, code) => ({
    id: String(code),
    name,
  }));
}
export const trialTypeOf = (code: string | null) => trialTypes().find(({ id }) => id === code) ?? null;
