import { TrialState } from '@/entity/trial/trialStates';
import type { TrialSaving } from '@/network/api/TrialApi';

/** By what the server takes a trial in this state that was changed; each way needs a right of its own, called the same. */
export function savingOf(state?: TrialState): TrialSaving {
  if (state === TrialState.toSubmit) return 'edit';
  return state === TrialState.toReview ? 'waitUpdate' : 'update';
}
