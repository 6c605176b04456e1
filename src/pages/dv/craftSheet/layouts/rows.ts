import type { Texts } from '@/resources/l10n/zh';

/** The key of a text without places for values. */
export type TextKey = { [Key in keyof Texts]: Texts[Key] extends string ? Key : never }[keyof Texts];

/** A cell of a sheet: a title, a parameter by its place in the record, or what is always so. */
export interface SheetCell {
  /** Where it begins, and how wide it is: in cells. */
  at: number;
  width?: number;
  title?: TextKey;
  icon?: string;
  path?: string;
  /** Only shown here: it follows from something else, or stands in another row as well. */
  isFixed?: boolean;
  text?: string;
}

export interface SheetRow {
  title?: TextKey;
  /** It begins a section. */
  icon?: string;
  cells: SheetCell[];
}

export const heading = (title: TextKey, icon: string, ...cells: SheetCell[][]): SheetRow => ({
  title,
  icon,
  cells: cells.flat(),
});
export const row = (title: TextKey | undefined, ...cells: SheetCell[][]): SheetRow => ({ title, cells: cells.flat() });

const countUpOrDown = (first: number, last: number) =>
  Array.from({ length: Math.abs(last - first) + 1 }, (_, i) => (first < last ? first + i : first - i));

export const titles = (at: number, ...keys: TextKey[]) => keys.map((title, i): SheetCell => ({ at: at + i, title }));

const stageTitles = [
  'one_position',
  'two_position',
  'three_position',
  'four_position',
  'five_position',
  'six_position',
  'seven_position',
  'eight_position',
] as const;
/** The titles of stages side by side, upwards or downwards. */
export const stages = (at: number, first: number, last: number) =>
  titles(at, ...countUpOrDown(first, last).map((stage) => stageTitles[stage - 1]!));

/** Numbered parameters in the same way: `values(0, 'openMold.speed', 3, 1)` is speed3, speed2, speed1. */
export const values = (at: number, path: string, first: number, last: number) =>
  countUpOrDown(first, last).map((number, i): SheetCell => ({ at: at + i, path: path + number }));

export const value = (at: number, path: string, more?: Partial<SheetCell>): SheetCell[] => [{ at, path, ...more }];

/** Single parameters, each behind its title. */
export const titled = (at: number, ...pairs: [title: TextKey, path: string][]) =>
  pairs.flatMap(([title, path], i) => [...titles(at + 2 * i, title), ...value(at + 2 * i + 1, path)]);

/** One whose title is longer. */
export const titledLong = (at: number, title: TextKey, path: string): SheetCell[] => [
  { at, width: 1.5, title },
  { at: at + 1.5, path },
];
