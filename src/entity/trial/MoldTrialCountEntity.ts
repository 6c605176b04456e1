import { entity, int, type RecordOf } from '@/core_kit/json/entity';

/** How many mould trials wait in each state. */
export const MoldTrialCountEntity = entity({
  returned: int,
  toBeReviewed: int,
  modelToBeTested: int,
  inTrial: int,
  conclusion: int,
  schedule: int,
  distribute: int,
});
export type MoldTrialCountEntity = RecordOf<typeof MoldTrialCountEntity>;
