import type { Draft } from '../store/checkItems';

interface Words {
  good: string;
  wrong: string;
  within: (lower: number, upper: number, unit: string) => string;
  bySample: string;
}

/** The usual kinds of check items, as a plant words them. */
export function itemsIn({ good, wrong, within, bySample }: Words) {
  const judged = (content: string, more: Partial<Draft> = {}): Draft => ({
    content,
    kind: '4',
    options: [good, wrong],
    required: true,
    ...more,
  });
  return {
    judged,
    measured: (content: string, unit: string, limits: [number, number]): Draft => ({
      content,
      unit,
      limits,
      kind: '2',
      standard: within(...limits, unit),
    }),
    /** How many pieces of a sample were found so or so. */
    sampled: (content: string, names: string[]): Draft => ({
      ...judged(content, { kind: '0', options: names, standard: bySample }),
      resultType: 'quantity',
      results: resultsOf(names),
    }),
    /** What was measured at each of several places. */
    atPlaces: (item: Draft, places: string[]): Draft => ({ ...item, resultType: 'multi', results: resultsOf(places) }),
  };
}

const resultsOf = (names: string[]) => names.map((name, n) => ({ id: String(n + 1), name, value: '' }));
