import type { Section } from './sectionsByName';

export interface Heights {
  row: number;
  title: number;
}

/** How far each record stands below the top of the first section, in the order of the list. */
function topsOf<Row extends object>(sections: Section<Row>[], key: keyof Row, { row, title }: Heights) {
  const tops = new Map<unknown, number>();
  let top = 0;
  for (const section of sections) {
    if (section.title) top += title;
    for (const record of section.rows) {
      tops.set(record[key], top);
      top += row;
    }
  }
  return tops;
}

/** How far the record that showed first has moved, or the next one that is still there: others have come or gone above it. */
export function shiftOf<Row extends object>(
  before: Section<Row>[],
  after: Section<Row>[],
  key: keyof Row,
  scrolled: number,
  heights: Heights,
) {
  const now = topsOf(after, key, heights);
  for (const [id, top] of topsOf(before, key, heights)) {
    const moved = now.get(id);
    if (moved !== undefined && top + heights.row > scrolled + heights.title) return moved - top;
  }
  return 0;
}
