import { day, hour } from './Clock';
import { dice } from './dice';
import type { Mould, Person } from './Plant';
import { kept } from './Store';

/** A mould is tried out: when it is new, or has been repaired. */
export interface MouldTrial {
  id: string;
  no: string;
  mould: Mould;
  /** As the app reads it; "5" has ended. */
  state: string;
  /** How many shots are to be made. */
  shots: number;
  person: Person;
  time: number;
  /** "1" the pieces are good, "0" they are not. */
  result?: '0' | '1';
  isCancelled: boolean;
}

/** How the plant tries its moulds out, as the app reads it, and all trials, the latest first. */
export const mouldTrials = kept(({ plants, people, clock }) => {
  const staff = people.filter(({ department }) => department === '模具部');
  const all = Array.from({ length: 60 }, (_, n): MouldTrial => {
    const { pick, whole, chance } = dice('trial', n);
    const isCancelled = n % 11 === 7;
    return {
      id: String(63000 + n),
      no: `SM${8000 - n}`,
      mould: plants.IMM.moulds[n % 12]!,
      state: '5',
      shots: whole(2, 30) * 10,
      person: pick(staff),
      time: clock.today - n * 3 * day + whole(8, 18) * hour,
      result: isCancelled ? undefined : chance(0.8) ? '1' : '0',
      isCancelled,
    };
  });
  return { mode: '1', all };
});
