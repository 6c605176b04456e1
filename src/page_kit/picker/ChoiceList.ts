import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { sectionsByName, type Section } from '@/ui_kit/DvSectionListView/sectionsByName';
import { Ticks } from '../list/Ticks';
import { Tools } from '../Tools';

/** Something that can be chosen. */
export interface Choosable {
  id: string | null;
  name: string | null;
  no?: string | null;
}

/** Things that were chosen before, of which the page was told no more than their ids, joined by commas. */
export const chosenByIds = (ids: string | null | undefined): Choosable[] =>
  (ids ?? '')
    .split(',')
    .filter(Boolean)
    .map((id) => ({ id, name: null }));

interface Options<Row> {
  /** What was chosen before the page opened; id and name are enough. */
  chosen?: readonly Choosable[];
  /** What is never offered. */
  ignored?: readonly Choosable[];
  /** On its tab, where a page has several lists. */
  title?: string;
  /** So few that nobody looks for one. */
  isShort?: boolean;
  /** What a search looks through; name and number unless given. */
  texts?: (row: Row) => (string | null)[];
  /** What goes with the thing that is chosen for: it comes first. */
  isRelated?: (row: Row) => boolean;
  /** Orders the rows by their names, under letters with an index. */
  hasIndex?: boolean;
  /** What a search finds of them stands as the server has ordered it. */
  findsAsOffered?: boolean;
  /** What is chosen counts in the order of the taps, also what the list does not hold now; otherwise in the order of the list. */
  isInTapOrder?: boolean;
  /** Offers to choose all rows at once. */
  hasAll?: boolean;
  /** Follows the number of rows below the last one. */
  unit?: string;
}

/** A thing without an id is only itself. */
const idOf = (thing: Choosable) => thing.id || thing;

/** Things to choose from, and which of them are chosen. */
export class ChoiceList<Row extends Choosable> {
  /** What can be chosen now. */
  rows: readonly Row[] = [];
  /** The server has said what there is. Until then nobody knows what is chosen of it. */
  isOffered = false;
  /** The rows as they stand in the list while nobody searches. */
  private all: Section<Row>[] = [];
  /** As the list is drawn: another array whenever it starts anew from its top. */
  sections: Section<Row>[] = [];
  searchText = '';
  readonly ticks: Ticks<Row>;

  constructor(
    page: DvPageController,
    readonly options: Options<Row> = {},
  ) {
    this.ticks = new Ticks<Row>(page, idOf);
    this.ticks.set((options.chosen ?? []) as readonly Row[]);
  }

  /**
   * Shows what can be chosen now. What was chosen stays chosen, as the record that the server now has. What is no longer offered is
   * forgotten, unless it only belongs to another group or to another filter.
   */
  offer(rows: readonly Row[], missing: 'forget' | 'keep' | 'show' = 'forget') {
    const ignored = new Set(this.options.ignored?.map(idOf));
    this.isOffered = true;
    this.rows = rows.filter((row) => !ignored.has(idOf(row)));
    const byId = new Map(this.rows.map((row) => [idOf(row), row]));
    const { chosen } = this.ticks;
    // What is chosen though a filter leaves it out stands above the others.
    const leftOut = missing === 'show' ? chosen.filter((row) => !byId.has(idOf(row))) : [];
    this.all = [{ title: '', rows: leftOut }, ...this.sectionsOf(this.rows)];
    this.search(this.searchText);
    this.ticks.set(chosen.flatMap((row) => byId.get(idOf(row)) ?? (missing === 'forget' ? [] : row)));
  }

  /** Another group is asked for: what this one held can't be chosen any more. What was chosen stays so. */
  empty() {
    this.rows = [];
    this.all = [];
    this.sections = [];
  }

  search(text: string) {
    const { texts = ({ name, no = null }: Row) => [name, no], findsAsOffered } = this.options;
    const rows = findsAsOffered ? this.rows : this.inOrder;
    const find = () => [{ title: '', rows: rows.filter((row) => Tools.search(text, texts(row))) }];
    this.searchText = text;
    this.sections = (text ? find() : this.all).filter((section) => section.rows.length > 0);
  }

  private get inOrder() {
    return this.all.flatMap(({ rows }) => rows);
  }
  get shownCount() {
    return this.sections.reduce((sum, { rows }) => sum + rows.length, 0);
  }
  get areAllChosen() {
    return this.rows.every(this.ticks.has);
  }

  /** What was chosen, in the order in which it is given back. */
  get answer(): readonly Row[] {
    return this.options.isInTapOrder ? this.ticks.chosen : this.inOrder.filter(this.ticks.has);
  }

  private sectionsOf(rows: readonly Row[]): Section<Row>[] {
    const { isRelated = () => false, hasIndex } = this.options;
    const related = rows.filter(isRelated);
    const others = related.length ? rows.filter((row) => !isRelated(row)) : rows;
    if (!hasIndex) return [{ title: '', rows: [...related, ...others] }];
    const first = sectionsByName(related, ({ name }) => name).flatMap((section) => section.rows);
    return [{ title: '*', rows: first }, ...sectionsByName(others, ({ name }) => name)];
  }
}
