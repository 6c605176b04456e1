import { createHash } from 'node:crypto';
import { relative } from 'node:path';

const classesOf = new Map<string, string[]>();

/** Names for the classes of CSS modules that stay the same from build to build and weigh little once compressed: a file's begin alike. */
export function shortClassName(name: string, file: string) {
  const path = relative(process.cwd(), file);
  const classes = classesOf.get(path) ?? [];
  classesOf.set(path, classes);
  if (!classes.includes(name)) classes.push(name);
  return `_${createHash('md5').update(path).digest('hex').slice(0, 7)}${classes.indexOf(name).toString(36)}`;
}
