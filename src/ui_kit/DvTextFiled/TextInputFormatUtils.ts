/** Makes the text that a field takes from the text that was typed. */
export type TextFormatter = (text: string) => string;

export const TextInputFormatUtils = {
  phone: (text) => text.replace(/[^\d.+\-\s]/g, ''),
  numbers: (text) => text.replace(/\D/g, ''),
} satisfies Record<string, TextFormatter>;

/** For a number with so many digits before and after the point. */
export const decimal = (before = 9, after = 4): TextFormatter => {
  const wanted = new RegExp(`^\\d{0,${before}}(\\.\\d{0,${after}})?`);
  return (text) => wanted.exec(text.replace(/[^\d.]/g, ''))![0];
};
