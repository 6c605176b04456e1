/** How far a mould trial has come, as the server numbers it. */
export const TrialState = {
  toSubmit: '0',
  toReview: '1',
  toStart: '2',
  inTrial: '3',
  toConclude: '4',
  ended: '5',
  /** All of them, for the history of a mould. */
  all: '6',
  toSchedule: '7',
  toAssign: '8',
} as const;
export type TrialState = (typeof TrialState)[keyof typeof TrialState];

/** A plant tries its moulds in a simple way, or schedules and assigns each trial first. */
export const TrialFlow = { simple: '0', full: '1' } as const;
export type TrialFlow = (typeof TrialFlow)[keyof typeof TrialFlow];
export const trialFlowOf = (code: string | null | undefined): TrialFlow =>
  code === TrialFlow.full ? TrialFlow.full : TrialFlow.simple;
