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
class RowView extends Component<{ of: BlockProps; record: object }> {
  private drawn = JSON.stringify(this.props.record);

  override shouldComponentUpdate({ of, record }: this['props']) {
    const before = this.drawn;
    this.drawn = JSON.stringify(record);
    return this.drawn !== before || of.row !== this.props.of.row || !isSame(of.shared, this.props.of.shared);
  }

  override render({ of: { row: Row, shared }, record }: this['props']) {
    return <Row row={record} {...shared} />;
  }
}

export const branchSize = 50;
const leafSize = 2;
/** How far from the screen rows exist: a flick leads down more often than up. */
const rootMargin = '200% 0px 350%';
/** So many rows are drawn at once, the others a moment later. */
const firstRows = 10;

/** Blocks near the screen that are to be drawn, one in a frame, so that scrolling does not falter. */
const coming = new Set<RowBlock>();
let isDrawing = false;

function drawComing() {
  if (isDrawing || !coming.size) return;
  isDrawing = true;
  requestAnimationFrame(() => {
    isDrawing = false;
    const next = [...coming].find((block) => block.isDue());
    if (!next) return;
    coming.delete(next);
    next.setState({ near: true });
    drawComing();
  });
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
 * Some rows that exist only while they are near the screen; else the block keeps the height that they had. Large blocks consist of
 * small ones, so that few have to be watched.
 */
class RowBlock extends Component<BlockProps, { near: boolean; height?: number }> {
  override state: { near: boolean; height?: number } = { near: this.props.from < firstRows };
  private readonly block = createRef<HTMLDivElement>();
  private list!: HTMLElement;
  private observer?: IntersectionObserver;

  override componentDidMount() {
    const block = this.block.current!;
    this.list = block.closest<HTMLElement>(`.${style.list}`)!;
    // More may be due then, also where the list lies in something that scrolls. It counts once, however many blocks ask for it.
    for (const type of ['scroll', 'resize']) addEventListener(type, drawComing, true);
    const look = (entries: IntersectionObserverEntry[]) => {
      const { isIntersecting: near, boundingClientRect: box } = entries.at(-1)!;
      const { from, to, onMeasure } = this.props;
      if (this.state.near && box.height && to - from <= leafSize) onMeasure?.(box.height / (to - from));
      if (!box.width) return; // under another page it stays as it was
      coming.delete(this);
      if (!near) return this.setState({ near, height: box.height });
      coming.add(this);
      drawComing();
    };
    this.observer = new IntersectionObserver(look, { root: this.list, rootMargin });
    this.observer.observe(block);
  }

  override componentWillUnmount() {
    this.observer?.disconnect();
    coming.delete(this);
  }

  /** Most lists are never scrolled: till then, sixteen rows will do, or a screen and a quarter. */
  isDue() {
    if (this.list.scrollTop) return true;
    const { top, width } = this.block.current!.getBoundingClientRect();
    return width && (this.props.from < 16 || top < 1.25 * innerHeight);
  }

  override shouldComponentUpdate(_: BlockProps, { near }: { near: boolean }) {
    return near || this.state.near;
  }

  override render() {
    const { from, to, rowHeight } = this.props;
    const { near, height = rowHeight * (to - from) } = this.state;
    return (
      <div ref={this.block} class={style.block} style={{ height: near ? '' : `${height}px` }}>
        {near &&
          (to - from > leafSize ? (
            <RowBlocks {...this.props} size={leafSize} rowHeight={height / (to - from)} />
          ) : (
            this.props.rows.slice(from, to).map(this.drawRow)
          ))}
      </div>
    );
  }

  private readonly drawRow = (record: any, i: number) => {
    const { rowKey, onTapRow, animate, from } = this.props;
    const place = from + i;
    const row = <RowView of={this.props} record={record} />;
    return (
      <div
        key={rowKey ? record[rowKey] : i}
        role="listitem"
        class={`${style.row} ${animate && place < firstRows ? style.arriving : ''}`}
        style={{ animationDelay: animate ? `${place * 72}ms` : '' }}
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
  };
}
