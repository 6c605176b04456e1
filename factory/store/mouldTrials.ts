import type { Names } from '../names/Names';
import { type CheckItem, makeItems } from './checkItems';
import { day, hour, toMinute } from './Clock';
import { dice } from './dice';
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
/** How many trials there are in each state at first. */
const amounts: [TrialStage, number][] = [
  ['toSubmit', 3],
  ['toReview', 5],
  ['toSchedule', 4],
  ['toAssign', 3],
  ['toStart', 6],
  ['inTrial', 4],
  ['toConclude', 3],
  ['ended', 56],
];

export function newTrial(names: Names, id: string, applicant: Person, written: MouldTrial['written']): MouldTrial {
  const [verdict, ...items] = makeItems(names, 'trial', id);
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

function conclude({ verdict, items }: MouldTrial, isGood: boolean, { trials, fine }: Names) {
  verdict.conclusion = isGood ? '1' : '2';
  verdict.note = isGood ? trials.good : trials.bad;
  for (const item of items) item.conclusion = item.limits ? String(item.limits[0] + 1) : item.kind === '1' ? fine : '1';
}

function makeTrials(store: Store): MouldTrial[] {
  const { plants, people, clock, names } = store;
  const { moulds, machines } = plants.IMM;
  const staff = store.staff('moulds');
  const repaired = repairs(store).orders.filter(
    ({ target, state, isCancelled }) => target === 'mold' && state === 'ended' && !isCancelled,
  );
  const stages = amounts.flatMap(([stage, count]) => Array.from({ length: count }, () => stage));
  return stages.map((stage, n) => {
    const { pick, whole, chance } = dice('trial', n);
    const repair = n % 6 === 1 ? repaired[n % repaired.length] : undefined;
    const mould = moulds.find(({ id }) => id === repair?.object.id) ?? moulds[n % moulds.length]!;
    const askedAt = clock.now() - n * 14 * hour - whole(1, 5) * hour;
    const hasEnded = stage === 'ended';
    const isScheduled = way.findIndex(([one]) => one === stage) > 1;
    const { product } = mould;
    const trial = newTrial(names, String(63_000 + n), n % 3 ? pick(staff) : people[0]!, {
      trialNo: `SM${8000 - n}`,
      moldId: mould.id,
      moldType: repair ? '1' : pick(['0', '2', '3', '4']),
      fixId: repair?.id,
      productId: product.id,
      trialNum: String(whole(2, 30) * 10),
      generateTaskList: '0',
      materialName: product.material,
      materialQty: `CL-${product.no}`,
      ...(isScheduled && {
        trialTime: toMinute(askedAt + day),
        deviceId: machines[n % machines.length]!.id,
        singleModeOutput: String(product.pieces),
      }),
    });
    const isCancelled = hasEnded && n % 11 === 7;
    const steps = stage === 'toSubmit' ? way.slice(0, 1) : way.slice(0, way.findIndex(([one]) => one === stage) + 1);
    Object.assign(trial, {
      stage,
      isCancelled,
      isReturned: stage === 'toSubmit' && n === 0,
      isRevoked: stage === 'toSubmit' && n === 1,
      isSuspended: stage === 'inTrial' && n % 4 === 1,
      executors: isScheduled ? [n % 2 ? people[0]! : pick(staff), ...(n % 5 ? [] : [staff[0]!])] : [],
      deeds: steps
        .map(([, what], step): Deed => ({ what, by: step ? people[0]!.name : trial.applicant.name, time: askedAt + step * hour }))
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
  const written = { trialNo: `SM${8001 + all.length}`, moldId: object.id, moldType: '1', fixId, productId: product.id };
  all.unshift({ ...newTrial(store.names, String(63_000 + all.length), applicant, written), stage: 'toSubmit' });
}

/** How the plant tries its moulds out, and all trials, the latest first. */
export const mouldTrials = kept((store) => ({ mode: '1' as TrialMode, all: makeTrials(store) }));
