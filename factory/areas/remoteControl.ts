/*
 * Lists auxiliary machines with their present figures and carries out remote commands on them. The
 * list turns each Auxiliary into a reply with recordOf, which gets the state from stateOf. A
 * command request finds one Auxiliary by id, checks the request and lets an entry of commands
 * change that object in place.
 */
import { get, post, refuse } from '../area';
import { inUsersLanguage } from '../words';
import { type Auxiliary, auxiliaries } from './auxiliaries';

const onOrOff = (isOn: boolean) => (isOn ? '1' : '0');

/**
 * The condition outranks the switch: '0' stays '0', anything else but '1' becomes '3', and only
 * under '1' does isOn choose between '2' and '4'. Condition '2' with isOn true therefore gives
 * '3'.
 */
function stateOf({ condition, isOn }: Auxiliary) {
  if (condition !== '1') return condition === '0' ? '0' : '3';
  return isOn ? '2' : '4';
}

/** What is known of one at this moment: each kind has figures and signals of its own. */
function recordOf(one: Auxiliary) {
  const { id, kind, machine, set, alarmAt, dryingTime, cools, isSilent, hasTrouble } = one;
  const temperature = one.temperature(machine.clock.now());
  // Taken from the state and not from isOn, so heaters, pumps and fans read '0' when the condition
  // is not '1', even if the switch is on.
  const works = onOrOff(stateOf(one) === '2');
  // The figures are worked out for every kind, but only those under the code of this kind reach
  // the reply; a code without an entry adds nothing.
  const own: Record<string, object> = {
    '4': {
      coalDischargeTemperature: temperature.toFixed(1),
      returnDischargeTemperature: (temperature - 1.8).toFixed(1),
      forceFreeze: onOrOff(cools),
      electricHeat1: works,
      electricHeat2: '0',
      pump: works,
      coolingValve: onOrOff(cools),
    },
    '5': { codeWaterTemperature: temperature.toFixed(1), compressor1: works, freezePump: works, middleFan: works },
    '6': { actualTemperature: temperature.toFixed(1), heat: works, fan: works },
    '7': { actualTemperature: temperature.toFixed(1), alarmTemp: alarmAt, settingTime: dryingTime, fan: works, heat: works },
    '8': { fixedTemp: temperature.toFixed(1), movedTemp: (temperature + 2.4).toFixed(1), fixedForce: '186', movedForce: '184' },
    '9': {
      programName: `${machine.task?.product.no ?? '待机'}-取件`,
      produceNumber: String(machine.task?.finished ?? 0),
      runningCycle: String(machine.task?.product.cycle ?? 0),
      takeoutTime: '2.6',
    },
  };
  // The name joins the start of the machine's name to the end of the auxiliary's id: 'A12-x' and
  // 'dry-7' give 'A12-7号'.
  return {
    machineId: id,
    machineName: `${machine.name.split('-')[0]}-${id.split('-').at(-1)}号`,
    deviceType: kind.code,
    deviceTypeName: kind.name,
    machineState: stateOf(one),
    settingTemperature: String(set),
    warning: onOrOff(hasTrouble && !isSilent),
    ...own[kind.code],
  };
}

/** What the commands do. A hopper dryer has one for both: each switches it over. */
const commands: Record<string, (one: Auxiliary, value: string) => void> = {
  // For code '6' the value is ignored: '1' sent to a dryer that is on turns it off.
  WorkSta: (one, value) => (one.isOn = one.kind.code === '6' ? !one.isOn : value === '1'),
  LQSta: (one, value) => (one.cools = value === '1'),
  Silencers: (one) => (one.isSilent = true),
  Reposition: (one) => (one.hasTrouble = false),
  SetTemp: (one, value) => (one.set = Number(value)),
  AlarmTemp: (one, value) => (one.alarmAt = value),
  SetTime: (one, value) => (one.dryingTime = value),
};

export default inUsersLanguage([
  get('v1/GET/getAuxiliaryMachineList', ({ store, params: { machineId, auxiliaryMachineId } }) =>
    auxiliaries(store)
      .filter(({ id, machine }) => id === auxiliaryMachineId || machine.id === machineId)
      .map(recordOf),
  ),

  post('v1/POST/remoteControl', ({ store, need, params }) => {
    const one = auxiliaries(store).find(({ id }) => id === need('equipmentId')) ?? refuse('辅机不存在');
    // The checks come before the command, the only step that changes anything, and rely on refuse
    // not returning. A value is needed even by Silencers and Reposition, which ignore it; '0' is a
    // non-empty string and passes.
    if (one.condition === '0') refuse('辅机离线，命令未执行');
    const { paramsValue: value } = params;
    if (!value) refuse('请输入设定值');
    commands[need('paramsKey')]!(one, value);
  }),
]);
