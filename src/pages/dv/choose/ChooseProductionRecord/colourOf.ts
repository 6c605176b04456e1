const usual = '#0a84ff';

/** The server writes the opacity before the colour, the browser wants it after: #80ff0000 gives #ff000080. */
export function colourOf(colour: string | null) {
  const [, opacity = '', rgb] = /^#([\da-f]{2})?([\da-f]{6})$/i.exec(colour ?? '') ?? [];
  return rgb ? `#${rgb}${opacity}` : usual;
}
