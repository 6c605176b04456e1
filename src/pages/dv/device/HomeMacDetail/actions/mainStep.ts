import type { TempState } from '@/entity/device/TempState';

/** The step of quality control that must end before anything can be reported; none when the way is free. */
export function mainStep({ deviceFlow, deviceFlowStatus }: Pick<TempState, 'deviceFlow' | 'deviceFlowStatus'>) {
  const { changeMoldStatus, debugStatus, firstCheckStatus } = deviceFlowStatus;
  if (deviceFlow?.openChangeMoldFlow && changeMoldStatus !== '1') return 'changeMold';
  if (deviceFlow?.openChangeMoldFlow && debugStatus !== '1') return 'debug';
  if (deviceFlow?.openFirstCheckFlow && firstCheckStatus !== '1') return 'firstCheck';
  return undefined;
}
