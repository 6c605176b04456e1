/*
 * Records when people stop machines, why, and when the stop ends, and answers the app's questions
 * about stops. Starting and ending go through the dispatch functions, while the lists read stops
 * back from the plant's ledger. Stops that people entered are narrowed to the open ones where a
 * request is about a stop still going on. A user's screening is kept per store and applies to the
 * downtime record alone, not to the other lists.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { mouldName, stopReasons, stopStateOf } from '../store/catalogue';
import { day, minute, toMinute } from '../store/Clock';
import { endStop, runningOn, stop as begin } from '../store/dispatch';
import type { Stop } from '../store/Ledger';
import { type Machine, State } from '../store/Machine';
import { lately } from '../store/periods';
import type { Person } from '../store/Plant';
import { customsOf } from '../store/sentForms';
import { kept } from '../store/Store';
import { inLanguage, lengthIn } from '../words';

/** What the operators are asked for next: a repair of the machine, or of its mould if it can have one. */
const repairAfter = ({ type }: Machine, reasonId: string) =>
  reasonId === 'R3' ? '2' : reasonId === 'R4' && type === 'IMM' ? '1' : '0';

/** Which stops each user wants to see. */
const screenings = kept(() => new Map<Person, Record<string, string | undefined>>());

/**
 * An open stop has no `to`, so its length runs to the machine's present time and grows from one
 * call to the next.
 */
const lengthOf = ({ machine, from, to = machine.clock.now() }: Stop) => to - from;
/**
 * Gives undefined when the stop has no reason yet, or when its id is not among the reasons for
 * this type of plant.
 */
const reasonOf = ({ store, type }: Call, { reasonId }: Stop) =>
  stopReasons(store.names, type).find(({ id }) => id === reasonId)?.name;

/** The period that the user has chosen, until now at the latest. */
function periodOf({ params, store }: Call, [start, end]: [string, string]) {
  // Worked out for any `timeType` but returned only for '4', so the NaN that missing dates give
  // does not matter for the others.
  const own = [Date.parse(params[start] ?? ''), Math.min(store.clock.now(), Date.parse(params[end] ?? '') + day)] as const; // the last day is meant as a whole
  return params.timeType === '4' ? own : lately(params.timeType ?? '0', store)!;
}

/**
 * A user who has set nothing sees every stop, because `isSelectAll` then defaults to '1' and the
 * limits are open.
 */
function isWanted(stop: Stop, { store, user }: Call) {
  const {
    lowerStopTime,
    upperStopTime,
    isSelectAll = '1',
    isItNecessary,
    stopReasonIds = '',
  } = screenings(store).get(user) ?? {};
  // Both limits are inclusive: with 5 and 30, stops of exactly 5 or 30 minutes stay and one of 31
  // is dropped. `||` is used below so that a field left empty means no limit.
  const minutes = lengthOf(stop) / minute;
  if (minutes < Number(lowerStopTime || 0) || minutes > Number(upperStopTime || Infinity)) return false;
  if (isSelectAll === '1' || isItNecessary === '3') return true;
  // With 'R1,R3' chosen, a stop for R3 is kept and one for R4 is not. A stop without a reason
  // cannot match the list, so `isItNecessary` decides: it is hidden only for '0'.
  return stop.reasonId ? stopReasonIds.split(',').includes(stop.reasonId) : isItNecessary !== '0';
}

const machineOf = ({ plant }: Call, id: string) => plant.machines.find((machine) => machine.id === id) ?? refuse('设备不存在');
/** Those that are named, or all. */
const machinesOf = (call: Call, ids: string | undefined) =>
  ids ? ids.split(',').map((id) => machineOf(call, id)) : call.plant.machines;

/** Those that people have entered, of some machines or of all. */
const enteredStops = (call: Call, ids: string | undefined) => {
  const machines = machinesOf(call, ids);
  // The check on `by` is what lets the lists made from this read `stop.by!.name`.
  return call.plant.ledger.stops().filter(({ by, machine }) => by && machines.includes(machine));
};
const openStops = (call: Call, ids: string | undefined) => enteredStops(call, ids).filter(({ to }) => !to);

/**
 * One result is returned for each machine named, in the order of the ids. The older route answers
 * with the first result alone, the newer one with the whole list.
 */
function start(call: Call) {
  const { need, params, store, type, user: by } = call;
  // The reason is looked up before any machine is touched, and `machinesOf` resolves all the ids
  // before the first `begin`. An unknown reason or machine therefore refuses the request with no
  // machine stopped.
  const reason = stopReasons(store.names, type).find(({ id }) => id === need('stopReasonId')) ?? refuse('停机原因不存在');
  return machinesOf(call, need('machineId')).map((machine) => {
    begin(machine, { by, reasonId: reason.id, note: params.remark, customs: params.customs });
    // Taken from the first task running on the machine; if there is none, or it has no mould,
    // `mold` stays undefined.
    const mould = runningOn(machine)[0]?.mould;
    return {
      repairStatus: repairAfter(machine, reason.id),
      mold: mould && { moldId: mould.id, moldName: mouldName(mould), moldNo: mould.no },
    };
  });
}

const findStop = ({ plant }: Call, id: string) => {
  // The id of a stop starts with the machine's id and the start time, joined by a hyphen:
  // 'M1-1700000000000' gives machine M1 and that time in milliseconds. These narrow the search in
  // the ledger, and the full id then decides. A change to how ids are built must be matched here.
  const [machineId, from] = id.split('-');
  const machine = plant.machines.find((one) => one.id === machineId);
  return plant.ledger.stops({ machine, from: Number(from) }).find((stop) => stop.id === id) ?? refuse('停机记录不存在');
};

function details(call: Call) {
  const stop = findStop(call, call.need('downtimeId'));
  return {
    deviceName: stop.machine.name,
    downtimeStart: toMinute(stop.from),
    downtimeEnd: toMinute(stop.to),
    stopDuration: lengthIn(call, lengthOf(stop)),
    stopReason: reasonOf(call, stop),
    note: stop.note,
    workerName: stop.by?.name,
    endOperatorName: stop.endedBy?.name,
    customs: customsOf(stop.customs),
  };
}

/**
 * The braces list alternatives: `${info}/GET/stopDetails` covers the path under v2 and those under
 * nimbra_cnc_info_manage/v1 for cnc and for assembly.
 */
const info = '{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}';

export default [
  get(`${info}/GET/downtimeRecord`, (call) => {
    const [from, to] = periodOf(call, ['startTime', 'endTime']);
    const machines = machinesOf(call, call.params.macId);
    const rows = call.plant.ledger
      .stops({ from, to })
      .filter((stop) => machines.includes(stop.machine) && isWanted(stop, call))
      .map((stop) => {
        const state = stopStateOf(stop);
        return {
          downtimeId: stop.id,
          deviceName: stop.machine.name,
          starttime: toMinute(stop.from),
          endtime: toMinute(stop.to),
          stopDuration: lengthIn(call, lengthOf(stop)),
          reason: reasonOf(call, stop) ?? '',
          comments: stop.note,
          status: inLanguage(call, state.name),
          statusId: state.id,
        };
      });
    return new Page(rows, call.params.page);
  }),

  get(`${info}/GET/stopRainbowBarData`, (call) => {
    const [from, to] = periodOf(call, ['customStartTime', 'customEndTime']);
    // The app's code for each state of a machine. A working stretch from 08:00 to 08:45 is sent
    // with `workState` '1' and `lengthOfTime` '45'.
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
      stopReason: reasonOf(call, stop),
      stopDuration: lengthIn(call, lengthOf(stop)),
      specialStopDuration: lengthIn(call, lengthOf(stop)),
      stopPerson: stop.by!.name,
    })),
  ),
  post('{v3,nimbra_cnc_info_manage/v1/{cnc,assembly}}/POST/stopEndRecord', (call) => {
    // Searching only the open stops of the machine means that a stop already ended, or one that
    // nobody entered, is refused here.
    const stop = openStops(call, call.need('machineId')).find(({ id }) => id === call.need('stopId')) ?? refuse('停机已结束');
    endStop(stop.machine, call.user);
  }),

  get(`${info}/GET/getAllTheReasonsForDowntime`, ({ store, type }) =>
    stopReasons(store.names, type).map(({ id, name }) => ({ stopReasonId: id, stopReason: name })),
  ),
  post(`${info}/POST/fillOutTheReasonsForDowntime`, (call) => {
    const { need, params, plant } = call;
    // `findStop` does not look at the end of a stop, so a reason can be given during the stop or
    // afterwards.
    plant.ledger.say(findStop(call, need('recordId')), { reasonId: need('reasonId'), note: params.note });
  }),

  get(`${info}/GET/getShutdownScreening`, ({ store, type, user }) => {
    // `stopReasonIds` is taken out because the answer carries the reasons as a list with names
    // instead.
    const { stopReasonIds, ...screening } = screenings(store).get(user) ?? { isSelectAll: '1', isItNecessary: '2' };
    const chosen = stopReasons(store.names, type).filter(
      ({ id }) => screening.isSelectAll === '1' || stopReasonIds?.split(',').includes(id),
    );
    return { ...screening, stopReasonList: chosen.map(({ id, name }) => ({ stopReasonId: id, stopReasonName: name })) };
  }),
  post(`${info}/POST/shutdownScreening`, ({ store, user, need, params }) => {
    // The value is not used here; the call insists on the field before the form is stored. `set`
    // then replaces the user's earlier screening as a whole, so a field left out now falls back to
    // its default in `isWanted`.
    need('isItNecessary');
    screenings(store).set(user, params);
  }),

  get('{{v2,v3},nimbra_cnc_info_manage/{v1,v2}/{cnc,assembly}}/GET/getMacIfStopNoEnd', (call) => {
    // A machine can have several open stops: their reasons are joined by commas, while
    // `stopReasonId` is that of the first alone.
    const stops = openStops(call, call.need('macId'));
    return {
      state: stops.length ? '1' : '0',
      stopReasons: stops.map((stop) => reasonOf(call, stop)).join(),
      stopReasonId: stops[0]?.reasonId,
    };
  }),
  post('{v3,nimbra_cnc_info_manage/v1/{cnc,assembly}}/POST/stopStartRecord', (call) => start(call)[0]),
  post('{v4,nimbra_cnc_info_manage/v2/{cnc,assembly}}/POST/stopStartRecord', start),

  get(`${info}/GET/getMachineStopRecordList`, (call) => {
    // The page is cut first, so only the stops on it are turned into rows below.
    const { data, currentPage, generalPage } = new Page(enteredStops(call, call.params.machineId), call.need('indexPage'));
    return [
      {
        pageIndex: currentPage,
        pageCount: generalPage,
        data: (data as Stop[]).map((stop) => ({
          stopRecordId: stop.id,
          machineName: stop.machine.name,
          stopReason: reasonOf(call, stop),
          recordTime: toMinute(stop.from),
          stopTime: lengthIn(call, lengthOf(stop)),
          recordUserName: stop.by!.name,
        })),
      },
    ];
  }),
  get(`${info}/GET/stopDetails`, details),
  get(`${info}/GET/handStopDetails`, details),
];
