/*
 * Checks the numbers that chartFrame computes, without drawing: the texts of the scale, the
 * positions of places, and the choice of labels. The helper builds a chart of one series from
 * plain values, so each test names just what it varies.
 */
import { expect, test } from 'vitest';
import { chartFrame, type ChartOptions, placesOf } from './chartFrame';

/**
 * The labels decide how many places there are; one without a value gets 0.
 */
const frame = (values: number[], options: Partial<ChartOptions> = {}, labels = values.map((_, i) => `${10 + i}:00`)) =>
  chartFrame(
    { label: '', width: 380, height: 146, maxValue: 100, ...options },
    { places: placesOf([{ color: '', points: labels.map((label, i) => ({ label, value: values[i] ?? 0 })) }]) },
  );
const texts = (items: { text: string }[]) => items.map(({ text }) => text);

// The top is rounded up, the others to the nearest tenth of the unrounded maximum: 12.34 gives
// 12.4 at the top, then 12.34 × 0.8 = 9.872, so 9.9.
test.each([
  ['the least top', { maxValue: 100 }, [35], '100 80 60 40 20 0'],
  ['a value above it, rounded up', { maxValue: 10 }, [12.34], '12.4 9.9 7.4 4.9 2.5 0'],
  ['a value that binary fractions miss', { maxValue: 10 }, [16.1], '16.1 12.9 9.7 6.4 3.2 0'],
  ['thousands, without fractions', { maxValue: 100 }, [502_642], '502,642 402,114 301,585 201,057 100,528 0'],
  ['a top that stays', { maxValue: 50, isMaxFixed: true, tickCount: 3 }, [80], '50 25 0'],
  ['something even if there is nothing', { maxValue: 0, tickCount: 2 }, [0], '1 0'],
])('scales to %s', (_, options, values, expected) => {
  expect(texts(frame(values, options).ticks).join(' ')).toBe(expected);
});

test('places a shorter line from the left, and a single point in the middle', () => {
  const { left, right, bottom, xOf, yOf } = frame([0, 50, 100]);
  const middle = (left + right) / 2;
  expect([0, 1, 2].map((place) => xOf(place))).toEqual([left, middle, right]);
  // A series of two in a chart of three keeps the chart's spacing, so its second point lies in the
  // middle and not at the right.
  expect([0, 1].map((place) => xOf(place, 2))).toEqual([left, middle]);
  expect(xOf(0, 1)).toBe(middle);
  // 16 is the top margin alone, as there is neither a unit nor an average above the chart.
  expect([0, 100].map(yOf)).toEqual([bottom, 16]);
});

test('leaves out labels without room, but not the last', () => {
  // The long last text takes room from its neighbours, as labels are placed from the right.
  const labels = [...Array.from({ length: 15 }, (_, i) => `${10 + i}:00`), '25:00  (近1h)'];
  const shown = texts(frame([], {}, labels).labels);
  expect(shown.at(-1)).toBe('25:00  (近1h)');
  expect(shown.length).toBeLessThan(labels.length);
  expect(frame([]).labels).toEqual([]);
});

// Thirty places in six steps are 5 apart; the last label goes to place 29, as 30 does not exist.
test.each([
  [30, [0, 5, 10, 15, 20, 25, 29]],
  [3, [0, 1, 2]],
])('spreads seven labels over %i places', (count, places) => {
  const { labels, xOf } = frame(
    Array.from({ length: count }, () => 0),
    { labelCount: 7 },
  );
  expect(labels.map(({ x }) => x)).toEqual(places.map((place) => xOf(place)));
});
