import type { ApiResponse } from '@/network/ApiResponse';
import type { Query } from './Filter';

/** Records that have not changed stay the objects that they were: rows on the screen hold these, and are not drawn anew. */
function keepSame<Row>(rows: Row[], before: Row[]) {
  const known = new Map(before.map((row) => [JSON.stringify(row), row]));
  return rows.map((row) => {
    const text = JSON.stringify(row);
    const same = known.get(text) ?? row;
    known.delete(text); // two records can be alike
    return same;
  });
}

/** Colleagues work on the records, too: after this time, the next page leaves some out, or brings some twice. Those before are read anew. */
const patience = 60_000;

/** The rows of a list that the server gives page by page, or at once. */
export class PagedList<Row> {
  rows: Row[] = [];
  hasMore = false;
  /** It is being read anew, which the user has not asked for. */
  isReloading = false;
  /** There are no rows, or only those of an earlier visit, because they could not be read; what the server said of it, if anything. */
  failure?: string | null;
  /** What shows the rows, and knows which of them are near the screen. Without it, all are. */
  private view?: { near(): readonly unknown[] };
  private pages: Row[][] = [];
  /** The places of pages that something has changed since. Each is read anew when the user comes near it. */
  private old = new Set<number>();
  private refreshes = 0;
  private readAt = 0;
  /** The rows are those of an earlier visit. */
  private areKept = false;
  /** What the user had asked for when the first page was read. Further pages answer the same question, whatever he has chosen since. */
  private query: Query = {};

  constructor(
    private readonly ask: (pageIndex: number, query: Query) => Promise<ApiResponse<Row[]>>,
    private readonly onChange: () => void,
    private readonly queryNow = (): Query => ({}),
    /** Whether rows may be read anew with the next page. */
    private readonly mayMove = () => true,
  ) {}

  readonly watch = (view: NonNullable<typeof this.view>) => {
    this.view = view;
  };

  /** Shows what the phone has kept, until the server has answered. */
  showKept(rows: Row[]) {
    if (this.pages.length) return;
    this.areKept = true;
    this.pages = [rows];
    this.rows = rows;
    this.onChange();
  }

  get hasOld() {
    return this.old.size > 0;
  }

  /** Begins again with the first page. A failure leaves the rows as they are. */
  refresh = async () => {
    const refresh = ++this.refreshes;
    this.isReloading = false;
    const query = this.queryNow();
    const response = await this.ask(1, query);
    if (refresh !== this.refreshes) return true; // of two, the later one counts
    if (response.code === '1') {
      this.query = query;
      this.pages = this.pages.slice(0, 1);
      this.old = new Set();
    }
    return this.take(response, 0);
  };

  /** Adds the next page; a page that failed is asked for again. */
  loadMore = async () => {
    const isLate = this.view && Date.now() - this.readAt > patience && this.mayMove();
    const { pages } = this;
    const place = pages.length;
    const response = await this.ask(place + 1, this.query);
    if (pages !== this.pages) return true; // a refresh has come in between
    if (isLate && response.code === '1') this.old = new Set(pages.keys());
    const isRead = this.take(response, place);
    if (isRead) await this.readAgain(this.oldPagesNear());
    return isRead;
  };

  /** Something has changed: reads anew what is near the user, and leaves him where he is. Holds false when that could not be read. */
  reload = async () => {
    const refresh = ++this.refreshes;
    this.query = this.queryNow();
    this.old = new Set(this.pages.length ? this.pages.keys() : [0]);
    this.isReloading = true;
    this.onChange();
    const near = this.oldPagesNear();
    const isRead = await this.readAgain(near.length ? near : [...this.old]);
    if (refresh !== this.refreshes) return isRead; // a newer one goes on
    this.isReloading = false;
    this.onChange();
    return isRead;
  };

  /** The user has come near other rows: those that are old are read anew. */
  readonly follow = () => void this.readAgain(this.oldPagesNear());

  private oldPagesNear() {
    const near = new Set(this.view?.near());
    return [...this.old].filter((place) => this.pages[place]?.some((row) => near.has(row)));
  }

  private async readAgain(places: number[]) {
    const { old } = this;
    for (const place of places) old.delete(place);
    const answers = await Promise.all(places.map((place) => this.ask(place + 1, this.query)));
    if (old !== this.old) return true; // all has been read since, or is being read once more
    const failed = places.filter((place, i) => !this.take(answers[i]!, place));
    for (const place of failed) old.add(place);
    return !failed.length;
  }

  private take({ code, msg, data, generalPage }: ApiResponse<Row[]>, place: number) {
    const isGood = code === '1';
    if (isGood) {
      const hasMore = place + 1 < generalPage; // not every server says which page it has sent
      // Some have moved from one page to the next. Thousands that the phone has kept are not compared: the user waits for those of today.
      const known = this.areKept ? [] : [place - 1, place + 1, place].flatMap((one) => this.pages[one] ?? []);
      this.pages[place] = known.length ? keepSame(data ?? [], known) : (data ?? []);
      if (!hasMore) this.pages.length = place + 1; // there were more
      // The last record of a page has gone: the page before ends the list, until there are more again.
      while (!hasMore && this.pages.length > 1 && !this.pages.at(-1)?.length) this.pages.pop();
      if (place >= this.pages.length - 1) this.hasMore = hasMore;
      this.rows = this.pages.flat();
      this.readAt = Date.now();
      this.areKept = false;
    }
    this.failure = isGood || (this.rows.length && !this.areKept) ? undefined : msg;
    this.onChange();
    return isGood;
  }
}
