import { Component, createRef, type ComponentType } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvRefreshList.module.css';

export interface RowsProps<Row, Shared> {
  rows: readonly Row[];
  /** The field that tells a row from the others; its place does, unless given. */
  rowKey?: keyof Row;
  /** Draws one row from its record, and from what all rows share. */
  row: ComponentType<{ row: Row } & Shared>;
  /** Given to every row. When one of these values changes, all rows are drawn anew. */
  shared?: Shared;
  onTapRow?: (row: Row) => void;
  /** A row has come near the screen. */
  onNear?: () => void;
  /** Rows slide in from the right, one after another. */
  animate?: boolean;
}

interface BlockProps extends RowsProps<any, any> {
  from: number;
  to: number;
  /** Of a row that has not been measured yet. */
  rowHeight: number;
  /** Told the height of rows that exist. */
  onMeasure?: (rowHeight: number) => void;
}

const isSame = (a: Record<string, unknown> = {}, b: Record<string, unknown> = {}) =>
  Object.keys({ ...a, ...b }).every((key) => a[key] === b[key]);

/** Compares the record as text: screens read it anew, or change it in place. */
class RowView extends Component<{ block: BlockProps; record: object }> {
  private drawn = JSON.stringify(this.props.record);

  override componentDidMount() {
    this.props.block.onNear?.();
  }

  override shouldComponentUpdate({ block, record }: this['props']) {
    const before = this.drawn;
    this.drawn = JSON.stringify(record);
    return this.drawn !== before || block.row !== this.props.block.row || !isSame(block.shared, this.props.block.shared);
  }

  override render({ block: { row: Row, shared }, record }: this['props']) {
    return <Row row={record} {...shared} />;
  }
}

export const branchSize = 50;
/** How far from the screen rows exist: a flick leads down more often than up. */
const rootMargin = '150% 0px 500%';
/** So many rows are drawn at once, the others a moment later. */
const firstRows = 10;

/** Blocks near the screen that are to be drawn, one after another, so that scrolling does not falter. */
const coming = new Set<RowBlock>();
const scrolled = new WeakSet<EventTarget>();
let timer: ReturnType<typeof setTimeout> | 0 = 0;

/** Between the frames, not in one: the list moves first. */
function drawComing() {
  timer ||= setTimeout(() => {
    timer = 0;
    const due = [...coming].filter((block) => block.isDue());
    const next = due.find((block) => !block.hasPassed()) ?? due[0];
    if (!next) return;
    coming.delete(next);
    next.setState({ near: true });
    drawComing();
  }, 8);
}

function follow({ target }: Event) {
  scrolled.add(target!);
  drawComing();
}

/** The rows in blocks of this size. */
export function RowBlocks({ size, ...props }: BlockProps & { size: number }) {
  const starts = Array.from({ length: Math.ceil((props.to - props.from) / size) }, (_, i) => props.from + i * size);
  return (
    <>
      {starts.map((from) => (
        <RowBlock key={from} {...props} from={from} to={Math.min(from + size, props.to)} />
      ))}
    </>
  );
}

/**
 * Some rows, or one, that exist only while they are near the screen; else a gap keeps the height that they had. A row lies in a
 * block of many, so that few have to be watched.
 */
class RowBlock extends Component<BlockProps, { near: boolean; rowHeight?: number }> {
  override state: { near: boolean; rowHeight?: number } = { near: this.props.from < firstRows };
  private readonly block = createRef<HTMLDivElement>();
  private observer!: IntersectionObserver;

  override componentDidMount() {
    const block = this.block.current!;
    // More may be due then, also where the list lies in something that scrolls. It counts once, however many blocks ask for it.
    for (const type of ['scroll', 'resize']) addEventListener(type, follow, true);
    const look = (entries: IntersectionObserverEntry[]) => {
      const { isIntersecting: near, boundingClientRect: box } = entries.at(-1)!;
      const { from, to, onMeasure } = this.props;
      if (this.state.near && box.height && to - from < 2) onMeasure?.(box.height);
      if (!box.width) return; // under another page it stays as it was
      coming.delete(this);
      if (!near) return this.setState({ near, rowHeight: box.height / (to - from) });
      coming.add(this);
      drawComing();
    };
    this.observer = new IntersectionObserver(look, { root: block.closest(`.${style.list}`), rootMargin });
    this.observer.observe(block);
  }

  override componentWillUnmount() {
    this.observer.disconnect();
    coming.delete(this);
  }

  /** Most lists are never scrolled: till then, sixteen rows will do, or a screen and a quarter. */
  isDue() {
    if (scrolled.has(this.observer.root!)) return true;
    const { top, width } = this.block.current!.getBoundingClientRect();
    return width && (this.props.from < 16 || top < 1.25 * innerHeight);
  }

  /** It lies above the screen already. */
  hasPassed() {
    return this.block.current!.getBoundingClientRect().bottom < 0;
  }

  override shouldComponentUpdate({ to }: BlockProps, { near }: { near: boolean }) {
    return near || this.state.near || to !== this.props.to;
  }

  override render() {
    const { from, to } = this.props;
    const { near, rowHeight = this.props.rowHeight } = this.state;
    return (
      <div ref={this.block} class={style.block}>
        {!near ? (
          <div style={{ height: `${rowHeight * (to - from)}px` }} />
        ) : to - from > 1 ? (
          <RowBlocks {...this.props} size={1} rowHeight={rowHeight} />
        ) : (
          this.drawRow()
        )}
      </div>
    );
  }

  private drawRow() {
    const { rows, rowKey, onTapRow, animate, from } = this.props;
    const record = rows[from];
    const row = <RowView block={this.props} record={record} />;
    return (
      <div
        key={rowKey ? record[rowKey] : from}
        role="listitem"
        class={`${style.row} ${animate && from < firstRows ? style.arriving : ''}`}
        style={{ animationDelay: animate ? `calc(var(--motion) * ${from * 72}ms)` : '' }}
      >
        {onTapRow ? (
          <DvInkWell large class={style.button} onTap={() => onTapRow(record)}>
            {row}
          </DvInkWell>
        ) : (
          row
        )}
      </div>
    );
  }
}
