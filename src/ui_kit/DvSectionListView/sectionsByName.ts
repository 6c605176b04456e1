import { readingOf } from '@/core_kit/pinyin';

export interface Section<Row> {
  /** A single letter or digit, as the index shows it; a section without a title has no head. */
  title: string;
  rows: Row[];
}

/** From 0 to 9 and from A to Z, and last what begins with something else. */
const titles = [...'0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ#'];

/** Puts rows under the letter with which their names begin, as they are read: 张三 under Z. */
export function sectionsByName<Row>(rows: readonly Row[], nameOf: (row: Row) => string | null): Section<Row>[] {
  const sections = new Map(titles.map((title) => [title, [] as { row: Row; reading: string }[]]));
  for (const row of rows) {
    const reading = readingOf(nameOf(row)).toUpperCase();
    (sections.get(reading.charAt(0)) ?? sections.get('#')!).push({ row, reading });
  }
  return [...sections]
    .filter(([, found]) => found.length > 0)
    .map(([title, found]) => ({
      title,
      rows: found.sort((a, b) => (a.reading < b.reading ? -1 : Number(a.reading > b.reading))).map(({ row }) => row),
    }));
}
