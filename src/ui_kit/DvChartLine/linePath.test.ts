/*
 * Checks that thinning out points keeps the extremes, and that smoothing does not overshoot.
 */
import { expect, test } from 'vitest';
import { smoothPath, visible } from './linePath';

test('keeps the peaks of thousands of points', () => {
  // Fifteen points share a pixel: 334 columns with at most two kept in each make 668, below the
  // 700.
  const points = Array.from({ length: 5000 }, (_, i) => ({ x: i / 15, y: i === 2345 ? 0 : i === 3456 ? 99 : 50 + (i % 3) }));
  const seen = visible(points);
  expect(seen.length).toBeLessThan(700);
  expect(seen).toEqual(expect.arrayContaining([points[2345], points[3456]]));
});

test('draws a smooth line that never leaves the range of its points', () => {
  // Level stretches and sharp turns, where a curve would easily swing too far.
  const points = [80, 80, 10, 80, 20, 20].map((y, i) => ({ x: i * 10, y }));
  // Each curve lists x and y in turn, so the odd entries are heights, control points included.
  const heights = smoothPath(points)
    .split('C')
    .slice(1)
    .flatMap((curve) => curve.split(' ').filter((_, i) => i % 2))
    .map(Number);
  expect(Math.min(...heights)).toBe(10);
  expect(Math.max(...heights)).toBe(80);
});
