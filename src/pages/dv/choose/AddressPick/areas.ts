import { areaList } from '@vant/area-data';

/** A province, a city or a district of China, or a country abroad. */
export interface Area {
  /** Two digits each for the province, the city and the district, such as 330106; of a country its two letters. */
  id: string;
  name: string;
}

const listOf = (names: Record<string, string>) => Object.entries(names).map(([id, name]) => ({ id, name }));
const levels: Area[][] = [areaList.province_list, areaList.city_list, areaList.county_list].map(listOf);

export const inlandAreas: readonly Area[] = levels.flat();
/** How many areas, one within the other, make an address. */
export const inlandDepth = levels.length;

/** The areas that lie directly within the last one of a path; the provinces for an empty path. */
export function areasWithin(path: readonly Area[]): Area[] {
  const start = path.at(-1)?.id.slice(0, 2 * path.length) ?? '';
  return (levels[path.length] ?? []).filter(({ id }) => id.startsWith(start));
}

/** An area with those around it, the province first. */
export const pathTo = (area: Area): Area[] =>
  levels.flatMap((level, i) => {
    const id = area.id.slice(0, 2 * (i + 1)).padEnd(6, '0');
    return level.find((other) => other.id === id) ?? [];
  });

/** What the browser names that is no country abroad: China, unions of states, and codes for tests. */
const others = new Set(['CN', 'HK', 'MO', 'TW', 'EU', 'EZ', 'UN', 'QO', 'XA', 'XB', 'ZZ']);

/** The countries that the browser knows, by their Chinese names: addresses are stored so. */
export function countries(): Area[] {
  const names = new Intl.DisplayNames('zh-CN', { type: 'region', fallback: 'none' });
  const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
  const codes = letters.flatMap((first) => letters.map((second) => first + second)).filter((code) => !others.has(code));
  const found = codes.map((id) => ({ id, name: names.of(id) })).filter((area): area is Area => Boolean(area.name));
  return [...new Map(found.map((area) => [area.name, area])).values()]; // some have an old code as well
}
