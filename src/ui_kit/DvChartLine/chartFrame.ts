import { textWidth } from '../textWidth';

export interface ChartPoint {
  label: string;
  value: number;
}

export interface ChartSeries {
  color: string;
  points: ChartPoint[];
}

/** What stands at one place of a chart, in all its series. */
export interface ChartPlace {
  label: string;
  values: { color: string; value: number }[];
}

/** From left to right; the labels are those of the longest series. */
export function placesOf(all: ChartSeries[]): ChartPlace[] {
  const longest = all.reduce<ChartPoint[]>((most, { points }) => (points.length < most.length ? most : points), []);
  return longest.map(({ label }, place) => ({
    label,
    values: all.flatMap(({ color, points }) => (points[place] ? [{ color, value: points[place].value }] : [])),
  }));
}

/** What the charts with two axes have in common. Sizes are design pixels. */
export interface ChartOptions {
  /** What the chart is about, for those who cannot see it. */
  label: string;
  width: number;
  height: number;
  /** The scale reaches up to here, or to the largest value above it … */
  maxValue: number;
  /** … unless it ends here, whatever the values are. */
  isMaxFixed?: boolean;
  /** How many values the scale names, 0 among them; six unless given. */
  tickCount?: number;
  /** So many labels, evenly spread from the first to the last; as many as find room unless given. */
  labelCount?: number;
  /** Stands above the scale. */
  unit?: string;
  /** Lines across the chart at the values that the scale names; true unless told otherwise. */
  grid?: boolean;
}

interface Content {
  places: ChartPlace[];
  /** Drawn as dashed lines across the chart, and named above it. */
  averages?: number[];
  /** The room that the first and the last place keep from the edges, for a bar that stands there. */
  inset?: number;
}

interface Label {
  x: number;
  text: string;
}

/** The room around the lines. */
const margin = { right: 20, top: 16, bottom: 30, header: 20, tick: 6 };
/** Labels may reach this far beyond the chart, and keep this distance. */
const overhang = 12;
const gap = 3;
/** Of the texts above the chart. */
export const smallFont = 10;

const rounded = (value: number) => Number(value.toFixed(1));
/** 16.1 × 10 is a little more than 161. */
const roundedUp = (value: number) => Math.ceil(Number((value * 10).toFixed(6))) / 10;
/** Thousands are read without fractions, and in groups. */
const thousands = (value: number) => Math.round(value).toLocaleString('en');

export const averageOf = (values: number[]) => Number((values.reduce((sum, value) => sum + value, 0) / values.length).toFixed(2));

/** Where everything stands in a chart of this size. */
export function chartFrame(options: ChartOptions, { places, averages = [], inset = 0 }: Content) {
  const { width, height, maxValue, isMaxFixed, tickCount = 6, labelCount, unit } = options;
  const labels = places.map(({ label }) => label);
  const values = places.flatMap((place) => place.values.map(({ value }) => value));
  const highest = (isMaxFixed ? maxValue : values.reduce((most, value) => Math.max(most, value), maxValue)) || 1;
  const tickTexts = Array.from({ length: tickCount }, (_, i) => {
    const value = highest * (1 - i / (tickCount - 1));
    if (highest >= 1000) return thousands(value);
    return String(i ? rounded(value) : roundedUp(value));
  });

  const top = margin.top + (unit || averages.length ? margin.header : 0);
  const bottom = height - margin.bottom;
  const left = Math.ceil(Math.max(...tickTexts.map((text) => textWidth(text, smallFont)))) + 2 * margin.tick;
  const right = width - margin.right;

  const yOf = (value: number) => rounded(bottom - (value / highest) * (bottom - top));
  const spacing = (right - left - 2 * inset) / Math.max(1, labels.length - 1);
  /** A place that is the only one lies in the middle. */
  const xOf = (place: number, count = labels.length) => rounded(count > 1 ? left + inset + place * spacing : (left + right) / 2);

  /** The place that is nearest. */
  const placeAt = (x: number) => Math.max(0, Math.round((x - left - inset) / spacing)) || 0;

  const wanted = spread(labels.length, labelCount).map((place) => ({ x: xOf(place), text: labels[place]! }));
  const fontSize = placeLabels(wanted, width, 12).length === wanted.length ? 12 : 10;

  return {
    left,
    right,
    top,
    bottom,
    spacing,
    xOf,
    yOf,
    placeAt,
    fontSize,
    ticks: tickTexts.map((text, i) => ({ text, y: rounded(top + (i * (bottom - top)) / (tickCount - 1)) })),
    labels: placeLabels(wanted, width, fontSize),
    averages: averages.map((value) => ({ value, y: yOf(value) })),
  };
}
export type ChartFrame = ReturnType<typeof chartFrame>;

/** So many places, evenly spread from the first to the last; all unless there are more. */
function spread(places: number, count = places) {
  if (places <= count) return Array.from({ length: places }, (_, i) => i);
  return Array.from({ length: count }, (_, i) =>
    i === count - 1 ? places - 1 : Math.min(places - 1, Math.floor((places / (count - 1)) * i)),
  );
}

/** Leaves out labels that would run into the next one. The last always shows, and moves to the left where it would leave the screen. */
function placeLabels(labels: Label[], width: number, fontSize: number) {
  const shown: Label[] = [];
  let limit = width + overhang;
  for (const { x, text } of [...labels].reverse()) {
    const half = textWidth(text, fontSize) / 2;
    if (shown.length && x + half > limit) continue;
    const place = Math.min(x, limit - half);
    limit = place - half - gap;
    shown.unshift({ x: place, text });
  }
  return shown;
}
