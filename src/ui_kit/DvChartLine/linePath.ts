interface Place {
  x: number;
  y: number;
}

/**
 * Of thousands of points, those that one can see: where several share a pixel, the lowest and the highest. The line looks the same,
 * and a slow phone draws it at once.
 */
export function visible(points: Place[]): Place[] {
  const first = points[0];
  const last = points.at(-1);
  if (!first || !last || points.length <= 2 * (last.x - first.x)) return points;
  const columns: Place[][] = [];
  for (const point of points) {
    const column = columns.at(-1);
    if (column && Math.floor(column[0]!.x) === Math.floor(point.x)) column.push(point);
    else columns.push([point]);
  }
  return columns.flatMap((column) => {
    const heights = column.map(({ y }) => y);
    const ends = [Math.min(...heights), Math.max(...heights)].map((y) => heights.indexOf(y));
    return column.filter((_, i) => ends.includes(i));
  });
}

export const straightPath = (points: Place[]) => `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`;

const sign = (value: number) => (value < 0 ? -1 : 1);

/** How steep a smooth line is at the middle one of three points: level at a peak, so that it never reaches beyond its points. */
function slopeAt(before: Place, at: Place, after: Place) {
  const [h0, h1] = [at.x - before.x, after.x - at.x];
  const [s0, s1] = [(at.y - before.y) / h0, (after.y - at.y) / h1];
  const middle = (s0 * h1 + s1 * h0) / (h0 + h1);
  return (sign(s0) + sign(s1)) * Math.min(Math.abs(s0), Math.abs(s1), Math.abs(middle) / 2);
}

/** The same points, joined by curves. */
export function smoothPath(points: Place[]) {
  if (points.length < 3) return straightPath(points);
  const inner = points.slice(1, -1).map((point, i) => slopeAt(points[i]!, point, points[i + 2]!));
  /** An end goes on as its neighbour suggests. */
  const endSlope = (from: Place, to: Place, slope: number) => ((to.y - from.y) / (to.x - from.x)) * 1.5 - slope / 2;
  const slopes = [endSlope(points[0]!, points[1]!, inner[0]!), ...inner, endSlope(points.at(-2)!, points.at(-1)!, inner.at(-1)!)];
  const curves = points.slice(1).map((to, i) => {
    const from = points[i]!;
    const third = (to.x - from.x) / 3;
    const [bend, rest] = [from.y + third * slopes[i]!, to.y - third * slopes[i + 1]!];
    return `C${[from.x + third, bend, to.x - third, rest, to.x, to.y].map((value) => value.toFixed(1)).join(' ')}`;
  });
  return `M${points[0]!.x} ${points[0]!.y}${curves.join('')}`;
}
