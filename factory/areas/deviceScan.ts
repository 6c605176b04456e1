/*
 * Answers a scanned machine code with the machine's name, number, model and state. The id is
 * looked for in the plants of all types, not only in that of the user, and macType decides whether
 * the main machines or the other machines are searched.
 */
import { get, refuse } from '../area';
import { State } from '../store/Machine';
import { plantTypes } from '../store/Plant';
import { inUsersLanguage } from '../words';

const states = { [State.offline]: '离线', [State.idle]: '空闲', [State.working]: '工作', [State.fault]: '故障' };

export default inUsersLanguage([
  get('v2/GET/scanCodeGetMacId', ({ need, store }) => {
    const id = need('machineId');
    const plants = plantTypes.map((type) => store.plants[type]);
    // Every macType except 0 comes here. The other machines get a fixed status and no statusInt,
    // so a caller cannot count on that field.
    if (need('macType') !== '0') {
      const { no, name, model } =
        plants.flatMap(({ otherMachines }) => otherMachines).find((one) => one.id === id) ?? refuse('设备不存在');
      return { machineId: id, machineNo: no, machineName: name, machineType: model, status: '正常' };
    }
    const machine = plants.flatMap(({ machines }) => machines).find((one) => one.id === id);
    if (!machine) return refuse('设备不存在');
    return {
      machineId: id,
      machineNo: machine.no,
      machineName: machine.name,
      machineType: machine.model,
      status: states[machine.state],
      statusInt: Number(machine.state),
      connectWay: '1',
      pic: machine.picture,
      isInvalid: 0,
    };
  }),
]);
