const times = String.raw`\d{4}-\d\d-\d\d \d\d:\d\d(?::\d\d)?`;
/** With what stands right behind it, which no line begins with. */
const numbers = String.raw`\w+(?:-\w+)+[/,;:.)\]，、）]?`;
const wholes = new RegExp(`(${times}|${numbers})`);

/** A text of several words, whose lines break neither behind the hyphen of a number nor between a day and its time. */
export const inWholes = (text: string) =>
  text.includes(' ')
    ? text.split(wholes).map((part, i) => (i % 2 ? <span style={{ display: 'inline-block' }}>{part}</span> : part))
    : text;
