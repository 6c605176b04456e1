/*
 * Combines the plant's switches with the server's done marks into a state for each step. The
 * step's own switch decides first, then its own mark, and last whether the steps before it are
 * complete.
 */
import type { DeviceFlowEntity, DeviceFlowStatusEntity } from '@/entity/device/DeviceFlowEntity';

/** What to show of each step of quality control: "-1" nothing, "1" done, "2" the current step, "0" not yet reachable. */
export function flowSteps(flow: DeviceFlowEntity | null, answer: DeviceFlowStatusEntity): DeviceFlowStatusEntity {
  const { openChangeMoldFlow, openFirstCheckFlow, openInspectionCheckFlow } = flow ?? {};
  const isDone = (step: keyof DeviceFlowStatusEntity) => answer[step] === '1';
  const state = (isOn: boolean | null | undefined, step: keyof DeviceFlowStatusEntity, isReachable: boolean) => {
    // The switch outranks the mark: a step that is done still gives "-1" when its flow is off. A
    // null flow counts as all switches off.
    if (!isOn) return '-1';
    if (isDone(step)) return '1';
    return isReachable ? '2' : '0';
  };
  // A flow that is off holds nothing back: with just the first inspection on, that step is "2"
  // from the start.
  const isMouldReady = !openChangeMoldFlow || (isDone('changeMoldStatus') && isDone('debugStatus'));
  const isFirstChecked = !openFirstCheckFlow || isDone('firstCheckStatus');
  return {
    changeMoldStatus: state(openChangeMoldFlow, 'changeMoldStatus', true),
    debugStatus: state(openChangeMoldFlow, 'debugStatus', isDone('changeMoldStatus')),
    firstCheckStatus: state(openFirstCheckFlow, 'firstCheckStatus', isMouldReady),
    inspectionCheckStatus: state(openInspectionCheckFlow, 'inspectionCheckStatus', isMouldReady && isFirstChecked),
  };
}
