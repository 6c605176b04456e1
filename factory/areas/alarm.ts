import { type Call, get, Page } from '../area';
import { minute, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { type Machine, State } from '../store/Machine';
import { inLanguage } from '../words';

function alarmsOf(machine: Machine, from: number, to: number, call: Call) {
  const now = machine.clock.now();
  return machine
    .stretches(from, Math.min(to, now))
    .filter(({ state }) => state === State.fault)
    .map(({ from: start, to: end }) => ({
      name: machine.name,
      alarmStartTime: toMinute(start),
      ...(end < now && { alarmEndTime: toMinute(end) }),
      alarmContent: dice(machine.id, start - machine.clock.firstDay).pick(call.store.names.alarms[machine.type]),
      timeOfUse: inLanguage(call, `${Math.max(1, Math.round((end - start) / minute))}分钟`),
    }));
}

function alarms(call: Call) {
  const { plant, params, need } = call;
  const wanted = params.machineId;
  const [from, to] = [need('startTime'), need('endTime')].map((text) => new Date(text).getTime());
  const rows = plant.machines
    .filter(({ id, group }) => !wanted || id === wanted || group.id === wanted)
    .flatMap((machine) => alarmsOf(machine, from!, to!, call))
    .sort((a, b) => b.alarmStartTime.localeCompare(a.alarmStartTime));
  return new Page(rows, need('page'));
}

export default [get('v2/GET/listMachineAlert', alarms), get('nimbra_cnc_device_data_handle/v1/cnc/GET/listMachineAlarm', alarms)];
