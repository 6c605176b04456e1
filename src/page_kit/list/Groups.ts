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

  constructor(
    private readonly page: Pick<DvPageController, 'update'>,
    /** Null for a record that stands alone. */
    private readonly titleOf: (row: Row) => string | null,
  ) {}

  /** Folds a group away, or opens it again. */
  fold(title: string) {
    if (!this.folded.delete(title)) this.folded.add(title);
    this.page.update();
  }

  /** Something else is searched for: what is found shows, whatever was folded away. */
  open() {
    this.folded.clear();
  }

  linesOf(rows: Row[]): (Row | GroupHead<Row>)[] {
    const lines: (Row | GroupHead<Row>)[] = [];
    let head: GroupHead<Row> | undefined;
    for (const row of rows) {
      const title = this.titleOf(row);
      if (title !== (head?.title ?? null)) {
        head = title === null ? undefined : new GroupHead(title, [], this.folded.has(title));
        if (head) lines.push(head);
      }
      head?.rows.push(row);
      if (!head?.isFolded) lines.push(row);
    }
    return lines;
  }
}
