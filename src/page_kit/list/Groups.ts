import type { DvPageController } from '@/core_kit/pages/DvPageController';

/** A line of a list in groups that stands above the records of one. */
export class GroupHead<Row> {
  constructor(
    readonly title: string,
    readonly rows: Row[],
    readonly isFolded: boolean,
  ) {}
}

/** Puts heads over the records of a list that belong together. A group can go on on the next page. */
export class Groups<Row extends object> {
  private readonly folded = new Set<string>();
  private searchText = '';

  constructor(
    private readonly page: Pick<DvPageController, 'update'>,
    /** Null for a record that stands alone. */
    private readonly titleOf: (row: Row) => string | null,
  ) {}

  /** Folds a group away, or opens it again. */
  fold(title: string) {
    const key = this.keyOf(title);
    if (!this.folded.delete(key)) this.folded.add(key);
    this.page.update();
  }

  /** What is found shows, though its group was folded away. After the search, that group is so again. */
  searchFor(text: string) {
    this.searchText = text;
  }
  private keyOf(title: string) {
    return `${title}\n${this.searchText}`;
  }

  linesOf(rows: Row[]): (Row | GroupHead<Row>)[] {
    const lines: (Row | GroupHead<Row>)[] = [];
    let head: GroupHead<Row> | undefined;
    for (const row of rows) {
      const title = this.titleOf(row);
      if (title !== (head?.title ?? null)) {
        head = title === null ? undefined : new GroupHead(title, [], this.folded.has(this.keyOf(title)));
        if (head) lines.push(head);
      }
      head?.rows.push(row);
      if (!head?.isFolded) lines.push(row);
    }
    return lines;
  }
}
