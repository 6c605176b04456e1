import { Component, createRef, type TargetedPointerEvent } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvTable.module.css';

export interface DvTableColumn {
  title?: string | null;
  /** In design pixels; 112 unless given. Columns that leave room share it. */
  width?: number;
  /** Beside the title: how the rows are sorted, for instance. */
  icon?: string;
  onTap?: () => void;
}

interface Props {
  columns: DvTableColumn[];
  /** Told the new width while the user changes it; without it, he cannot. */
  onResize?: (column: number, width: number) => void;
}

/** So long a finger rests on a title before it moves the column's edge, in milliseconds. */
const longPress = 400;
/** One press of an arrow key. */
const step = 8;

/** The titles of a table. A long press and a drag to the side, or the arrow keys, make a column wider or narrower. */
export class TableHead extends Component<Props, { resized?: number }> {
  private readonly head = createRef<HTMLDivElement>();
  private timer?: ReturnType<typeof setTimeout>;
  private start = { x: 0, width: 0 };
  /** What follows a long press is no tap. */
  private isLong = false;

  override componentDidMount() {
    this.head.current!.addEventListener('touchmove', this.keepFromScrolling, { passive: false });
  }
  override componentWillUnmount() {
    clearTimeout(this.timer);
  }

  private readonly keepFromScrolling = (event: TouchEvent) => {
    if (this.state.resized !== undefined) event.preventDefault();
  };

  /** In design pixels, whatever the size of the screen. */
  private readonly designPixels = (length: number) =>
    (length / parseFloat(getComputedStyle(document.documentElement).fontSize)) * 100;

  private readonly press = (event: TargetedPointerEvent<HTMLElement>, column: number) => {
    const { currentTarget: title, clientX: x, pointerId } = event;
    this.start = { x, width: this.designPixels(title.offsetWidth) };
    this.isLong = false;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.isLong = true;
      title.setPointerCapture(pointerId);
      this.setState({ resized: column });
    }, longPress);
  };

  private readonly move = ({ clientX }: PointerEvent) => {
    const way = this.designPixels(clientX - this.start.x);
    const { resized } = this.state;
    if (resized !== undefined) this.props.onResize?.(resized, this.start.width + way);
    else if (Math.abs(way) > 8) clearTimeout(this.timer); // it scrolls
  };

  private readonly letGo = () => {
    clearTimeout(this.timer);
    if (this.state.resized !== undefined) this.setState({ resized: undefined });
  };

  private readonly useKey = ({ key, currentTarget }: KeyboardEvent, column: number) => {
    this.isLong = false;
    const way = { ArrowLeft: -step, ArrowRight: step }[key];
    if (way) this.props.onResize?.(column, this.designPixels((currentTarget as HTMLElement).offsetWidth) + way);
  };

  private resizing(column: number) {
    return {
      onPointerDown: (event: TargetedPointerEvent<HTMLElement>) => this.press(event, column),
      onPointerMove: this.move,
      onPointerUp: this.letGo,
      onPointerCancel: this.letGo,
      onContextMenu: (event: Event) => event.preventDefault(), // what a long press opens
      onKeyDown: (event: KeyboardEvent) => this.useKey(event, column),
    };
  }

  override render({ columns, onResize }: Props, { resized }: { resized?: number }) {
    return (
      <div ref={this.head} class={`${style.row} ${style.head}`}>
        {columns.map(({ title, icon, onTap }, column) => (
          <DvInkWell
            key={column}
            class={`${style.cell} ${column === resized ? style.resized : ''}`}
            disabled={!onTap && !onResize}
            onTap={() => this.isLong || onTap?.()}
            {...(onResize && this.resizing(column))}
          >
            <span>
              {title}
              {icon && <DvIcon src={icon} class={style.icon} />}
            </span>
          </DvInkWell>
        ))}
      </div>
    );
  }
}
