/*
 * Checks that bandsOf and boundsOf undo each other, also where a band has no width and falls away,
 * and that boundsOf copes with gaps.
 */
import { expect, test } from 'vitest';
import { bandsOf, boundsOf } from './bounds';

const [green, blue, orange] = ['#ff34c759', '#ff0a84ff', '#ffff9f0a'];

// Each row names low and high, then the bands expected between them.
test.each([
  [60, 80, [0, 60, green], [60, 80, blue], [80, 100, orange]],
  [0, 50, [0, 0, green], [0, 50, blue], [50, 100, orange]],
  [90, 90, [0, 90, green], [90, 100, orange]],
  [0, 0, [0, 100, green]],
  [100, 100, [0, 100, orange]],
  [0, 100, [0, 100, blue]],
])('bounds of %i and %i come back as they were saved', (low, high, ...expected) => {
  const bands = bandsOf({ low, high });
  expect(bands.map(({ min, max, color }) => [min, max, color])).toEqual(expected);
  expect(boundsOf(bands)).toEqual({ low, high });
});

test('stand somewhere when the server tells less than it should', () => {
  expect(boundsOf([])).toEqual({ low: 60, high: 80 });
  const nothing = { min: null, max: null, color: null };
  // Two bands share one border, by default 70. Three have two borders, 60 and 80.
  expect(boundsOf([nothing, nothing])).toEqual({ low: 70, high: 70 });
  expect(boundsOf([nothing, nothing, nothing])).toEqual({ low: 60, high: 80 });
  expect(boundsOf([{ ...nothing, color: '#FFFF9F0A' }])).toEqual({ low: 100, high: 100 });
});
