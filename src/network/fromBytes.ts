/** A scanner may give each byte of a text as a character of its own: the text that they stand for. What can't be such bytes stays as it is. */
export function fromBytes(text: string) {
  const codes = Array.from(text, (character) => character.charCodeAt(0));
  if (codes.some((code) => code > 255)) return text;
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(Uint8Array.from(codes));
  } catch {
    return text;
  }
}
