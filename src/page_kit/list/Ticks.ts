import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';

/** The records that the user has ticked. Hand `chosen` to the rows as a shared value: it is another one after each tick. */
export class Ticks<Row> {
  chosen: readonly Row[] = [];

  constructor(
    private readonly page: DvPageController,
    /** A record that is read anew stays ticked. */
    private readonly idOf: (row: Row) => unknown,
    private readonly limit: { count: number; hint: string } = { count: Infinity, hint: '' },
  ) {}

  has = (row: Row) => this.chosen.some((other) => this.idOf(other) === this.idOf(row));

  toggle(row: Row) {
    if (this.has(row)) this.set(this.chosen.filter((other) => this.idOf(other) !== this.idOf(row)));
    else if (this.chosen.length < this.limit.count) this.set([...this.chosen, row]);
    else DvToast.showNormal(this.limit.hint);
  }

  set(rows: readonly Row[]) {
    this.chosen = rows;
    this.page.update();
  }
}
