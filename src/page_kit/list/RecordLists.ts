import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiResponse } from '@/network/ApiResponse';
import { renew } from '../action/Action';
import type { Query } from './Filter';
import { PagedList } from './PagedList';
import type { PhoneCopy } from './PhoneCopy';

export interface Tab {
  id: string;
  title: string;
  count?: number | null;
}
/** For a page with a single list. */
export const whole: Tab[] = [{ id: '', title: '' }];

interface Nature<Row> {
  /** Others change the records all the time: a list is read anew whenever it shows again. */
  isRestless?: boolean;
  /** It comes whole, and shows until the server has answered. */
  copy?: PhoneCopy<Row>;
}

/** The lists of a page: one for each tab, made when it first shows, or a single one without tabs. */
export class RecordLists<Row extends object> {
  private readonly lists = new Map<string, PagedList<Row>>();
  private readonly stale = new Set<string>();
  private chosen?: string;

  constructor(
    private readonly page: DvPageController & { readonly query: Query; readonly ticks?: { readonly chosen: readonly unknown[] } },
    /** `query` is what the user has asked for: the same for all pages of a list. */
    private readonly ask: (pageIndex: number, tab: string, query: Query) => Promise<ApiResponse<Row[]>>,
    /** They may come late, and change. With none there is no list yet. */
    private readonly tabsNow = () => whole,
    private readonly how: Nature<Row> = {},
  ) {}

  get tabs() {
    return this.tabsNow();
  }
  /** The place of the tab that shows. */
  get place() {
    return Math.max(
      0,
      this.tabs.findIndex(({ id }) => id === this.chosen),
    );
  }
  /** The tab that shows. */
  get shown(): string | undefined {
    return this.tabs[this.place]?.id;
  }

  /** The list of a tab, once it has been shown. */
  get(tab: string) {
    if (tab === this.shown && !this.lists.has(tab)) this.lists.set(tab, this.begin(tab));
    return this.lists.get(tab);
  }

  private begin(tab: string) {
    const { copy } = this.how;
    const ask = async (pageIndex: number, query: Query) => {
      const answer = await this.ask(pageIndex, tab, query);
      if (answer.code === '1') copy?.keep(answer.data ?? []);
      return answer;
    };
    const list = new PagedList<Row>(
      ask,
      () => this.page.update(),
      () => this.page.query,
      () => !this.page.ticks?.chosen.length, // some lists forget them when they are read anew
    );
    void copy?.read().then((rows) => rows && list.showKept(rows));
    return list;
  }

  show(tab: string) {
    this.chosen = tab;
    if (this.stale.delete(tab)) void renew(this.page, this.lists.get(tab)!.reload());
    else if (this.how.isRestless) void this.lists.get(tab)?.reload();
    this.page.update();
  }

  /** For an action, which ends with a `reload`: this tab shows from then on, and is read once. */
  turnTo(tab: string) {
    this.chosen = tab;
  }

  /**
   * Reads the lists of these tabs anew, or all: the user stays where he is. Those that do not show wait until they do. Holds false when
   * the one that shows could not be read.
   */
  async reload(tabs = [...this.lists.keys()]) {
    for (const tab of tabs) if (this.lists.has(tab)) this.stale.add(tab);
    if (this.stale.delete(this.shown!)) return this.lists.get(this.shown!)!.reload();
    this.page.update(); // a list that shows for the first time is read by itself
    return true;
  }

  /** Whether this record shows, just as it was when it was tapped. */
  has(row: Row) {
    const text = JSON.stringify(row);
    return Boolean(this.lists.get(this.shown!)?.rows.some((other) => other === row || JSON.stringify(other) === text));
  }

  /** Begins these lists anew, or all, from their tops: the question is another one. */
  restart(tabs = [...this.lists.keys()]) {
    for (const tab of tabs) {
      this.lists.delete(tab);
      this.stale.delete(tab);
    }
    this.page.update();
  }
}
