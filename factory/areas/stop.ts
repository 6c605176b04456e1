import { type Call, get, Page, post, refuse } from '../area';
import type { Names } from '../names/Names';
import { day, hour, minute, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { type Machine, State } from '../store/Machine';
import { lately } from '../store/periods';
import type { Group, Person } from '../store/Plant';
import { customsOf } from '../store/sentForms';
import { kept } from '../store/Store';
import { inLanguage } from '../words';
import { enteredStops } from './machineActions';

const reasonsOf = ({ stopReasons }: Names) => stopReasons.map((name, i): Group => ({ id: `R${i + 1}`, name }));
/** What the operators are asked for next: a repair of the machine or of the mould. */
const repairs: Record<string, string> = { R3: '2', R4: '1' };

/** A time in which a machine stood still. */
interface Stop {
  id: string;
  machine: Machine;
  from: number;
  /** None as long as it goes on. */
  to?: number;
  state: { id: string; name: string };
  reason?: Group;
  note?: string;
  /** Who has entered it, and who has ended it; machines record most stops by themselves. */
  person?: Person;
  endPerson?: Person;
  /** The values of the plant's own fields, as they were sent. */
  customs?: string;
}

const states: Partial<Record<State, Stop['state']>> = {
  [State.idle]: { id: '0', name: '空闲' },
  [State.fault]: { id: '3', name: '故障' },
  [State.offline]: { id: '1', name: '未连接' },
};
const entered = { id: '2', name: '手动' };

/** The stops that people have entered, the last one first. */
export const handStops = kept(({ plants, people, names }) =>
  Object.values(plants).flatMap(({ machines }) =>
    machines
      .filter((_, i) => i % 4 === 0)
      .map((machine, i): Stop => {
        const { whole, pick } = dice(machine.id, 'stop');
        const from = machine.clock.today + 8 * hour - whole(1, 70) * hour - whole(0, 59) * minute;
        const [person, endPerson] = [pick(people), pick(people)];
        const to = from + whole(10, 100) * minute;
        return { id: `H${machine.id}${i}`, machine, from, to, state: entered, reason: pick(reasonsOf(names)), person, endPerson };
      }),
  ),
);

/** Reasons and notes that were filled in later, by the id of the stop. */
const filled = kept(() => new Map<string, Pick<Stop, 'reason' | 'note'>>());

/** Which stops each user wants to see. */
const screenings = kept(() => new Map<Person, Record<string, string | undefined>>());

function length(from: number, to: number) {
  const minutes = Math.round((to - from) / minute);
  return minutes < 60 ? `${minutes}分钟` : `${Math.floor(minutes / 60)}小时${minutes % 60}分钟`;
}
const lengthOf = ({ machine, from, to = machine.clock.now() }: Stop, call: Call) => inLanguage(call, length(from, to));

/** What a machine has recorded by itself, but for the times that people have said more about. */
function ownStops(machine: Machine, from: number, to: number, call: Call): Stop[] {
  const known = handStops(call.store).filter((stop) => stop.machine === machine);
  return machine.stretches(from, to).flatMap((stretch) => {
    const state = states[stretch.state];
    if (!state || known.some((stop) => stop.from <= stretch.from && stretch.from < (stop.to ?? Infinity))) return [];
    const id = `${machine.id}-${stretch.from}`;
    const { chance, pick } = dice(id);
    const reason = chance(0.6) ? pick(reasonsOf(call.store.names)) : undefined;
    return [{ id, machine, from: stretch.from, to: stretch.to, state, reason, ...filled(call.store).get(id) }];
  });
}

/** The period that the user has chosen, until now at the latest. */
function periodOf({ params, store }: Call, [start, end]: [string, string]) {
  const own = [Date.parse(params[start] ?? ''), Math.min(store.clock.now(), Date.parse(params[end] ?? '') + day)] as const; // the last day is meant as a whole
  return params.timeType === '4' ? own : lately(params.timeType ?? '0', store)!;
}

function isWanted(stop: Stop, { store, user }: Call) {
  const {
    lowerStopTime,
    upperStopTime,
    isSelectAll = '1',
    isItNecessary,
    stopReasonIds = '',
  } = screenings(store).get(user) ?? {};
  const minutes = ((stop.to ?? stop.machine.clock.now()) - stop.from) / minute;
  if (minutes < Number(lowerStopTime || 0) || minutes > Number(upperStopTime || Infinity)) return false;
  if (isSelectAll === '1' || isItNecessary === '3') return true;
  return stop.reason ? stopReasonIds.split(',').includes(stop.reason.id) : isItNecessary !== '0';
}

const machineOf = ({ plant }: Call, id: string) => plant.machines.find((machine) => machine.id === id) ?? refuse('设备不存在');
/** Those that are named, or all. */
const machinesOf = (call: Call, ids: string | undefined) =>
  ids ? ids.split(',').map((id) => machineOf(call, id)) : call.plant.machines;

const openStops = (call: Call, ids: string | undefined) => {
  const machines = machinesOf(call, ids);
  return handStops(call.store).filter((stop) => !stop.to && machines.includes(stop.machine));
};

function start(call: Call) {
  const { need, params, store, user, plant } = call;
  const reason = reasonsOf(store.names).find(({ id }) => id === need('stopReasonId')) ?? refuse('停机原因不存在');
  return machinesOf(call, need('machineId')).map((machine) => {
    const from = machine.clock.now();
    handStops(store).unshift({
      id: `H${machine.id}-${handStops(store).length}`,
      machine,
      from,
      state: entered,
      reason,
      note: params.remark,
      person: user,
      customs: params.customs,
    });
    enteredStops(store).set(machine, reason.name);
    if (machine.state === State.working) machine.state = State.idle;
    const mould = plant.tasks.find((task) => task.machine === machine && task.state === '2')?.mould;
    return {
      repairStatus: repairs[reason.id] ?? '0',
      mold: mould && { moldId: mould.id, moldName: mould.product.name, moldNo: mould.no },
    };
  });
}

const findStop = (call: Call) => {
  const id = call.need('downtimeId');
  const [machineId, from] = id.split('-');
  const machine = call.plant.machines.find((one) => one.id === machineId);
  return (
    handStops(call.store).find((stop) => stop.id === id) ??
    (machine && ownStops(machine, Number(from), Math.min(Number(from) + day, machine.clock.now()), call)[0]) ??
    refuse('停机记录不存在')
  );
};

function details(call: Call) {
  const stop = findStop(call);
  return {
    deviceName: stop.machine.name,
    downtimeStart: toMinute(stop.from),
    downtimeEnd: stop.to && toMinute(stop.to),
    stopDuration: lengthOf(stop, call),
    stopReason: stop.reason?.name,
    note: stop.note,
    workerName: stop.person?.name,
    endOperatorName: stop.endPerson?.name,
    customs: customsOf(stop.customs),
  };
}

const info = '{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}';

export default [
  get(`${info}/GET/downtimeRecord`, (call) => {
    const [from, to] = periodOf(call, ['startTime', 'endTime']);
    const machines = machinesOf(call, call.params.macId);
    const stops = [
      ...handStops(call.store).filter((stop) => machines.includes(stop.machine) && stop.from <= to && (stop.to ?? to) > from),
      ...machines.flatMap((machine) => ownStops(machine, from, to, call)),
    ];
    const rows = stops
      .filter((stop) => isWanted(stop, call))
      .sort((a, b) => b.from - a.from)
      .map((stop) => ({
        downtimeId: stop.id,
        deviceName: stop.machine.name,
        starttime: toMinute(stop.from),
        endtime: stop.to && toMinute(stop.to),
        stopDuration: lengthOf(stop, call),
        reason: stop.reason?.name ?? '',
        comments: stop.note,
        status: inLanguage(call, stop.state.name),
        statusId: stop.state.id,
      }));
    return new Page(rows, call.params.page);
  }),

  get(`${info}/GET/stopRainbowBarData`, (call) => {
    const [from, to] = periodOf(call, ['customStartTime', 'customEndTime']);
    const codes = { [State.offline]: '0', [State.working]: '1', [State.fault]: '2', [State.idle]: '3' };
    return {
      startTime: toMinute(from),
      endTime: toMinute(to),
      stateData: machineOf(call, call.need('machineId'))
        .stretches(from, to)
        .map((stretch) => ({
          workState: codes[stretch.state],
          lengthOfTime: String((stretch.to - stretch.from) / minute),
          startTime: toMinute(stretch.from),
          endTime: toMinute(stretch.to),
        })),
    };
  }),

  get(`${info}/GET/getStopRecordList`, (call) =>
    openStops(call, call.params.macId).map((stop) => ({
      stopId: stop.id,
      machineId: stop.machine.id,
      machineName: stop.machine.name,
      startTime: toMinute(stop.from),
      stopReason: stop.reason?.name,
      stopDuration: lengthOf(stop, call),
      specialStopDuration: lengthOf(stop, call),
      stopPerson: stop.person?.name,
    })),
  ),
  post('{v3,nimbra_cnc_info_manage/v1/{cnc,assembly}}/POST/stopEndRecord', (call) => {
    const stop = openStops(call, call.need('machineId')).find(({ id }) => id === call.need('stopId')) ?? refuse('停机已结束');
    stop.to = stop.machine.clock.now();
    stop.endPerson = call.user;
    enteredStops(call.store).delete(stop.machine);
    stop.machine.state = State.working;
  }),

  get(`${info}/GET/getAllTheReasonsForDowntime`, ({ store }) =>
    reasonsOf(store.names).map(({ id, name }) => ({ stopReasonId: id, stopReason: name })),
  ),
  post(`${info}/POST/fillOutTheReasonsForDowntime`, ({ store, need, params }) => {
    const id = need('recordId');
    const said = { reason: reasonsOf(store.names).find((reason) => reason.id === need('reasonId')), note: params.note };
    filled(store).set(id, said);
    Object.assign(handStops(store).find((stop) => stop.id === id) ?? {}, said);
  }),

  get(`${info}/GET/getShutdownScreening`, ({ store, user }) => {
    const { stopReasonIds, ...screening } = screenings(store).get(user) ?? { isSelectAll: '1', isItNecessary: '2' };
    const chosen = reasonsOf(store.names).filter(
      ({ id }) => screening.isSelectAll === '1' || stopReasonIds?.split(',').includes(id),
    );
    return { ...screening, stopReasonList: chosen.map(({ id, name }) => ({ stopReasonId: id, stopReasonName: name })) };
  }),
  post(`${info}/POST/shutdownScreening`, ({ store, user, need, params }) => {
    need('isItNecessary');
    screenings(store).set(user, params);
  }),

  get('{{v2,v3},nimbra_cnc_info_manage/{v1,v2}/{cnc,assembly}}/GET/getMacIfStopNoEnd', (call) => {
    const stops = openStops(call, call.need('macId'));
    return {
      state: stops.length ? '1' : '0',
      stopReasons: stops.map(({ reason }) => reason?.name).join(),
      stopReasonId: stops[0]?.reason?.id,
    };
  }),
  post('{v3,nimbra_cnc_info_manage/v1/{cnc,assembly}}/POST/stopStartRecord', (call) => start(call)[0]),
  post('{v4,nimbra_cnc_info_manage/v2/{cnc,assembly}}/POST/stopStartRecord', start),

  get(`${info}/GET/getMachineStopRecordList`, (call) => {
    const machines = machinesOf(call, call.params.machineId);
    const stops = handStops(call.store).filter(({ machine }) => machines.includes(machine));
    const { data, currentPage, generalPage } = new Page(stops, call.need('indexPage'));
    return [
      {
        pageIndex: currentPage,
        pageCount: generalPage,
        data: (data as Stop[]).map((stop) => ({
          stopRecordId: stop.id,
          machineName: stop.machine.name,
          stopReason: stop.reason?.name,
          recordTime: toMinute(stop.from),
          stopTime: lengthOf(stop, call),
          recordUserName: stop.person?.name,
        })),
      },
    ];
  }),
  get(`${info}/GET/stopDetails`, details),
  get(`${info}/GET/handStopDetails`, details),
];
