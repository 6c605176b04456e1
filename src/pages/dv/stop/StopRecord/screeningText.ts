/*
 * Turns the screening rules into one line of text: first the length of the stops, then the
 * reasons. The texts are read at each call, so they must be loaded by then.
 */
import type { GetShutdownScreeningEntity } from '@/entity/stop/GetShutdownScreeningEntity';
import { S } from '@/resources/S';

/** Says in a line which stops are listed. */
export function screeningTextOf(screening: GetShutdownScreeningEntity | null) {
  const { quality_rule_time, no_limit, larger_text, smaller_text, minute_text, stop_reason, filtered, fill, not_fill_text } =
    S.loaded;
  // Null is treated as a screening without rules, which gives no limit and all reasons.
  const { lowerStopTime: lower, upperStopTime: upper, isSelectAll, stopReasonList } = screening ?? {};
  let duration = no_limit;
  // The limits 5 and 30 give "5~30minutes" in English; 5 alone gives "Greater than5minutes".
  if (lower && upper) duration = `${lower}~${upper}${minute_text}`;
  else if (lower) duration = larger_text + lower + minute_text;
  else if (upper) duration = smaller_text + upper + minute_text;
  // An empty list reads as all reasons, even when isSelectAll is '0'.
  const reasons = isSelectAll === '0' && stopReasonList?.length ? filtered : `${fill}+${not_fill_text}`;
  return `${quality_rule_time} ${duration} | ${stop_reason} ${reasons}`;
}
