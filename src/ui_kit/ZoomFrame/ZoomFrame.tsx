import { Component, createRef, type ComponentChildren } from 'preact';
import style from './ZoomFrame.module.css';

interface Props {
  /** The first one is enlarged: its size depends on `--zoom`, which is 1 at first. */
  children: ComponentChildren;
  class?: string;
  /** The arrow keys scroll it at once. */
  takesKeys?: boolean;
  /** Shows it in its first size again. */
  isReset?: boolean;
  onTap?: () => void;
  /** The fingers have left it in another size. */
  onZoom?: (zoom: number) => void;
}

interface Point {
  x: number;
  y: number;
}

const maxZoom = 8;
const doubleTapZoom = 2.5;
const doubleTapTime = 300;

/** Two fingers, a double tap, or Ctrl and the mouse wheel enlarge what lies in it, and then it scrolls. */
export class ZoomFrame extends Component<Props> {
  private readonly frame = createRef<HTMLDivElement>();
  private zoom = 1;
  private grip?: Point & { span: number };
  private firstTap?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    if (this.props.takesKeys) this.frame.current!.focus({ preventScroll: true });
  }

  override componentDidUpdate() {
    if (this.props.isReset && this.zoom > 1) this.setZoom(1);
  }

  override componentWillUnmount() {
    clearTimeout(this.firstTap);
  }

  private setZoom(zoom: number) {
    this.zoom = Math.min(Math.max(zoom, 1), maxZoom);
    this.frame.current!.style.setProperty('--zoom', String(this.zoom));
  }

  /** What lay at one point of the screen then lies at the other. */
  private zoomAt(zoom: number, from: Point, to = from) {
    const frame = this.frame.current!;
    const content = frame.firstElementChild!;
    const before = content.getBoundingClientRect();
    this.setZoom(zoom);
    const after = content.getBoundingClientRect();
    frame.scrollBy(
      after.left + ((from.x - before.left) / before.width) * after.width - to.x,
      after.top + ((from.y - before.top) / before.height) * after.height - to.y,
    );
  }

  private readonly pinch = ({ touches: [a, b] }: TouchEvent) => {
    const last = this.grip;
    this.grip = a &&
      b && {
        x: (a.clientX + b.clientX) / 2,
        y: (a.clientY + b.clientY) / 2,
        span: Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY),
      };
    if (last && this.grip) this.zoomAt((this.zoom * this.grip.span) / last.span, last, this.grip);
    if (last && !this.grip) this.props.onZoom?.(this.zoom);
  };

  private readonly tap = ({ clientX: x, clientY: y }: MouseEvent) => {
    const isSecond = this.firstTap !== undefined;
    clearTimeout(this.firstTap);
    this.firstTap = undefined;
    if (isSecond) {
      this.zoomAt(this.zoom > 1 ? 1 : doubleTapZoom, { x, y });
      this.props.onZoom?.(this.zoom);
    } else {
      this.firstTap = setTimeout(() => {
        this.firstTap = undefined;
        this.props.onTap?.();
      }, doubleTapTime);
    }
  };

  private readonly turnWheel = (event: WheelEvent) => {
    if (!event.ctrlKey) return;
    event.preventDefault();
    this.zoomAt(this.zoom * Math.exp(-event.deltaY / 300), { x: event.clientX, y: event.clientY });
    this.props.onZoom?.(this.zoom);
  };

  override render({ children, class: own = '' }: Props) {
    return (
      <div
        ref={this.frame}
        tabIndex={-1}
        class={`${style.frame} ${own}`}
        onClick={this.tap}
        onTouchStart={this.pinch}
        onTouchMove={this.pinch}
        onTouchEnd={this.pinch}
        onWheel={this.turnWheel}
      >
        {children}
      </div>
    );
  }
}
