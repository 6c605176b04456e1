/** Makes the text that a field takes from the text that was typed. */
export type TextFormatter = (text: string) => string;

export const TextInputFormatUtils = {
  phone: (text) => text.replace(/[^\d.+\-\s]/g, ''),
  /** Some servers write 4 as 4.0, which is not to become 40. */
  numbers: (text) => text.replace(/\.0*$/, '').replace(/\D/g, ''),
} satisfies Record<string, TextFormatter>;

/** For a number with so many digits before and after the point, which some keyboards write as a comma. */
export const decimal = (before = 9, after = 4, { signed = false } = {}): TextFormatter => {
  const wanted = new RegExp(`^${signed ? '-?' : ''}(\\d{1,${before}}(\\.\\d{0,${after}})?)?`);
  return (text) => {
    const typed = text.replaceAll(',', '.').replace(signed ? /[^\d.-]/g : /[^\d.]/g, '');
    // Whoever makes 9.5 an 8.5 may delete the 9 first: without the point, 85 would come of it.
    const whole = typed.replace(/^(-?)\.+/, (_, sign: string) => `${sign}0.`).replace(/^(-?)0+(?=\d)/, '$1');
    return wanted.exec(whole)![0];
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
  (text) => {
    const typed = TextInputFormatUtils.numbers(text);
    const limit = typeof max === 'function' ? max() : max;
    return typed && String(Math.max(min, Math.min(limit, Number(typed))));
  };
