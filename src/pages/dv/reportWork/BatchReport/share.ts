/** Shares a total among records by what is left of each; the last one takes the rest. */
export function share(total: number, left: number[]) {
  let rest = total;
  return left.map((remaining, place) => {
    const isLast = place === left.length - 1;
    if (rest < 1 || (remaining < 0 && !isLast)) return 0;
    const own = isLast ? rest : Math.min(remaining, rest);
    rest -= own;
    return own;
  });
}
