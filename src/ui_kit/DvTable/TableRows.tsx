import { Component, createRef } from 'preact';
import { type GroupLook, groupSize, lowestRow, TableGroup } from './TableGroup';

interface Props<Row> extends GroupLook<Row> {
  rows: readonly Row[];
}

/** Beyond it nobody reads figures: pixels in a millisecond. */
const fast = 3;
/** So long a table moves slowly or not at all before anybody reads it, in milliseconds: a finger that flings it again only touches it. */
const rest = 120;
/** So many groups exist below what shows, and above it. */
const [ahead, behind] = [11, 4];

/**
 * The rows of a long table, in groups that exist only near the screen. While it flies past, they come with their names alone, and so in time;
 * the figures follow as soon as somebody can read them.
 */
export class TableRows<Row> extends Component<Props<Row>> {
  private readonly body = createRef<HTMLDivElement>();
  private readonly life = new AbortController();
  /** It shows at last, shows again, or the phone has been turned. */
  private readonly observer = new ResizeObserver(() => this.goOn());
  private timer?: ReturnType<typeof setTimeout>;
  /** The groups that exist, and those among them that have their figures. */
  private from = 0;
  private to = 4;
  private whole = new Set([0, 1, 2, 3]);
  /** In design pixels, as far as known. */
  private readonly heights: number[] = [];
  private last = { top: 0, time: 0 };
  private flewAt = -Infinity;
  private movedAsideAt = -Infinity;

  private get scroller() {
    return this.body.current!.parentElement!.parentElement!;
  }
  private get count() {
    return Math.ceil(this.props.rows.length / groupSize);
  }

  override componentDidMount() {
    this.scroller.addEventListener('scroll', this.follow, { passive: true, signal: this.life.signal });
    this.observer.observe(this.scroller);
  }
  override componentDidUpdate() {
    this.goOn();
  }
  override componentWillUnmount() {
    this.life.abort();
    this.observer.disconnect();
    clearTimeout(this.timer);
  }

  private readonly follow = ({ timeStamp: time }: Event) => {
    const { scrollTop: top } = this.scroller;
    if (top === this.last.top) this.movedAsideAt = performance.now();
    if (Math.abs(top - this.last.top) / (time - this.last.time) > fast) this.flewAt = performance.now();
    this.last = { top, time };
    if (this.move()) this.forceUpdate();
    this.goOn();
  };

  private goOn(later = 0) {
    this.timer ??= setTimeout(this.fill, later);
  }

  private heightOf(from: number, to: number) {
    let height = 0;
    for (let group = from; group < to; group++) height += this.heights[group] ?? groupSize * lowestRow;
    return height;
  }

  /** The first and the last group that show. */
  private seen(): [number, number] {
    const { top, height } = this.body.current!.getBoundingClientRect();
    const scale = height / this.heightOf(0, this.count);
    const groupAt = (y: number) => {
      let group = 0;
      for (let end = this.heightOf(0, 1); end * scale < y && group < this.count - 1; end += this.heightOf(group, group + 1))
        group++;
      return group;
    };
    return [groupAt(-top), groupAt(innerHeight - top)];
  }

  /** Lets the groups exist that are near the screen now, and says whether others did. */
  private move() {
    const [first, last] = this.seen();
    const [from, to] = [Math.max(0, first - behind), Math.min(this.count, last + 1 + ahead)];
    const hasMoved = from !== this.from || to !== this.to;
    Object.assign(this, { from, to });
    for (const group of this.whole) if (group < from || group >= to) this.whole.delete(group);
    return hasMoved;
  }

  /** Fills in the figures of one group after another, so that the table still follows the finger; what shows comes first. */
  private readonly fill = () => {
    const now = performance.now();
    this.timer = undefined;
    if (!this.scroller.clientHeight) return; // under another page
    if (now - this.flewAt < rest) return this.goOn(rest);
    const hasMoved = this.move();
    const [first, last] = this.seen();
    const groups = Array.from({ length: this.to - this.from }, (_, i) => this.from + i);
    const next = [...groups.filter((group) => group >= first), ...groups].find((group) => !this.whole.has(group));
    const isSeen = next !== undefined && next >= first && next <= last;
    if (next !== undefined && !isSeen && now - this.movedAsideAt < rest) this.goOn(rest);
    else if (next !== undefined) this.whole.add(next);
    if (hasMoved || next !== undefined) this.forceUpdate();
  };

  override render({ rows, ...look }: Props<Row>) {
    const to = Math.min(this.to, this.count);
    const groups = Array.from({ length: Math.max(0, to - this.from) }, (_, i) => this.from + i);
    const space = (height: number) => <div style={{ height: `${height / 100}rem` }} />;
    return (
      <div ref={this.body}>
        {space(this.heightOf(0, this.from))}
        {groups.map((group) => (
          <TableGroup
            key={group}
            {...look}
            rows={rows.slice(group * groupSize, (group + 1) * groupSize)}
            isWhole={this.whole.has(group)}
            onHeight={(height) => (this.heights[group] = height)}
          />
        ))}
        {space(this.heightOf(to, this.count))}
      </div>
    );
  }
}
