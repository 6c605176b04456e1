// Decimal texts, as people type them and the server sends them: binary fractions would be a little off, and 0.1 and 0.7 below 0.8.

const places = 12;
/** What `exactly` makes of 1. */
export const one = 10n ** BigInt(places);

/** In parts of `one`; 0 for what is no number. */
export function exactly(text: string | null) {
  // Some servers write 0.0005 as 5.0E-4.
  const plain = /e/i.test(text ?? '') ? Number(text).toFixed(places) : (text ?? '');
  const [, sign = '', whole = '', fraction = ''] = /^(-?)(\d*)\.?(\d*)$/.exec(plain.trim()) ?? [];
  return BigInt(`${sign}${whole}${fraction.slice(0, places).padEnd(places, '0')}`);
}

/** To the nearest whole number, halves up. */
export const divide = (dividend: bigint, divisor: bigint) => (2n * dividend + divisor) / (2n * divisor);

/** Writes what `exactly` has read with so many places, as 12.30. */
function written(count: number, value: bigint) {
  const digits = String(divide(value < 0n ? -value : value, one / 10n ** BigInt(count))).padStart(count + 1, '0');
  return `${value < 0n && Number(digits) ? '-' : ''}${digits.slice(0, -count)}.${digits.slice(-count)}`;
}
/** In full, with at least one place: 710.0. */
export const inFull = (value: bigint) => written(places, value).replace(/(?<=\.\d+)0+$/, '');

/** The sum, with so many places. */
export const sumTo = (count: number, texts: (string | null)[]) =>
  written(
    count,
    texts.reduce((total, text) => total + exactly(text), 0n),
  );
const withoutZeros = (text: string) => text.replace(/\.?0+$/, '');
/** To four places, without trailing zeros. */
export const sumOf = (texts: (string | null)[]) => withoutZeros(sumTo(4, texts));
/** What is left of the whole without this part, written in the same way. */
export const differenceOf = (whole: string | null, part: string | null) =>
  withoutZeros(written(4, exactly(whole) - exactly(part)));

/** Whether there is less of something than there should be. Of what nobody has said, there is no telling. */
export const isShort = (actual: string | null, wanted: string | null) =>
  Boolean(actual && wanted) && exactly(actual) < exactly(wanted);
