import { divide, exactly, one } from './decimals';

// Weights in kilograms and numbers of pieces, each of which weighs so many grams.

/** How many pieces have this weight; nothing when a piece has none. */
export function piecesIn(kilograms: string, grams: string | null) {
  const each = exactly(grams);
  return each ? String(divide(exactly(kilograms) * 1000n, each)) : undefined;
}

/** What so many pieces weigh, to a tenth of a gram; nothing when a piece has no weight. */
export function weightOf(pieces: string, grams: string | null) {
  const each = exactly(grams);
  if (!each) return undefined;
  const tenths = String(divide(exactly(pieces) * each * 10n, one * one)).padStart(5, '0');
  return `${tenths.slice(0, -4)}.${tenths.slice(-4)}`;
}

/** Whether these parts together weigh no more than the whole. */
export const fitsInto = (whole: string, parts: string[]) =>
  parts.reduce((sum, part) => sum + exactly(part), 0n) <= exactly(whole);
