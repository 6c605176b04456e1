import { type Call, get, post, refuse } from '../area';
import type { Machine } from '../store/Machine';
import { kept } from '../store/Store';
import { flowOf, followed } from './machineDetail';

/** The stops that people have entered, by machine. */
export const enteredStops = kept(() => new Map<Machine, string>());

/** "1": defective products are weighed, not counted. */
export const defectiveEntry = kept(() => ({ mode: '0' }));

const machineOf = ({ plant, need }: Call, field: string) =>
  plant.machines.find(({ id }) => id === need(field)) ?? refuse('设备不存在');

export default [
  post('v2/POST/deviceSpecialAttention', (call) => {
    const { store, user, need } = call;
    const key = `${user.id} ${machineOf(call, 'macId').id}`;
    if (need('isCancel') === '1') followed(store).delete(key);
    else followed(store).add(key);
  }),

  post('changeMold/v2/POST/checkInspectionFlow', (call) => {
    call.need('mode');
    return { stopReasonName: enteredStops(call.store).get(machineOf(call, 'deviceId')) };
  }),
  post('changeMold/v1/POST/endChangeMold', (call) => {
    flowOf(call.store).get(machineOf(call, 'deviceId'))!.add('changeMoldStatus');
  }),
  post('changeMold/v1/POST/endDebugging', (call) => {
    const done = flowOf(call.store).get(machineOf(call, 'deviceId'))!;
    if (!done.has('changeMoldStatus')) refuse('请先结束换模');
    done.add('debugStatus');
  }),

  get('v1/GET/getProduceDefectiveEntryMode', ({ store }) => defectiveEntry(store)),
];
