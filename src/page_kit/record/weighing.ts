// Weights in kilograms and numbers of pieces, each of which weighs so many grams. Texts, as they are typed.

/** Binary fractions are a little off: 2.5 must not become 2.4999. */
const exact = (value: number) => Number(value.toFixed(8));

/** How many pieces have this weight, halves rounded up; nothing when a piece has none. */
export const piecesIn = (kilograms: string, grams: string | null) =>
  Number(grams) > 0 ? String(Math.round(exact((Number(kilograms) * 1000) / Number(grams)))) : undefined;

/** What so many pieces weigh; nothing when a piece has no weight. */
export const weightOf = (pieces: string, grams: string | null) =>
  Number(grams) > 0 ? exact((Number(pieces) * Number(grams)) / 1000).toFixed(4) : undefined;
