// Decimal texts, as people type them and the server sends them: binary fractions would be a little off, and 0.1 and 0.7 below 0.8.

const places = 12;
/** What `exactly` makes of 1. */
export const one = 10n ** BigInt(places);

/** In parts of `one`; 0 for what is no number. */
export function exactly(text: string | null) {
  const [, sign = '', whole = '', fraction = ''] = /^(-?)(\d*)\.?(\d*)$/.exec(text ?? '') ?? [];
  return BigInt(`${sign}${whole}${fraction.slice(0, places).padEnd(places, '0')}`);
}

/** To the nearest whole number, halves up. */
export const divide = (dividend: bigint, divisor: bigint) => (2n * dividend + divisor) / (2n * divisor);

/** To four places, without trailing zeros. */
export function sumOf(texts: (string | null)[]) {
  const sum = texts.reduce((total, text) => total + exactly(text), 0n);
  const rounded = String(divide(sum < 0n ? -sum : sum, one / 10_000n)).padStart(5, '0');
  const text = `${rounded.slice(0, -4)}.${rounded.slice(-4)}`.replace(/\.?0+$/, '');
  return sum < 0n && text !== '0' ? `-${text}` : text;
}

/** Whether there is less of something than there should be. Of what nobody has said, there is no telling. */
export const isShort = (actual: string | null, wanted: string | null) =>
  Boolean(actual && wanted) && exactly(actual) < exactly(wanted);
