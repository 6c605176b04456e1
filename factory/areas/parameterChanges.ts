/*
 * Answers two lists of parameter changes, one for each of two app screens, from the same made-up
 * history. Nothing is stored: each request rolls the changes of the chosen machines again, day by
 * day, drops those outside the period, in the future or without a running task, and sorts the rest
 * with the latest first. The two handlers differ in field names and in how they wrap the page.
 */
import { type Call, get, Page } from '../area';
import { day, hour, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import type { Machine } from '../store/Machine';
import type { PlantType } from '../store/Plant';
import { inUsersLanguage } from '../words';

/** What people change on a machine: its name, its unit, and between which values. */
const parameters: Record<PlantType | 'packing', [name: string, unit: string, low: number, high: number][]> = {
  IMM: [
    ['射胶一段速度', '%', 35, 60],
    ['保压一段压力', 'bar', 40, 90],
    ['料筒三段温度', '℃', 210, 245],
    ['冷却时间', 's', 8, 20],
    ['锁模低压', 'bar', 10, 25],
  ],
  CNC: [
    ['主轴倍率', '%', 80, 120],
    ['进给倍率', '%', 60, 110],
    ['刀具T03长度补偿', 'mm', 118, 121],
    ['G54坐标系X', 'mm', -320, -315],
  ],
  ASSEMBLY: [
    ['目标扭矩', 'cN·m', 80, 95],
    ['压装压力', 'N', 1900, 2200],
    ['老化时间', 'min', 20, 40],
  ],
  packing: [
    ['封箱速度', 'mm/s', 180, 260],
    ['贴标延时', 'ms', 80, 150],
  ],
};

/** Two or three on most days, while it worked on something. */
function changesOf(machine: Machine, from: number, to: number) {
  const { clock, kind, id, ledger } = machine;
  // Takes each of the last 60 days that overlaps the period, even partly; the single times are
  // checked at the end. An unreadable date becomes NaN, fails these comparisons and gives an empty
  // list.
  const days = Array.from({ length: 60 }, (_, n) => clock.today - n * day).filter((time) => time + day > from && time <= to);
  return days.flatMap((begin) => {
    // The seed names the machine and the day, not the period, so asking for another period does
    // not change what a day holds. For the same reason the filter comes after all rolls.
    const { whole, pick } = dice(id, 'changes', Math.round((begin - clock.firstDay) / day));
    return Array.from({ length: whole(0, 3) }, (_, n) => {
      // Slots begin at 8, 11 and 14 o'clock, and 170 minutes is less than the three hours between
      // them, so changes of one day neither overlap nor swap places.
      const time = begin + (8 + n * 3) * hour + whole(0, 170) * 60_000;
      const [name, unit, low, high] = pick(parameters[kind]);
      const task = ledger.runs({ machine, from: time, to: time + 1 })[0]?.task;
      // Splitting the range keeps the two values apart: 35 to 60 gives 47, so one is rolled from
      // 35 to 47 and the other from 48 to 60.
      const middle = Math.floor((low + high) / 2);
      const values = [whole(low, middle), whole(middle + 1, high)].map((value) => value + unit);
      return { machine, time, task, text: `${name}：${(n % 2 ? values : values.toReversed()).join(' → ')}` };
    }).filter(({ time, task }) => task && time >= from && time <= Math.min(to, clock.now()));
  });
}

function changes({ plant, params, need }: Call) {
  const { machineId } = params;
  const [from, to] = [need('startTime'), need('endTime')].map((text) => new Date(text).getTime());
  return plant.machines
    .filter(({ id, group }) => !machineId || id === machineId || group.id === machineId)
    .flatMap((machine) => changesOf(machine, from!, to!))
    .sort((a, b) => b.time - a.time);
}

export default inUsersLanguage([
  // Its pages are counted among the data.
  get('v2/GET/parametricModifierList', (call) => {
    const rows = changes(call).map(({ machine, time, text }) => ({
      platformNumber: machine.name,
      modificationTime: toMinute(time),
      modifyInformation: text,
      date: toMinute(time).slice(0, 10),
    }));
    const { data, currentPage: PageIndex, generalPage: totalPage } = new Page(rows, call.need('page'));
    return { data, PageIndex, totalPage };
  }),
  get('nimbra_cnc_info_manage/v1/cnc/GET/getCncMachineParaList', (call) => {
    const rows = changes(call).map(({ machine, time, text, task }) => ({
      machineId: machine.id,
      machineName: machine.name,
      operation: text,
      addTime: toMinute(time),
      taskNo: task?.no,
      planNo: task?.plan.no,
      partId: task?.product.id,
      partNum: task?.product.no,
      productName: task?.product.name,
      spec: task?.product.material,
      processName: task?.processTask?.workCentre.procedures[0]?.name,
    }));
    return new Page(rows, call.need('page'));
  }),
]);
