import { AccountUtils } from '@/account/AccountUtils';
import type { TaskEntity } from '@/entity/device/HomeMacDetailEntity';

const numberOf = (text: string | null) => Number(text) || 0;

/** How far a task is, in percent, and how far it should be where the plant plans that. */
export function progressOf({ planQty, finishQty, planShouldFinishQty, finishPercent, theoryFinishPercent }: TaskEntity) {
  const ofPlan = (count: string | null) => (numberOf(planQty) > 0 ? (numberOf(count) * 100) / numberOf(planQty) : 0);
  if (AccountUtils.isCncMode()) return { value: numberOf(finishPercent), planned: numberOf(theoryFinishPercent) };
  return { value: ofPlan(finishQty), planned: AccountUtils.isImmMode() ? undefined : ofPlan(planShouldFinishQty) };
}

/** Seconds as minutes, with two decimals at most. */
export function secondToMin(seconds: string | null) {
  if (!seconds) return seconds;
  const minutes = Math.round(Number(seconds) / 0.6) / 100;
  return Number.isNaN(minutes) ? null : String(minutes);
}
