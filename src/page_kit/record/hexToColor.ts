/** A colour as the server writes it, `#RRGGBB` or `#AARRGGBB`, for CSS; nothing when it is none. */
export const hexToColor = (text: string | null | undefined) =>
  text && /^#([\da-f]{2}){3,4}$/i.test(text) ? text.replace(/^#(..)(?=.{6})(.*)/, '#$2$1') : undefined;
