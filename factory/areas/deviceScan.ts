import { get, refuse } from '../area';
import { State } from '../store/Machine';
import { plantTypes } from '../store/Plant';

const states = { [State.offline]: '离线', [State.idle]: '空闲', [State.working]: '工作', [State.fault]: '故障' };

/** What a plant has beside its machines: nothing collects data from it. */
export const others = [
  { machineId: 'O1', machineNo: 'FZ-001', machineName: '螺杆式空压机', machineType: 'GA37', status: '正常' },
  { machineId: 'O2', machineNo: 'FZ-002', machineName: '桥式起重机', machineType: 'LD-5T', status: '正常' },
];

export default [
  get('v2/GET/scanCodeGetMacId', ({ need, store }) => {
    const id = need('machineId');
    if (need('macType') !== '0') return others.find(({ machineId }) => machineId === id) ?? refuse('设备不存在');
    const machine = plantTypes.flatMap((type) => store.plants[type].machines).find((machine) => machine.id === id);
    if (!machine) return refuse('设备不存在');
    return {
      machineId: id,
      machineNo: `SB-${id}`,
      machineName: machine.name,
      machineType: machine.model,
      status: states[machine.state],
      statusInt: Number(machine.state),
      connectWay: '1',
      pic: machine.picture,
      isInvalid: 0,
    };
  }),
];
