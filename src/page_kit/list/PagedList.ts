import type { ApiResponse } from '@/network/ApiResponse';

/** The rows of a list that the server gives page by page, or at once. */
export class PagedList<Row> {
  rows: Row[] = [];
  hasMore = false;
  /** It is being read anew, which the user has not asked for. */
  isReloading = false;
  /** There are no rows because they could not be read; what the server said of it, if anything. */
  failure?: string | null;
  private pageIndex = 0;
  private refreshes = 0;

  constructor(
    private readonly ask: (pageIndex: number) => Promise<ApiResponse<Row[]>>,
    private readonly onChange: () => void,
  ) {}

  /** Begins again with the first page. A failure leaves the rows as they are. */
  refresh = async () => {
    const refresh = ++this.refreshes;
    this.isReloading = false;
    const response = await this.ask(1);
    return refresh !== this.refreshes || this.take(response, 1, []); // of two, the later one counts
  };

  /** Adds the next page; a page that failed is asked for again. */
  loadMore = async () => {
    const { rows } = this;
    const next = this.pageIndex + 1;
    const response = await this.ask(next);
    return rows !== this.rows || this.take(response, next, rows); // a refresh has come in between
  };

  /** Reads as many pages as there are and puts them in at once, so that the user stays where he is. */
  reload = async (): Promise<void> => {
    const refresh = ++this.refreshes;
    const count = Math.max(1, this.pageIndex);
    this.isReloading = true;
    this.onChange();
    const pages = await Promise.all(Array.from({ length: count }, (_, i) => this.ask(i + 1)));
    if (refresh !== this.refreshes) return;
    if (this.pageIndex > count) return this.reload(); // he has scrolled on meanwhile
    this.isReloading = false;
    const before = pages.slice(0, -1).flatMap(({ data }) => data ?? []);
    this.take(pages.find(({ code }) => code !== '1') ?? pages.at(-1)!, count, before);
  };

  private take({ code, msg, data, currentPage, generalPage }: ApiResponse<Row[]>, pageIndex: number, before: Row[]) {
    const isGood = code === '1';
    if (isGood) {
      this.rows = [...before, ...(data ?? [])];
      this.pageIndex = pageIndex;
      this.hasMore = currentPage < generalPage;
    }
    this.failure = isGood || this.rows.length ? undefined : msg;
    this.onChange();
    return isGood;
  }
}
