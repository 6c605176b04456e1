/** How wide a text is, near enough to see whether it finds room: Chinese letters are as wide as the font is high, others narrower. */
export const textWidth = (text: string, fontSize: number) =>
  [...text].reduce((sum, letter) => sum + fontSize * (letter > '\u2e80' ? 1 : /[\p{L}\d_]/u.test(letter) ? 0.6 : 0.35), 0);
