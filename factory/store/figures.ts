import { workFor } from './catalogue';
import { minute } from './Clock';
import type { Ledger } from './Ledger';
import { type Machine, State } from './Machine';
import type { Plant } from './Plant';
import type { Time } from './reportTables';
import { sum } from './sum';

// How well a plant has worked, reckoned from its ledger. Reports read it here, and so do the tiles that lead to them. Shares are parts of 1.

/** Of some times, what the ledger can tell. */
const known = ({ since, clock }: Ledger, times: Time[]) =>
  times
    .map(({ from, to }) => ({ from: Math.max(from, since), to: Math.min(to, clock.now()) }))
    .filter(({ from, to }) => from < to);

const lengthOf = (times: Time[]) => sum(times.map(({ from, to }) => to - from));

/** How long a machine was at work, or in other states. */
export const timeOf = (machine: Machine, times: Time[], states: State[] = [State.working]) =>
  lengthOf(
    known(machine.ledger, times).flatMap(({ from, to }) =>
      machine.stretches(from, to).filter(({ state }) => states.includes(state)),
    ),
  );
export const switchedOn = [State.working, State.idle, State.fault];

/** The same as a share of all the time that machines had. */
export const useOf = (machines: Machine[], times: Time[], states?: State[]) =>
  sum(machines.map((machine) => timeOf(machine, times, states))) /
  (sum(machines.map(({ ledger }) => lengthOf(known(ledger, times)))) || 1);

/** What a plant has made of some times; "1" counts only the machines that had something to make, "2" all. */
export function effectivenessOf({ machines, ledger }: Plant, times: Time[], type = '1') {
  const spans = known(ledger, times);
  const runs = spans.flatMap(({ from, to }) =>
    ledger.runs({ from, to }).map(({ machine, task: { product }, perPiece, ...run }) => {
      const worked = machine.worked(Math.max(from, run.from), Math.min(to, run.to ?? to));
      const pieces = worked / perPiece;
      return { machine, worked, standard: workFor(product, pieces), cycles: pieces / product.pieces };
    }),
  );
  const worked = sum(runs.map((run) => run.worked));
  const time = useOf(type === '2' ? machines : [...new Set(runs.map(({ machine }) => machine))], spans);
  const performance = sum(runs.map(({ standard }) => standard)) / (worked || 1);
  const totals = spans.map((span) => ledger.totals(span));
  const scrap = sum(totals.map(({ bad }) => bad)) / (sum(totals.map(({ made }) => made)) || 1);
  return {
    time,
    performance,
    scrap,
    whole: time * performance * (1 - scrap),
    /** Milliseconds. */
    cycle: worked / (sum(runs.map(({ cycles }) => cycles)) || 1),
  };
}

/** How much of their time machines have lost for a reason. */
export function lostFor({ machines, ledger }: Plant, times: Time[], reasonId: string) {
  const spans = known(ledger, times);
  const stops = spans.flatMap((span) => ledger.stops(span)).filter((stop) => stop.reasonId === reasonId);
  return sum(stops.map(({ time }) => time)) / (machines.length * lengthOf(spans) || 1);
}

/** How many of the tasks that were to begin, or to end, in a time have done so at most half an hour late. */
export function punctualityOf({ tasks, ledger }: Plant, { from, to }: Time, end: 'start' | 'end') {
  const due = tasks
    .map((task) => (end === 'start' ? [task.plannedStart, task.startedAt] : [task.plannedEnd, task.endedAt]) as [number, number?])
    .filter(([planned]) => planned >= from && planned < Math.min(to, ledger.clock.now()));
  const inTime = due.filter(([planned, done = Infinity]) => done <= planned + 30 * minute);
  return due.length ? inTime.length / due.length : 1; // nothing was late
}
