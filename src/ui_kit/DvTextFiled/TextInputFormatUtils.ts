/** Makes the text that a field takes from the text that was typed; `caret` is where it was typed, at the end unless given. */
export type TextFormatter = (text: string, caret?: number) => string;

/** "05" becomes 5 as soon as it is typed. Whoever makes 1050 a 2050 may delete the 1 first: those zeros stay. */
const withoutZeros = (text: string, caret = Infinity) =>
  text.replace(/^(-?)0+(?=\d)/, (zeros, sign: string) => (caret > zeros.length ? sign : zeros));

/** Keyboards for Chinese also write digits that are twice as wide, and another point. */
export const narrow = (text: string) =>
  text.replace(/[０-９．，－＋：]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0)).replaceAll('。', '.');

export const TextInputFormatUtils = {
  /** What is pasted may have several. */
  oneLine: (text) => text.replaceAll('\n', ''),
  phone: (text) => narrow(text).replace(/[^\d.+\-\s]/g, ''),
  /** Some servers write 4 as 4.0, which is not to become 40. */
  numbers: (text) => narrow(text).replace(/\.0*$/, '').replace(/\D/g, ''),
} satisfies Record<string, TextFormatter>;

/** What parts the thousands: the comma of 1,250.5, and the point where the comma is for the rest. */
const separators = /([.,])(?=(\d{3}\1)*\d{3}(?!\1)[.,])/g;

/** For a number with so many digits before and after the point, which some keyboards write as a comma. */
export const decimal = (before = 9, after = 4, { signed = false } = {}): TextFormatter => {
  const wanted = new RegExp(`^${signed ? '-?' : ''}(\\d{1,${before}}(\\.\\d{0,${after}})?)?`);
  return (text, caret) => {
    const typed = narrow(text)
      .replace(separators, '')
      .replaceAll(',', '.')
      .replace(signed ? /[^\d.-]/g : /[^\d.]/g, '');
    // Whoever makes 9.5 an 8.5 may delete the 9 first: without the point, 85 would come of it.
    const whole = typed.replace(/^(-?)\.+/, (_, sign: string) => `${sign}0.`);
    return wanted.exec(withoutZeros(whole, caret))![0];
  };
};

/** For a whole number. */
export const integer =
  (digits = 9): TextFormatter =>
  (text) =>
    TextInputFormatUtils.numbers(text).slice(0, digits);

/** For a whole number between limits, of which the nearer one replaces what lies beyond. A limit that may change is asked each time. */
export const maxInter =
  (max: number | (() => number), min = 0): TextFormatter =>
  (text, caret) => {
    const typed = TextInputFormatUtils.numbers(text);
    const limit = typeof max === 'function' ? max() : max;
    const taken = Math.max(min, Math.min(limit, Number(typed)));
    return typed && (taken === Number(typed) ? withoutZeros(typed, caret) : String(taken));
  };
