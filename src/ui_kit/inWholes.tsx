const times = String.raw`\d{4}-\d\d-\d\d \d\d:\d\d(?::\d\d)?`;
/** With what no line begins with, or what an unbreakable space ties to it. */
const numbers = String.raw`\w+(?:-\w+)+(?:\u00a0\S+|[/,;:.)\]，、）]?)`;
const wholes = new RegExp(`(${times}|${numbers})`);

/** A text of several words, whose lines break neither behind the hyphen of a number nor between a day and its time. */
export const inWholes = (text: string | null | undefined) =>
  text?.includes(' ')
    ? text.split(wholes).map((part, i) => (i % 2 ? <span style={{ display: 'inline-block' }}>{part}</span> : part))
    : text;
