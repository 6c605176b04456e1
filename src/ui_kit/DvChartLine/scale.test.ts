/*
 * Checks the chart's arithmetic without drawing: the tick texts, where points land and which
 * labels stay, in a chart of 380 by 146.
 */
import { expect, test } from 'vitest';
import { scaleOf } from './scale';

const line = (...values: number[]) => ({ color: '', points: values.map((value, i) => ({ label: `${10 + i}:00`, value })) });
const scale = (maxValue: number, ...lines: ReturnType<typeof line>[]) => scaleOf(lines, { width: 380, height: 146, maxValue });

test.each([
  ['the least top', 100, [35], [100, 80, 60, 40, 20, 0]],
  ['a value above it, rounded up', 10, [12.34], [12.4, 9.9, 7.4, 4.9, 2.5, 0]],
  ['a value that binary fractions miss', 10, [16.1], [16.1, 12.9, 9.7, 6.4, 3.2, 0]],
])('scales to %s', (_, maxValue, values, expected) => {
  expect(scale(maxValue, line(...values)).ticks.map(({ text }) => text)).toEqual(expected);
});

test('places a shorter line from the left, and a single point in the middle', () => {
  // Inside the margins x runs from 20 to 360 and y from 116 up to 16. The longest line's three
  // points set the step of 170.
  const { placed, labels } = scale(100, line(0, 50, 100), line(50, 50), line(50), line());
  expect(placed.map(({ points }) => points.map(({ x, y }) => [x, y]))).toEqual([
    [
      [20, 116],
      [190, 66],
      [360, 16],
    ],
    [
      [20, 66],
      [190, 66],
    ],
    [[190, 66]],
    [],
  ]);
  expect(labels.map(({ text }) => text)).toEqual(['10:00', '11:00', '12:00']);
});

test('leaves out labels without room, but not the last', () => {
  const long = line(...Array.from({ length: 12 }, () => 0));
  // The longer text is 63.5 wide, so with the gap it claims everything right of 325.25: 20:00,
  // centred near 329, drops out, while 19:00 ends near 312.
  long.points.at(-1)!.label += '  (近1h)';
  const { labels } = scale(100, long);
  expect(labels.map(({ text }) => text)).toEqual([...long.points.slice(0, 10).map(({ label }) => label), '21:00  (近1h)']);
  expect(scale(100).labels).toEqual([]);
});
