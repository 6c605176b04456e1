/** Makes the text that a field takes from the text that was typed. */
export type TextFormatter = (text: string) => string;

export const TextInputFormatUtils = {
  phone: (text) => text.replace(/[^\d.+\-\s]/g, ''),
  numbers: (text) => text.replace(/\D/g, ''),
} satisfies Record<string, TextFormatter>;
