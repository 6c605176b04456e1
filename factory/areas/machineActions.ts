/*
 * Carries out what a user does at a machine: follow it, end its mould change or debugging, and ask
 * why it stands. endStep notes the time of a finished step in the machine's controls, and the
 * mould change has to be noted there before debugging can end.
 */
import { type Call, get, post, refuse } from '../area';
import { stopReasons } from '../store/catalogue';
import { endStop, openStopOf } from '../store/dispatch';
import type { controlSteps } from '../store/Machine';
import { kept } from '../store/Store';
import { followed } from './machineDetail';

/** "1": defective products are weighed, not counted. */
export const defectiveEntry = kept(() => ({ mode: '0' }));

const machineOf = ({ plant, need }: Call, field: string) =>
  plant.machines.find(({ id }) => id === need(field)) ?? refuse('设备不存在');

/** What the machine stood still for ends with it. */
function endStep(call: Call, step: (typeof controlSteps)[number]) {
  const machine = machineOf(call, 'deviceId');
  if (step === 'debugStatus' && !machine.controls.has('changeMoldStatus')) refuse('请先结束换模');
  machine.controls.set(step, call.store.clock.now());
  if (openStopOf(machine)) endStop(machine, call.user);
}

export default [
  post('v2/POST/deviceSpecialAttention', (call) => {
    const { store, user, need } = call;
    // The set holds one text per user and machine, so adding twice changes nothing and other users
    // are not affected.
    const key = `${user.id} ${machineOf(call, 'macId').id}`;
    if (need('isCancel') === '1') followed(store).delete(key);
    else followed(store).add(key);
  }),

  post('changeMold/v2/POST/checkInspectionFlow', (call) => {
    call.need('mode');
    const stop = openStopOf(machineOf(call, 'deviceId'));
    // With no open stop the name is undefined.
    return { stopReasonName: stopReasons(call.store.names, call.type).find(({ id }) => id === stop?.reasonId)?.name };
  }),
  post('changeMold/v1/POST/endChangeMold', (call) => endStep(call, 'changeMoldStatus')),
  post('changeMold/v1/POST/endDebugging', (call) => endStep(call, 'debugStatus')),

  get('v1/GET/getProduceDefectiveEntryMode', ({ store }) => defectiveEntry(store)),
];
