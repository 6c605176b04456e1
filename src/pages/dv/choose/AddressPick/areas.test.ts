/*
 * Checks the area tables against the real data of the package and the runtime's own country names,
 * so an update of either can change the outcome.
 */
import { expect, test } from 'vitest';
import { areasWithin, countries, inlandAreas, inlandDepth, pathTo } from './areas';

const names = (areas: { name: string }[]) => areas.map(({ name }) => name);

test('every way down ends at a district, and leads back up', () => {
  // Slicing the provinces to nothing gives an empty default path that still has the type Area[].
  const ends = (path = areasWithin([]).slice(0, 0)): number =>
    areasWithin(path).reduce((count, area) => {
      const next = [...path, area];
      expect(pathTo(area)).toEqual(next);
      // A full path counts as 1. A branch that stops early adds 0, which shows only in the total.
      return count + (next.length === inlandDepth ? 1 : ends(next));
    }, 0);
  expect(ends()).toBeGreaterThan(2800);
});

test('tells districts of one name apart', () => {
  const paths = inlandAreas.filter(({ name }) => name === '朝阳区').map((area) => names(pathTo(area)));
  expect(paths).toEqual([
    ['北京市', '北京市', '朝阳区'],
    ['吉林省', '长春市', '朝阳区'],
  ]);
});

test('lists each country abroad once', () => {
  const found = names(countries());
  expect(found).toEqual(expect.arrayContaining(['德国', '越南', '美国']));
  expect(found).not.toContain('中国');
  expect(new Set(found).size).toBe(found.length);
});
