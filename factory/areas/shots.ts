/*
 * Shows the shots of a machine in a period as a table of measured values, and lets users choose
 * its columns. No shots are stored: they are worked out from the times during which the machine
 * was working and the usual cycle of the task, and their values are drawn anew for each request.
 * The choice of columns is kept with the store, and the table uses it for both its heading and its
 * rows.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { second } from '../store/Clock';
import { dice } from '../store/dice';
import { type Machine, State } from '../store/Machine';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { inUsersLanguage } from '../words';

interface Shot {
  /**
   * The moment at which the cycle ended, in milliseconds.
   */
  at: number;
  task: Task;
}

/** What is measured with a shot; its length follows the cycle of its machine. */
const values: [titleId: string, title: string, value: (shot: Shot, between: (low: number, high: number) => number) => string][] =
  [
    ['time', '采集时间', ({ at }) => new Date(at).toLocaleString('sv').slice(5)],
    ['cycle', '循环周期(s)', ({ task }, between) => (task.usualCycle * between(0.98, 1.03)).toFixed(1)],
    ['fill', '射胶时间(s)', ({ task }, between) => (task.usualCycle * between(0.075, 0.08)).toFixed(2)],
    ['dosing', '熔胶时间(s)', ({ task }, between) => (task.usualCycle * between(0.24, 0.26)).toFixed(2)],
    ['cushion', '残量(mm)', (_, between) => between(5.6, 6.3).toFixed(1)],
    ['switchOver', '转保压位置(mm)', (_, between) => between(14.8, 15.2).toFixed(1)],
    ['pressure', '最大射压(MPa)', (_, between) => between(86, 93).toFixed(1)],
    ['zone1', '料筒一段(℃)', (_, between) => between(228, 232).toFixed(0)],
    ['zone2', '料筒二段(℃)', (_, between) => between(223, 227).toFixed(0)],
    ['zone3', '料筒三段(℃)', (_, between) => between(213, 217).toFixed(0)],
    ['mould', '模具温度(℃)', (_, between) => between(58, 62).toFixed(0)],
    ['oil', '油温(℃)', (_, between) => between(42, 46).toFixed(0)],
  ];
/**
 * Ids from the list above; their columns are hidden until somebody switches them on.
 */
const offAtFirst = ['mould', 'oil'];

/**
 * Makes new objects at each call, because the kept ones are changed in place when somebody saves a
 * choice. A reset can therefore fetch the original switches from here.
 */
const defaults = () => values.map(([titleId, title]) => ({ titleId, title, enable: offAtFirst.includes(titleId) ? '0' : '1' }));
const titles = kept(defaults);

/** The last one first; all products that come out of a mould together are one. */
const shotsOf = (machine: Machine, from: number, to: number) =>
  machine.ledger
    .runs({ machine, from, to })
    .filter((run, n, runs) => runs.findIndex((other) => other.from === run.from) === n)
    .flatMap(({ task, ...run }) => {
      // The usual cycle is in seconds, while stretches are measured in the unit of the clock.
      const length = task.usualCycle * second;
      // Cuts the run to the period asked for, and a run that has not ended goes up to now. Within
      // a working stretch a shot counts when its cycle is complete: 100 s at a cycle of 30 s give
      // three, at 30, 60 and 90 s.
      return machine
        .stretches(Math.max(from, run.from), Math.min(to, run.to ?? machine.clock.now()))
        .filter(({ state }) => state === State.working)
        .flatMap(({ from, to }) =>
          Array.from({ length: Math.floor((to - from) / length) }, (_, n): Shot => ({ at: from + (n + 1) * length, task })),
        );
    })
    .sort((a, b) => b.at - a.at);

function table({ plant, store, need }: Call) {
  const machine = plant.machines.find(({ id }) => id === need('machineId')) ?? refuse('设备不存在');
  const [from, to] = [need('startTime'), need('endTime')].map((text) => new Date(text).getTime());
  // Paging comes first, so values are worked out just for the shots of the requested page.
  const page = new Page(shotsOf(machine, from!, to!), need('pageIndex'));
  const shown = titles(store).filter(({ enable }) => enable === '1');
  const reportData = (page.data as Shot[]).map((shot) => {
    // The dice get the machine and the time of the shot since the first day, not the moment of the
    // request. All values are drawn in their fixed order before the shown ones are picked, so
    // hiding a column does not alter the draws for the others. A usual cycle of 30 s gives between
    // 29.4 and 30.9 s.
    const { between } = dice(machine.id, shot.at - machine.clock.firstDay);
    const measured = Object.fromEntries(values.map(([titleId, , value]) => [titleId, value(shot, between)]));
    return { data: shown.map(({ titleId }) => ({ value: measured[titleId], color: '' })) };
  });
  // Puts heading and rows in place of the shots but keeps the other fields of the page.
  return Object.assign(page, { data: { reportCate: shown.map(({ title, titleId }) => ({ title, titleId })), reportData } });
}

export default inUsersLanguage([
  get('v2/GET/equipmentNameInfo', ({ plant }) =>
    plant.machines.map(({ id, name }, n) => ({ machineId: id, machineName: name, connectWay: n % 7 === 4 ? '5' : '1' })),
  ),
  get('v2/GET/monitorDataInfo', table),
  get('v2/GET/getMonitorDataSort', ({ store }) => titles(store)),
  post('v2/POST/saveMonitorDataTitleSort', ({ store, need }) => {
    // Takes over the switches and nothing else: the columns stay in the order in which they are
    // kept.
    for (const { titleId, enable } of JSON.parse(need('sort')) as { titleId: string; enable: string }[]) {
      titles(store).find((title) => title.titleId === titleId)!.enable = enable;
    }
  }),
  post('v2/POST/resetMonitorDataTitleSort', ({ store }) => void titles(store).splice(0, values.length, ...defaults())),
]);
