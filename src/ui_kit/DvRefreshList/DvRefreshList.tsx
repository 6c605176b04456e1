import { Component, createRef, type ComponentChild, type ComponentChildren } from 'preact';
import { untilThere } from '@/core_kit/http/readFile';
import { DvEmptyView } from '../DvEmptyView/DvEmptyView';
import type { DvRefreshFooter } from './DvRefreshFooter';
import { indexOfRow } from './indexOfRow';
import { branchSize, RowBlocks, type RowsProps } from './RowBlock';
import style from './DvRefreshList.module.css';

const pullToRefresh = 60;

interface Props<Row, Shared> extends RowsProps<Row, Shared> {
  /** Pulling the list down calls it; the spinner turns until the promise is settled. */
  onRefresh?: () => Promise<unknown>;
  /** Given the list once it shows: it can be asked which records are near the screen. */
  onReady?: (list: { near(): readonly Row[] }) => void;
  /** Reaching the end, or pulling it up, calls it; a promise of false says that it failed. */
  onLoad?: () => Promise<unknown>;
  /** Its rows are being read anew without the user's doing: the spinner turns. */
  isReloading?: boolean;
  /** Whether the server has rows beyond these. */
  hasMore?: boolean;
  /** What shows in place of rows when there are none, if not the usual picture. */
  empty?: ComponentChild;
  /** What scrolls with the rows, above them. */
  children?: ComponentChildren;
  /** The same, below them. */
  below?: ComponentChildren;
}

let Footer: typeof DvRefreshFooter | undefined;

/**
 * The scrolling list of a page. Only rows near the screen exist, and a row is drawn anew only when a value in its record has
 * changed, so that a long list and one that is read every few seconds cost little.
 */
export class DvRefreshList<Row extends object = any, Shared extends object = object> extends Component<Props<Row, Shared>> {
  protected readonly list = createRef<HTMLDivElement>();
  private readonly spinner = createRef<HTMLElement>();
  private readonly life = new AbortController();
  private running?: Promise<unknown>;
  private start = 0;
  private pull = 0;
  /** As far as known: the next page takes its room before its rows exist. */
  private rowHeight = 80;

  /** Refreshes as if the user had pulled. */
  async refresh() {
    const list = this.list.current!;
    const running = (this.running = this.props.onRefresh?.());
    list.ariaBusy = 'true';
    try {
      await running;
    } finally {
      if (running === this.running) list.ariaBusy = null;
    }
  }

  /** The records near the screen: only their rows exist. */
  near() {
    const items = [...(this.list.current?.querySelectorAll('[role=listitem]') ?? [])];
    return items.flatMap((item) => this.props.rows[indexOfRow(item)] ?? []);
  }

  override componentWillMount() {
    if (this.props.onLoad && !Footer) {
      void untilThere(() => import('./DvRefreshFooter')).then((module) => {
        Footer = module.DvRefreshFooter;
        this.forceUpdate();
      });
    }
  }

  // The browser scrolls without waiting for these listeners: where the list is at its top, a pull moves nothing but the spinner.
  override componentDidMount() {
    this.props.onReady?.(this);
    for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel']) {
      this.list.current!.addEventListener(type, this, { passive: true, signal: this.life.signal });
    }
  }

  override componentWillUnmount() {
    this.life.abort();
  }

  handleEvent({ type, touches }: TouchEvent) {
    const list = this.list.current!;
    const y = touches[0]?.clientY ?? 0;
    const before = this.pull;
    const isPull = type === 'touchmove' && y > this.start && list.scrollTop <= 0 && !list.ariaBusy && this.props.onRefresh;
    if (!isPull) this.start = y;
    this.pull = isPull ? Math.min((y - this.start) / 2, pullToRefresh * 1.2) : 0;
    if (type === 'touchend' && before >= pullToRefresh) void this.refresh();
    if (this.pull === before) return;
    this.spinner.current!.style.cssText = this.pull ? `transition: none; transform: translateY(${this.pull}px)` : '';
  }

  private readonly measure = (rowHeight: number) => {
    this.rowHeight = rowHeight;
  };

  /** All of them, or those near the screen. */
  protected drawRows(props: RowsProps<Row, Shared>): ComponentChild {
    const { rows } = props;
    return (
      <RowBlocks {...props} from={0} to={rows.length} size={branchSize} rowHeight={this.rowHeight} onMeasure={this.measure} />
    );
  }

  override render({ rows, onLoad, isReloading, hasMore = true, children, below, empty, ...rest }: Props<Row, Shared>) {
    return (
      <div ref={this.list} class={style.list} aria-busy={isReloading || undefined}>
        <i ref={this.spinner} class={style.spinner} />
        {children}
        {rows.length ? <div role="list">{this.drawRows({ ...rest, rows })}</div> : empty || <DvEmptyView />}
        {below}
        {onLoad && Footer && rows.length > 0 && <Footer onLoad={onLoad} hasMore={hasMore} />}
      </div>
    );
  }
}
