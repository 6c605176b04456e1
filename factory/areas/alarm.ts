/*
 * Derives alarm lists from the stops in the machines' ledgers instead of storing alarms. The
 * handler narrows the plant's machines, collects the faults of each in the period, then sorts and
 * pages them. Both routes share this handler.
 */
import { type Call, get, Page } from '../area';
import { toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { type Machine, State } from '../store/Machine';
import { lengthIn } from '../words';

/** A machine that is out of order says why. */
function alarmsOf(machine: Machine, from: number, to: number, call: Call) {
  // Only stops in the fault state count. One that has not ended is measured up to now, so its
  // length grows with each request.
  return machine.ledger
    .stops({ machine, from, to })
    .filter(({ state }) => state === State.fault)
    .map((stop) => ({
      name: machine.name,
      alarmStartTime: toMinute(stop.from),
      alarmEndTime: toMinute(stop.to),
      alarmContent: dice(machine.id, stop.from - machine.clock.firstDay).pick(call.store.names.alarms[machine.kind]),
      timeOfUse: lengthIn(call, (stop.to ?? machine.clock.now()) - stop.from),
    }));
}

function alarms(call: Call) {
  const { plant, params, need } = call;
  // May be the id of a machine or of a group; without it all machines of the plant are searched.
  const wanted = params.machineId;
  const [from, to] = [need('startTime'), need('endTime')].map((text) => new Date(text).getTime());
  // The times are compared as text, which gives the latest first only because toMinute writes the
  // larger units before the smaller ones.
  const rows = plant.machines
    .filter(({ id, group }) => !wanted || id === wanted || group.id === wanted)
    .flatMap((machine) => alarmsOf(machine, from!, to!, call))
    .sort((a, b) => b.alarmStartTime.localeCompare(a.alarmStartTime));
  return new Page(rows, need('page'));
}

export default [get('v2/GET/listMachineAlert', alarms), get('nimbra_cnc_device_data_handle/v1/cnc/GET/listMachineAlarm', alarms)];
