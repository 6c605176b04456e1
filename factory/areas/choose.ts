import { type Call, get } from '../area';
import { type Machine, State } from '../store/Machine';
import { others } from './deviceScan';

const other = others.map(({ machineId, machineNo, machineName }, n) => ({
  machineId,
  machineSN: machineNo,
  machineName,
  underRepair: n,
  underMaintain: 0,
}));

const monitored = (machine: Machine) => ({
  machineId: machine.id,
  machineName: machine.name,
  machineSN: `SB-${machine.id}`,
  machineType: machine.model,
  picUrl: machine.picture,
  underRepair: machine.state === State.fault ? 1 : 0,
  underMaintain: 0,
});

const lines = ({ plant }: Call) => plant.machines.map(monitored);

export default [
  get('v2/GET/getDeviceListChoose', ({ store, params }) => ({
    monitor: store.plants.IMM.machines.map((machine, n) => ({
      ...monitored(machine),
      associatedMold: params.moldId && machine.task?.mould?.id === params.moldId ? 1 : 0,
      ctrlManuf: n % 3 ? '' : 'Sigmatek',
      connectWay: n % 3 ? '1' : '5',
    })),
    other,
  })),
  get('nimbra_cnc_info_manage/v1/{cnc,assembly}/GET/getDeviceListChoose', (call) => ({ monitor: lines(call), other })),
  get('nimbra_cnc_info_manage/v1/assembly/GET/getProductionLineByQuery', (call) =>
    lines(call).map((line, n) => ({ ...line, relevanceTdDocRoute: n % 4 === 1 ? 1 : 0 })),
  ),
];
