import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { S } from '@/resources/S';

/** Which records a question is about that were ticked: one by its name, several by how many there are. */
export const chosenOnes = (names: readonly (string | null)[]) =>
  (names.length === 1 && names[0]) || S.loaded.have_chosen_some_number_data.replace('%s', String(names.length));

/** The records that the user has ticked. Hand `chosen` to the rows as a shared value: it is another one after each tick. */
export class Ticks<Row> {
  chosen: readonly Row[] = [];
  private ids = new Set<unknown>();

  constructor(
    private readonly page: Pick<DvPageController, 'update'>,
    /** A record that is read anew stays ticked. */
    private readonly idOf: (row: Row) => unknown,
    /** The next that is ticked takes the place of the one before. */
    readonly isSingle = false,
  ) {}

  /** Whether there was anything for Back to end: only where a long press begins it. */
  end() {
    return false;
  }

  has = (row: Row) => this.ids.has(this.idOf(row));

  /** Those of a list that are ticked. One that others have moved on to the next page meanwhile stands on both, and counts once. */
  among(rows: readonly Row[] = []) {
    return [...new Map(rows.filter(this.has).map((row) => [this.idOf(row), row])).values()];
  }

  toggle(row: Row) {
    if (this.isSingle) this.set([row]);
    else if (this.has(row)) this.untick([row]);
    else this.set([...this.chosen, row]);
  }

  /** Ticks all of these, or none if they all were. */
  toggleAll(rows: readonly Row[]) {
    const others = this.without(rows);
    this.set(rows.every(this.has) ? others : [...others, ...rows]);
  }

  untick(rows: readonly Row[]) {
    this.set(this.without(rows));
  }

  set(rows: readonly Row[]) {
    this.chosen = rows;
    this.ids = new Set(rows.map(this.idOf));
    this.page.update();
  }

  private without(rows: readonly Row[]) {
    const ids = new Set(rows.map(this.idOf));
    return this.chosen.filter((other) => !ids.has(this.idOf(other)));
  }
}

/** Ticks that a long press on a record begins, where a tap on it opens it at other times. Back ends them. */
export class HeldTicks<Row> extends Ticks<Row> {
  isOn = false;

  begin(row: Row) {
    if (this.isOn) return;
    this.isOn = true;
    this.set([row]);
  }

  override end() {
    const wasOn = this.isOn;
    this.isOn = false;
    this.set([]);
    return wasOn;
  }

  /** What the `DvCard` of a record is given. */
  cardOf(row: Row, open: () => unknown) {
    return {
      ticked: this.isOn ? this.has(row) : undefined,
      onTap: () => (this.isOn ? this.toggle(row) : open()),
      onHold: () => this.begin(row),
    };
  }
}
