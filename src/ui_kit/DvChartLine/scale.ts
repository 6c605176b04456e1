export interface ChartLine {
  color: string;
  points: { label: string; value: number }[];
}

interface Size {
  width: number;
  height: number;
  maxValue: number;
}

/** The room around the lines. */
const margin = { left: 20, right: 20, top: 16, bottom: 30 };
/** Labels may reach this far beyond the chart, and keep this distance. */
const overhang = 12;
const gap = 3;
const tickCount = 6;
export const fontSize = 10;

const rounded = (value: number) => Number(value.toFixed(1));
/** 16.1 × 10 is a little more than 161. */
const roundedUp = (value: number) => Math.ceil(Number((value * 10).toFixed(6))) / 10;
/** Near enough to see whether two labels touch. */
const widthOf = (text: string) =>
  [...text].reduce((sum, letter) => sum + fontSize * (letter > '\u2e80' ? 1 : /\w/.test(letter) ? 0.6 : 0.35), 0);

/** Where everything stands in a chart of this size. */
export function scaleOf(lines: ChartLine[], { width, height, maxValue }: Size) {
  const { left, top } = margin;
  const right = width - margin.right;
  const bottom = height - margin.bottom;
  const longest = lines.reduce<ChartLine['points']>((most, { points }) => (points.length < most.length ? most : points), []);
  const highest = Math.max(maxValue, ...lines.flatMap(({ points }) => points.map(({ value }) => value)));

  const yOf = (value: number) => rounded(bottom - (value / highest) * (bottom - top));
  const xOf = (index: number, count: number) =>
    rounded(count > 1 ? left + (index / (longest.length - 1)) * (right - left) : (left + right) / 2);

  return {
    left,
    bottom,
    ticks: Array.from({ length: tickCount }, (_, i) => {
      const value = highest * (1 - i / (tickCount - 1));
      return { y: yOf(value), text: i ? rounded(value) : roundedUp(value) };
    }),
    labels: placeLabels(
      longest.map(({ label }, i) => ({ x: xOf(i, longest.length), text: label })),
      width,
    ),
    placed: lines.map(({ color, points }) => ({
      color,
      points: points.map(({ value }, i) => ({ x: xOf(i, points.length), y: yOf(value) })),
    })),
  };
}

/** Leaves out labels that would run into the next one. The last always shows, and moves to the left where it would leave the screen. */
function placeLabels(labels: { x: number; text: string }[], width: number) {
  let limit = width + overhang;
  return labels.reduceRight<typeof labels>((shown, { x, text }) => {
    const half = widthOf(text) / 2;
    if (shown.length && x + half > limit) return shown;
    const place = Math.min(x, limit - half);
    limit = place - half - gap;
    return [{ x: place, text }, ...shown];
  }, []);
}
