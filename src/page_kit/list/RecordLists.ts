import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiResponse } from '@/network/ApiResponse';
import { renew } from '../action/Action';
import { PagedList } from './PagedList';

export interface Tab {
  id: string;
  title: string;
  count?: number | null;
}
/** For a page with a single list. */
export const whole: Tab[] = [{ id: '', title: '' }];

/** The lists of a page: one for each tab, made when it first shows, or a single one without tabs. */
export class RecordLists<Row extends object> {
  private lists = new Map<string, PagedList<Row>>();
  private readonly stale = new Set<string>();
  private chosen?: string;

  constructor(
    private readonly page: DvPageController,
    private readonly ask: (pageIndex: number, tab: string) => Promise<ApiResponse<Row[]>>,
    /** They may come late, and change. With none there is no list yet. */
    private readonly tabsNow = () => whole,
    /** Others change the records all the time: a list is read anew whenever it shows again. */
    private readonly isRestless = false,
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
    if (tab === this.shown && !this.lists.has(tab)) {
      const list = new PagedList<Row>(
        (pageIndex) => this.ask(pageIndex, tab),
        () => this.page.update(),
      );
      this.lists.set(tab, list);
    }
    return this.lists.get(tab);
  }

  show(tab: string) {
    this.chosen = tab;
    if (this.stale.delete(tab)) void renew(this.page, this.lists.get(tab)?.reload());
    else if (this.isRestless) void this.lists.get(tab)?.reload();
    this.page.update();
  }

  /**
   * Reads the lists of these tabs anew, or all: the user stays where he is. Those that do not show wait until they do. Holds false when
   * the one that shows could not be read.
   */
  async reload(tabs = [...this.lists.keys()]) {
    for (const tab of tabs) if (tab !== this.shown && this.lists.has(tab)) this.stale.add(tab);
    return !tabs.includes(this.shown!) || (await this.lists.get(this.shown!)?.reload()) !== false;
  }

  /** Whether this record shows, just as it was when it was tapped. */
  has(row: Row) {
    const text = JSON.stringify(row);
    return Boolean(this.lists.get(this.shown!)?.rows.some((other) => other === row || JSON.stringify(other) === text));
  }

  /** Begins all lists anew, from their tops: the question is another one. */
  restart = () => {
    this.lists = new Map();
    this.stale.clear();
    this.page.update();
  };
}
