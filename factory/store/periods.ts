import type { Names } from '../names/Names';
import { type Clock, day, hour } from './Clock';

/** Times of work, from their beginning at an hour of the day on. The night shift belongs to the day on which it begins. */
export const shiftsOf = ({ shifts: [day, night] }: Names) => [
  { id: '1', name: day, start: 8 * hour },
  { id: '2', name: night, start: 20 * hour },
];
const shiftLength = 12 * hour;

/** One shift of one day. */
export interface Shift {
  id: string;
  name: string;
  date: number;
  from: number;
  to: number;
}

/** The shifts of a day. */
export const shiftsOn = (names: Names, date: number): Shift[] =>
  shiftsOf(names).map(({ id, name, start }) => ({ id, name, date, from: date + start, to: date + start + shiftLength }));

/** When a day that is written as 2024-03-05 begins. */
export const beginOf = (text: string) => new Date(`${text}T00:00`).getTime();

/** From the first shift of a day to the last one of another. */
export const workDays = (names: Names, first: number, last = first) => ({
  from: shiftsOn(names, first)[0]!.from,
  to: shiftsOn(names, last).at(-1)!.to,
});

/** Who works at a time. */
export function shiftAt(names: Names, time: number) {
  const today = new Date(time).setHours(0, 0, 0, 0);
  const yesterday = new Date(today - hour).setHours(0, 0, 0, 0);
  return [...shiftsOn(names, yesterday), ...shiftsOn(names, today)].findLast(({ from }) => from <= time)!;
}

/** When something was made at the latest that somebody says of a shift; nothing if he names none. */
export function madeBy({ names, clock }: { names: Names; clock: Clock }, date = '', shiftId?: string) {
  const shift = shiftsOn(names, beginOf(date.slice(0, 10))).find(({ id }) => id === shiftId);
  return shift && Math.min(clock.now(), shift.to - 1);
}

/** The times that lists offer, by the code that the app sends: "0" this shift, "1" the last one, "2" a day, "3" a week; "4" is one's own. */
export function lately(type: string | undefined, { names, clock }: { names: Names; clock: Clock }): [number, number] | undefined {
  const now = clock.now();
  const { from } = shiftAt(names, now);
  switch (type) {
    case '0':
      return [from, now];
    case '1':
      return [shiftAt(names, from - 1).from, from];
    case '2':
      return [now - day, now];
    case '3':
      return [now - 7 * day, now];
    default:
      return undefined;
  }
}
