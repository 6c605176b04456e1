import { TrialFlow, TrialState } from '@/entity/trial/trialStates';

const head = ['no', 'mould', 'type', 'products'] as const;
const rest = ['materialName', 'materialNo', 'tonerName', 'tonerNo', 'weight', 'spec', 'note', 'pictures', 'customs'] as const;

/** The rows of a trial's form, by how much is decided with it. */
const orders = {
  /** All at once. */
  whole: [...head, 'quantity', 'makesTask', 'machine', 'output', 'gap', 'time', ...rest],
  /** When and on which machine is decided later, … */
  request: [...head, 'makesTask', 'quantity', 'gap', ...rest],
  /** … and this is when. */
  schedule: [...head, 'makesTask', 'quantity', 'time', 'machine', 'output', 'gap', ...rest],
} as const;
export type RowOrder = keyof typeof orders;
export type RowName = (typeof orders)[RowOrder][number];

/** What the form is for: a new trial, unless given; one in this state; or to schedule one. */
export type Purpose = TrialState | 'schedule' | undefined;
const { toReview, toAssign, toStart, inTrial } = TrialState;
const scheduled: Purpose[] = ['schedule', toAssign, toStart, inTrial];

export function orderOf(flow: TrialFlow, purpose: Purpose): RowOrder {
  if (flow === TrialFlow.simple) return 'whole';
  return scheduled.includes(purpose) ? 'schedule' : 'request';
}
export const rowsIn = (order: RowOrder): readonly RowName[] => orders[order];

/** What says which trial it is. */
const identity: RowName[] = ['no', 'mould', 'type'];
const circumstances: RowName[] = ['quantity', 'time', 'machine', 'output'];
/** What can still be changed of a trial that has passed its review; all, unless given. */
const open: Record<TrialFlow, Partial<Record<TrialState, RowName[]>>> = {
  [TrialFlow.simple]: { [toStart]: circumstances, [inTrial]: ['quantity', 'output'] },
  [TrialFlow.full]: {
    [toAssign]: ['makesTask', ...circumstances],
    [toStart]: ['makesTask', ...circumstances],
    [inTrial]: ['quantity', 'time'],
  },
};

/** Whether a row can't be changed any more. */
export function isFixed(name: RowName, flow: TrialFlow, purpose: Purpose) {
  if (purpose === undefined || name === 'customs') return false;
  if (purpose === toReview || purpose === 'schedule') return identity.includes(name);
  return open[flow][purpose]?.includes(name) === false;
}
