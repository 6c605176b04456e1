/** The id or number that follows the highest of all: by a count, a record would get that of another once one has been deleted. */
export function nextAfter<K extends string>(letters: string, all: { [key in K]?: string }[], key: K, digits = 0) {
  const numbers = all.flatMap(({ [key]: one }) => (one?.startsWith(letters) ? one.slice(letters.length) : []));
  const highest = Math.max(0, ...numbers.map((one) => Number(one) || 0));
  return letters + String(highest + 1).padStart(numbers[0]?.length ?? digits, '0');
}
