/** Chance that falls the same on every machine: one seed, one row of throws. */
export function dice(...seed: (string | number)[]) {
  let state = 2166136261;
  for (const letter of seed.join()) state = Math.imul(state ^ letter.codePointAt(0)!, 16777619);

  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    between: (low: number, high: number) => low + next() * (high - low),
    /** A whole number, both ends included. */
    whole: (low: number, high: number) => low + Math.floor(next() * (high - low + 1)),
    pick: <T>(list: readonly T[]) => list[Math.floor(next() * list.length)]!,
    chance: (share: number) => next() < share,
  };
}
