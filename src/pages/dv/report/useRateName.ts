import { AccountUtils } from '@/account/AccountUtils';
import type { UseRateType } from '@/network/api/UseRateApi';
import { S } from '@/resources/S';

/** How much of the time machines work; or "1": are switched on. */
export function useRateName(type: UseRateType) {
  const { device_use_rate, production_line_utilization_rate, power_on_use_rate } = S.loaded;
  if (type === '1') return power_on_use_rate;
  return AccountUtils.isAssembleMode() ? production_line_utilization_rate : device_use_rate;
}
