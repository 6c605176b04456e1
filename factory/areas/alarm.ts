import { type Call, get, Page } from '../area';
import { minute, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { type Machine, State } from '../store/Machine';
import type { PlantType } from '../store/Plant';

const causes: Record<PlantType, string[]> = {
  IMM: [
    '料筒三段温度超上限',
    '安全门未关闭',
    '顶针后退不到位',
    '锁模低压保护',
    '射胶超时',
    '润滑油位过低',
    '冷却水流量不足',
    '料斗缺料',
    '模具水路漏水，请通知模具部检查后再开机',
  ],
  CNC: ['主轴过载', 'X轴伺服过热', '刀具寿命到期', '气压低于0.4MPa', '切削液液位过低', '防护门未关闭', '换刀超时'],
  ASSEMBLY: ['螺丝供料缺料', '扭矩超差连续3次', '阻挡气缸超时', '光栅被遮挡', '扫码失败', '真空度不足'],
};

function alarmsOf(machine: Machine, from: number, to: number) {
  const now = machine.clock.now();
  return machine
    .stretches(from, Math.min(to, now))
    .filter(({ state }) => state === State.fault)
    .map(({ from: start, to: end }) => ({
      name: machine.name,
      alarmStartTime: toMinute(start),
      ...(end < now && { alarmEndTime: toMinute(end) }),
      alarmContent: dice(machine.id, start - machine.clock.today).pick(causes[machine.type]),
      timeOfUse: `${Math.max(1, Math.round((end - start) / minute))}分钟`,
    }));
}

function alarms({ plant, params, need }: Call) {
  const wanted = params.machineId;
  const [from, to] = [need('startTime'), need('endTime')].map((text) => new Date(text).getTime());
  const rows = plant.machines
    .filter(({ id, group }) => !wanted || id === wanted || group.id === wanted)
    .flatMap((machine) => alarmsOf(machine, from!, to!))
    .sort((a, b) => b.alarmStartTime.localeCompare(a.alarmStartTime));
  return new Page(rows, need('page'));
}

export default [get('v2/GET/listMachineAlert', alarms), get('nimbra_cnc_device_data_handle/v1/cnc/GET/listMachineAlarm', alarms)];
