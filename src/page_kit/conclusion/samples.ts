import type { ConclusionResult } from '@/entity/check/CheckItemEntity';

interface Count extends ConclusionResult {
  /** It follows from the others, so that all pieces of the sample are accounted for; the rest the user has typed. */
  autoFilled?: boolean;
}

const numberOf = ({ conclusionResult }: Count) => {
  const count = Number(conclusionResult ?? '');
  return Number.isFinite(count) ? count : 0;
};
export const sumOf = (counts: Count[]) => counts.reduce((sum, count) => sum + numberOf(count), 0);

/** Says how many pieces were found so. A single other count that nobody has typed takes what is left of the sample. */
export function setCount(before: Count[], place: number, text: string, sample: number): Count[] {
  const counts = before.map((count, n) => (n === place ? { ...count, conclusionResult: text, autoFilled: false } : count));
  const others = counts.filter((_, n) => n !== place);
  const empty = others.filter(({ conclusionResult }) => !conclusionResult);
  const filled = others.filter(({ conclusionResult, autoFilled }) => conclusionResult && autoFilled);
  const [follower] = empty.length === 1 ? empty : filled.length === 1 ? filled : [];
  const typed = sumOf(counts.filter((count) => count !== follower));
  const fill = (chosen: Count[], value: number) =>
    counts.map((count) => (chosen.includes(count) ? { ...count, conclusionResult: String(value), autoFilled: true } : count));
  if (typed >= sample) return fill(filled, 0);
  return empty.length === 1 ? fill(empty, sample - typed) : counts;
}

/** All pieces were found so. */
export const setAll = (before: Count[], place: number, sample: string): Count[] =>
  before.map((count, n) => ({ ...count, conclusionResult: n === place ? sample : '0', autoFilled: n !== place }));

/** The results as the server takes them, under the names that the operation gives to what was found and to how often. */
export const resultsToSend = (results: ConclusionResult[], what: string, count: string) => ({
  totalNum: String(Math.trunc(sumOf(results))),
  conclusionJson: JSON.stringify(
    results.flatMap(({ conclusionId, conclusionResult }) =>
      conclusionId === null ? [] : [{ [what]: conclusionId, [count]: conclusionResult ?? '' }],
    ),
  ),
});
