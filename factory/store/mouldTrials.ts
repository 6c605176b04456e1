import type { Names } from '../names/Names';
import { freeFor, mixedMoulds } from './catalogue';
import { type CheckItem, findFine, makeItems } from './checkItems';
import { day, hour, minute, toMinute } from './Clock';
import { dice } from './dice';
import { nextAfter } from './numbers';
import type { Person } from './Plant';
import { type RepairOrder, repairs } from './repairs';
import { kept, type Store } from './Store';
import type { Deed } from './Task';

/** How the plant tries its moulds out, as the app reads it: simply, or with a schedule and people who are assigned. */
export type TrialMode = '0' | '1';
export type TrialStage = 'toSubmit' | 'toReview' | 'toSchedule' | 'toAssign' | 'toStart' | 'inTrial' | 'toConclude' | 'ended';

/** A mould is tried out: when it is new, or has been repaired. */
export interface MouldTrial {
  id: string;
  stage: TrialStage;
  /** What its form has written down, under the names that it sends. */
  written: Record<string, string | undefined>;
  applicant: Person;
  executors: Person[];
  isReturned: boolean;
  isRevoked: boolean;
  isSuspended: boolean;
  isCancelled: boolean;
  /** What came of it, … */
  verdict: CheckItem;
  /** … and of all that is looked at. */
  items: CheckItem[];
  /** The latest first. */
  deeds: Deed[];
}

/** The way of a trial, and what is written down when it comes to each state. */
const way: [TrialStage, string][] = [
  ['toReview', '提交试模申请'],
  ['toSchedule', '审核通过'],
  ['toAssign', '完成排期'],
  ['toStart', '分配试模人员'],
  ['inTrial', '开始试模'],
  ['toConclude', '结束试模'],
  ['ended', '提交试模结论'],
];
/** Those that are to be submitted: one was sent back, one taken back, and one never left. */
const drafts = [['提交试模申请', '审核不通过'], ['提交试模申请', '撤销试模申请'], ['申请试模']];
const begun = way.findIndex(([stage]) => stage === 'inTrial');
/** How many trials there are in each state at first. */
const amounts: [TrialStage, number][] = [
  ['toSubmit', 3],
  ['toReview', 3],
  ['toSchedule', 2],
  ['toAssign', 2],
  ['toStart', 4],
  ['inTrial', 3],
  ['toConclude', 2],
  ['ended', 56],
];

export function newTrial(names: Names, id: string, applicant: Person, written: MouldTrial['written']): MouldTrial {
  const [verdict, ...items] = makeItems(names, names.checks.trial, id);
  return {
    id,
    stage: 'toReview',
    written,
    applicant,
    executors: [],
    isReturned: false,
    isRevoked: false,
    isSuspended: false,
    isCancelled: false,
    verdict: verdict!,
    items,
    deeds: [],
  };
}

function conclude({ verdict, items }: MouldTrial, isGood: boolean, names: Names) {
  verdict.conclusion = isGood ? '1' : '2';
  verdict.note = isGood ? names.trials.good : names.trials.bad;
  findFine(items, 'IMM', names);
}

/** The same list, beginning elsewhere. */
const turned = <T>(list: T[], n: number) => [...list.slice(n % list.length), ...list.slice(0, n % list.length)];

/** When a trial takes place that somebody has asked for. */
function timeOf(stage: TrialStage, askedAt: number, now: number, n: number) {
  if (stage === 'ended') return askedAt + day;
  if (stage === 'toConclude') return now - (n % 5) * 3 * hour - 2 * hour;
  return stage === 'inTrial' ? now - (n % 4) * 12 * minute - 5 * minute : now + n * 3 * hour;
}

function makeTrials(store: Store): MouldTrial[] {
  const { plants, people, openedAt, names } = store;
  const { machines, tasks } = plants.IMM;
  const moulds = mixedMoulds(plants.IMM);
  const resting = machines.filter(({ rests }) => rests);
  const staff = store.staff('moulds');
  const repaired = repairs(store).orders.filter(
    ({ target, state, isCancelled }) => target === 'mold' && state === 'ended' && !isCancelled,
  );
  const stages = amounts.flatMap(([stage, count]) => Array.from({ length: count }, () => stage));
  /** One trial of a mould follows the other. */
  const tried = new Set<string>();
  return stages.map((stage, n) => {
    const { pick, whole, chance } = dice('trial', n);
    const askedAt = openedAt - n * 14 * hour - whole(1, 5) * hour;
    const time = timeOf(stage, askedAt, openedAt, n);
    const isFree = ({ id }: { id: string }) =>
      (stage === 'ended' || !tried.has(id)) &&
      tasks
        .filter(({ mould }) => mould?.id === id)
        .every((task) => (task.startedAt ?? task.plannedStart) > time + 2 * hour || task.expectedEnd < time);
    const repair = n % 6 === 1 ? turned(repaired, n).find(({ object }) => isFree(object)) : undefined;
    const candidates = turned(stage === 'inTrial' ? freeFor('trial', plants.IMM) : moulds, n);
    const mould = moulds.find(({ id }) => id === repair?.object.id) ?? candidates.find(isFree) ?? candidates[0]!;
    tried.add(mould.id);
    const hasEnded = stage === 'ended';
    const isScheduled = way.findIndex(([one]) => one === stage) > 1;
    const { product } = mould;
    const trial = newTrial(names, String(63_000 + n), n % 3 ? pick(staff) : people[0]!, {
      trialNo: `SM${8000 - n}`,
      moldId: mould.id,
      moldType: repair ? '1' : pick(['2', '3', '4']), // all have long been in use
      fixId: repair?.id,
      productId: product.id,
      trialNum: String(whole(2, 30) * 10),
      generateTaskList: '0',
      materialName: product.material,
      materialQty: `CL-${product.no}`,
      ...(isScheduled && {
        trialTime: toMinute(time),
        deviceId: resting[n % resting.length]!.id,
        singleModeOutput: String(product.pieces),
      }),
    });
    const isCancelled = hasEnded && n % 11 === 7;
    const isRevoked = stage === 'toSubmit' && n === 1;
    const steps =
      stage === 'toSubmit' ? drafts[n]! : way.slice(0, way.findIndex(([one]) => one === stage) + 1).map(([, what]) => what);
    Object.assign(trial, {
      stage,
      isCancelled,
      isReturned: stage === 'toSubmit' && n === 0,
      isRevoked,
      isSuspended: stage === 'inTrial' && n % 4 === 1,
      executors: isScheduled ? [n % 2 ? people[0]! : pick(staff), ...(n % 5 ? [] : [staff[0]!])] : [],
      deeds: steps
        .map((what, step): Deed => {
          const at = step < begun ? askedAt + step * hour : time + (step - begun) * hour;
          return { what, by: step && !isRevoked ? people[0]!.name : trial.applicant.name, time: at };
        })
        .toReversed(),
    });
    if (hasEnded && !isCancelled) conclude(trial, chance(0.8), names);
    return trial;
  });
}

/** Whoever has repaired a mould asks for its trial, and leaves the rest to be filled in. */
export function requestTrial(store: Store, { id: fixId, object }: RepairOrder, applicant: Person) {
  const { all } = mouldTrials(store);
  const { product } = store.plants.IMM.moulds.find(({ id }) => id === object.id)!;
  const written = { trialNo: nextTrialNo(store), moldId: object.id, moldType: '1', fixId, productId: product.id };
  const deeds = [{ time: store.clock.now(), what: '申请试模', by: applicant.name }];
  all.unshift({ ...newTrial(store.names, nextTrialId(store), applicant, written), stage: 'toSubmit', deeds });
}

export const nextTrialId = (store: Store) => nextAfter('', mouldTrials(store).all, 'id');
export function nextTrialNo(store: Store) {
  const forms = mouldTrials(store).all.map(({ written }) => written);
  return nextAfter('SM', forms, 'trialNo');
}

/** How the plant tries its moulds out, and all trials, the latest first. */
export const mouldTrials = kept((store) => ({ mode: '1' as TrialMode, all: makeTrials(store) }));
