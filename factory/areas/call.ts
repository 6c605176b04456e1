/*
 * Keeps the calls for help that people make from machines and leads each from pending through
 * processing, and where needed confirming, to finished. makeCall invents the calls from before the
 * opening and those that come later. calls brings the list up to date whenever it is read, so
 * handlers start from it before they look at or change a state. The state itself is not stored:
 * stateOf derives it from the steps taken, and a handler moves a call on by setting a step.
 */
import { type Call as Request, get, Page, post, refuse } from '../area';
import type { CallType, Names } from '../names/Names';
import { hour, minute, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { type Machine, State } from '../store/Machine';
import { type Person, type PlantType, plantTypes } from '../store/Plant';
import { peopleOf } from '../store/sentForms';
import { kept, type Store } from '../store/Store';

/** Only moulding plants have moulds. */
export const callTypesOf = ({ calls }: Names, plant: PlantType) =>
  plant === 'IMM' ? calls : calls.filter(({ department }) => department !== 'moulds');

/**
 * Who did something, when, and what he wrote. The person is compared by identity with the user of
 * a request.
 */
interface Step {
  by: Person;
  at: number;
  remark: string;
}

/**
 * Which steps are present decides the state, so clearing or setting one moves the call to another
 * list.
 */
export interface HelpCall {
  id: string;
  /**
   * Only these three fields are needed, which lets other devices of the plant be called about as
   * well.
   */
  machine: Pick<Machine, 'id' | 'name' | 'type'>;
  type: CallType;
  made: Step;
  dealt?: Step;
  ended?: Step;
  /** Who is to confirm the end; nobody, where it needs no confirmation. */
  confirmers: Person[];
  confirmed?: Step;
  /** Its end was not confirmed: it goes on. */
  sentBack?: Step;
  executors: Person[];
}

/** People call every few hours; when the plant is opened, some calls have just come. */
const pause = 2.3 * hour;
/** How long helpers leave a call to the user before they come themselves, and how long it takes them. */
const patience = 2 * hour;

/** The nth call before the plant was opened, or after that where n is negative. */
function makeCall(store: Store, plantType: PlantType, n: number): HelpCall {
  const { people, openedAt, names } = store;
  const { machines, ledger } = store.plants[plantType];
  const { pick, whole, chance } = dice(plantType, 'call', n);
  // Negative n lies after the opening: -1 gives an age of -2.3 hours. The calls 0 to 12 are 2, 11,
  // 20 up to 110 minutes old. From 13 on they are 2.3 hours apart plus 2 to 100 minutes, so call
  // 13 is 140 to 238 minutes old and the order still holds.
  const age = n < 0 ? n * pause : n < 13 ? (n * 9 + 2) * minute : (n - 12) * pause + whole(2, 100) * minute;
  const at = openedAt - age;
  // A span of one millisecond asks the ledger what was going on at that very moment.
  const then = { from: at, to: at + 1 };
  const types = callTypesOf(names, plantType);
  const wanted = pick(types);
  // Whoever calls about a machine stands before one that has failed; about all else, before one that has work.
  const isBreakdown = ({ department }: CallType) => department === 'machines';
  const failed = isBreakdown(wanted) ? ledger.stops(then).find(({ state }) => state === State.fault)?.machine : undefined;
  // With no failed machine at that time a breakdown call would make no sense, so another type is
  // thrown.
  const type = isBreakdown(wanted) && !failed ? pick(types.filter((one) => !isBreakdown(one))) : wanted;
  const helpers = store.staff(type.department);
  const first = (Math.abs(n) * 7) % machines.length;
  const runs = ledger.runs(then);
  // Goes round the machines from a start that moves by 7 with each call, and takes the first with
  // a run, so calls do not all come from the same machine.
  const busy = [...machines.slice(first), ...machines].find((machine) => runs.some((run) => run.machine === machine));
  const machine = failed ?? busy ?? machines[first]!;
  const run = runs.find((one) => one.machine === machine);
  // Whoever works on the run makes the call; a machine without a run gets some operator of the
  // factory.
  const operator = run?.task.operator ?? pick(people.filter(({ job }) => names.operators.includes(job)));
  const call: HelpCall = {
    id: `${46000 + plantTypes.indexOf(plantType) * 1000 - n}`,
    machine,
    type,
    made: { by: operator, at, remark: pick(type.notes) },
    confirmers: [],
    executors: helpers.slice(0, Math.abs(n) % 4),
  };
  // Calls 0 to 5 are still pending, and so are all with negative n, which calls then moves on as
  // time passes.
  if (n < 6) return call;
  // Replaces the helpers chosen above, so that there is at least one and the first of them is the
  // one who deals with the call.
  const [helper] = (call.executors = helpers.slice(0, whole(1, 2)));
  call.dealt = { by: helper!, at: at + whole(2, 15) * minute, remark: type.found };
  // Calls 6 to 9 stop here, in processing.
  if (n < 10) return call;
  call.ended = { by: helper!, at: call.dealt.at + whole(10, 50) * minute, remark: type.done };
  // Calls 10 to 12 wait for the operator's confirmation. Of the older ones about three in ten
  // needed it and got it six minutes after the end; the rest finished without.
  if (n < 13 || chance(0.3)) call.confirmers = [operator];
  if (n >= 13 && call.confirmers.length) call.confirmed = { by: operator, at: call.ended.at + 6 * minute, remark: '' };
  return call;
}

const records = kept((store) => ({
  all: plantTypes.flatMap((type) => Array.from({ length: 60 }, (_, n) => makeCall(store, type, n))),
  since: 0,
}));

/** All calls, the latest first of each plant. In a factory that runs, people go on calling, and others help them. */
export function calls(store: Store) {
  // since counts the pauses after the opening that already have their calls, so each is filled
  // once, however often the list is read.
  const record = records(store);
  const { all } = record;
  const now = store.clock.now();
  // With a clock that stands still nothing is added or moved on by itself; only the user's steps
  // change the list.
  if (!store.clock.runs) return all;
  // Five hours after the opening, pauses 1 and 2 (2.3 and 4.6 hours) have passed and the third
  // (6.9) has not, so each plant type has two new calls.
  for (; store.openedAt + (record.since + 1) * pause < now; record.since++) {
    all.unshift(...plantTypes.map((type) => makeCall(store, type, -record.since - 1)));
  }
  for (const call of all) {
    const { type, made, executors, confirmers } = call;
    const helpers = store.staff(type.department);
    const by = executors[0] ?? helpers[0]!;
    // Fills in only a missing step, so what the user did is kept. The step is dated to when
    // patience ran out, not to now, so the times do not depend on when somebody looks.
    if (made.at + patience < now) call.dealt ??= { by, at: made.at + patience, remark: type.found };
    const { dealt } = call;
    // What the user has begun he also ends.
    if (!dealt || !helpers.includes(dealt.by) || dealt.at + patience > now) continue;
    call.ended ??= { by: dealt.by, at: dealt.at + patience, remark: type.done };
    // The caller confirms only if he is among the confirmers; a call that waits for others stays
    // open.
    if (!confirmers.includes(made.by) || call.ended.at + patience > now) continue;
    call.confirmed ??= { by: made.by, at: call.ended.at + patience, remark: '' };
  }
  return all;
}

/**
 * The steps are checked in order. An ended call counts as confirming only if somebody is to
 * confirm it and has not; without confirmers it is finished at once.
 */
export const stateOf = ({ dealt, ended, confirmers, confirmed }: HelpCall) =>
  !dealt ? 'pending' : !ended ? 'processing' : confirmers.length && !confirmed ? 'confirming' : 'finished';

/** Those that the filters of a request let through. */
function asked({ store, type, user, params }: Request) {
  const { machineId, callTypeId, myCall } = params;
  // An absent filter lets everything through. callTypeId may list several ids with commas; myCall
  // "1" keeps the user's own calls, "2" those he is to carry out or has begun.
  return calls(store).filter(
    (call) =>
      call.machine.type === type &&
      (!machineId || call.machine.id === machineId) &&
      (!callTypeId || callTypeId.split(',').includes(call.type.id)) &&
      (myCall !== '1' || call.made.by === user) &&
      (myCall !== '2' || call.executors.includes(user) || call.dealt?.by === user),
  );
}

/**
 * Makes the handler for one state, so the four lists differ only in the calls they show.
 */
const list = (state: ReturnType<typeof stateOf>) => (request: Request) => {
  const rows = asked(request)
    .filter((call) => stateOf(call) === state)
    .map(({ id, machine, type, made, sentBack, executors }) => ({
      id,
      machineId: machine.id,
      machineName: machine.name,
      callTypeName: type.name,
      callNotes: made.remark,
      operator: made.by.name,
      dateTime: toMinute(made.at),
      isBack: sentBack ? 1 : 0,
      executorId: executors.map((person) => person.id).join(),
      executorName: executors.map((person) => person.name).join(),
      hasPermission: 1,
      needConfirm: needsConfirmation(request.store.names, type) ? 1 : 0,
    }));
  return new Page(rows, request.need('page'));
};

/** The end of a call about quality is confirmed. */
const needsConfirmation = ({ calls }: Names, { name }: CallType) =>
  calls.some((one) => one.department === 'quality' && one.name === name);

/** The call that a step is about, which must be in the right state for it. */
function callOf({ store, need }: Request, field: string, state?: ReturnType<typeof stateOf>) {
  const id = need(field);
  const call = calls(store).find((call) => call.id === id) ?? refuse('呼叫不存在');
  // Without a state any call is accepted. With one, a call that has moved on since the user's list
  // was loaded is refused, for example if a helper has already taken it.
  return !state || stateOf(call) === state ? call : refuse('呼叫状态已变化，请刷新');
}

const step = ({ store, user, params }: Request): Step => ({ by: user, at: store.clock.now(), remark: params.remarks ?? '' });

const plants = '{v2,v1/{cnc,assembly}}';

export default [
  get(`${plants}/GET/getCallPending`, list('pending')),
  get(`${plants}/GET/getCallProcessing`, list('processing')),
  get(`${plants}/GET/getCallConfirmList`, list('confirming')),
  get(`${plants}/GET/getCallEndProcessed`, list('finished')),
  get(`${plants}/GET/getCallQty`, (request) => {
    const states = asked(request).map(stateOf);
    const count = (state: ReturnType<typeof stateOf>) => states.filter((other) => other === state).length;
    return {
      qtyToPending: count('pending'),
      qtyToProcessing: count('processing'),
      confirmCount: count('confirming'),
      qtyToFinish: count('finished'),
    };
  }),
  get(`${plants}/GET/getCallDetailInfo`, (request) => {
    const { machine, type, made, dealt, ended, confirmed } = callOf(request, 'id');
    return {
      machineName: machine.name,
      type: type.name,
      originatorName: made.by.name,
      startTime: toMinute(made.at),
      remark: made.remark,
      dealUserName: dealt?.by.name,
      dealTime: toMinute(dealt?.at),
      dealingRemark: dealt?.remark,
      finishUserName: ended?.by.name,
      endTime: toMinute(ended?.at),
      finishRemark: ended?.remark,
      confirmUserName: confirmed?.by.name,
      confirmDate: toMinute(confirmed?.at),
      confirmRemark: confirmed?.remark,
    };
  }),
  get(`${plants}/GET/getDeviceCallStatus`, ({ store, type, need }) => {
    const machineId = need('machineId');
    // Calls that wait for confirmation have ended and do not count here; pending and processing
    // ones both give "2".
    const open = calls(store).filter((call) => call.machine.id === machineId && !call.ended);
    return callTypesOf(store.names, type).map((callType) => {
      const call = open.find((call) => call.type === callType);
      const macStatus = !call ? '0' : '2';
      return { callTypeId: callType.id, callTypeName: callType.name, macStatus, callNotes: call?.made.remark };
    });
  }),

  post(`${plants}/POST/callMaintenance`, (request) => {
    const { store, plant, type, need } = request;
    const all = calls(store);
    // Other devices get the plant's type added, since the lists filter calls by it.
    const machines = [...plant.machines, ...plant.otherMachines.map((device) => ({ ...device, type }))];
    const machine = machines.find(({ id }) => id === need('machineId')) ?? refuse('设备不存在');
    // callTypeId holds the name of the type here, whereas the filter of the lists compares ids.
    const callType = callTypesOf(store.names, type).find(({ name }) => name === need('callTypeId')) ?? refuse('呼叫分类不存在');
    // A machine can have only one open call of each type. One that has ended but awaits
    // confirmation does not stand in the way.
    if (all.some((call) => call.machine.id === machine.id && call.type === callType && !call.ended)) refuse('该设备已在呼叫中');
    // The list never shrinks, so its length gives each call made here a number of its own.
    const id = String(50_000 + all.length);
    all.unshift({ id, machine, type: callType, made: step(request), confirmers: [], executors: [] });
  }),
  post(`${plants}/POST/callToStartMaintenance`, (request) => {
    const call = callOf(request, 'dealId', 'pending');
    call.dealt = step(request);
    // Executors named beforehand stay; otherwise whoever starts becomes the executor.
    if (!call.executors.length) call.executors = [request.user];
  }),
  post(`${plants}/POST/callOverMaintenance`, (request) => {
    callOf(request, 'id', 'processing').ended = step(request);
  }),
  post(`${plants}/POST/callEndAndConfirm`, (request) => {
    const call = callOf(request, 'id', 'processing');
    // Having confirmers is what makes the call wait after its end instead of finishing.
    call.confirmers = peopleOf(request.store, request.need('confirmUsers'));
    call.ended = step(request);
  }),
  post(`${plants}/POST/callConfirm`, (request) => {
    callOf(request, 'id', 'confirming').confirmed = step(request);
  }),
  post(`${plants}/POST/callBackConfirm`, (request) => {
    const call = callOf(request, 'id', 'confirming');
    // dealt stays, so the call returns to processing and not to pending. Clearing the confirmers
    // lets the next end name new ones.
    Object.assign(call, { ended: undefined, confirmers: [], sentBack: step(request) });
  }),
  post('v1{,/cnc,/assembly}/POST/saveExecutorForClDeal', (request) => {
    // No state is given, so executors can be changed at any point of a call.
    callOf(request, 'dealId').executors = peopleOf(request.store, request.params.executorId);
  }),
];
