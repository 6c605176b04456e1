import { Component, createRef, type ComponentChild, type ComponentChildren, type TargetedTouchEvent } from 'preact';
import { type OverlayOptions, showOverlay } from '@/core_kit/overlay/overlay';
import style from './DvBottomSheet.module.css';

interface Props {
  onClosing: () => void;
  enableDrag: boolean;
  children: ComponentChildren;
}

/** Faster than this, in pixels a second, the finger throws the sheet out. */
const flingSpeed = 700;

/** What lies under the finger scrolls up first, and only then follows the sheet. */
function isScrolled(from: Element | null, within: Element): boolean {
  return from !== null && from !== within && (from.scrollTop > 0 || isScrolled(from.parentElement, within));
}

/** The surface at the lower edge. It follows the finger down. */
class DvBottomSheet extends Component<Props> {
  private readonly surface = createRef<HTMLDivElement>();
  private drag?: { from: number; y: number; time: number; speed: number; started: boolean };

  private readonly start = ({ touches, timeStamp: time }: TouchEvent) => {
    const y = touches[0]!.clientY;
    this.drag = { from: y, y, time, speed: 0, started: false };
  };

  private readonly move = (event: TargetedTouchEvent<HTMLElement>) => {
    const { drag } = this;
    const { clientY: y } = event.touches[0]!;
    const surface = event.currentTarget;
    if (!drag) return;
    if (!drag.started && (y <= drag.from || !event.cancelable || isScrolled(event.target as Element, surface))) {
      this.drag = undefined; // it scrolls
      return;
    }
    event.preventDefault();
    const time = event.timeStamp;
    const speed = time > drag.time ? ((y - drag.y) / (time - drag.time)) * 1000 : drag.speed;
    this.drag = { from: drag.from, y, time, speed, started: true };
    surface.style.transition = 'none';
    surface.style.transform = `translateY(${Math.max(0, y - drag.from)}px)`;
  };

  private readonly end = ({ currentTarget: surface, timeStamp }: TargetedTouchEvent<HTMLElement>) => {
    const { drag } = this;
    this.drag = undefined;
    if (!drag?.started) return;
    const speed = timeStamp - drag.time < 100 ? drag.speed : 0; // the finger may rest before it lifts
    if (speed > flingSpeed || drag.y - drag.from > surface.offsetHeight / 2) this.props.onClosing();
    else surface.style.transition = surface.style.transform = '';
  };

  /** For the app a closed sheet is gone at once; what still slides out is only its picture. */
  override componentWillUnmount() {
    const surface = this.surface.current!;
    surface.inert = true;
    surface.classList.add(style.leaving!);
    document.body.append(surface);
    surface.animate({ transform: 'translateY(100%)' }, 150).onfinish = () => surface.remove();
  }

  override render({ enableDrag, children }: Props) {
    return (
      <div
        ref={this.surface}
        class={style.sheet}
        {...(enableDrag && { onTouchStart: this.start, onTouchMove: this.move, onTouchEnd: this.end })}
      >
        {children}
      </div>
    );
  }
}

interface SheetOptions<T> extends Pick<OverlayOptions<T>, 'accept'> {
  /** Whether it can be dragged down to close it; true unless said otherwise. */
  enableDrag?: boolean;
  /** Whether a tap beside it closes it; true unless said otherwise. */
  isDismissible?: boolean;
  /** Whether the back key closes it now; true unless said otherwise. */
  onBack?: () => boolean;
  /** The name that a reader announces. */
  label?: string;
}

/** Slides a sheet up from the lower edge. The promise holds what it was closed with, or nothing when it was left. */
export const showModalDvBottomSheet = <T,>(
  view: (close: (result?: T) => void) => ComponentChild,
  { enableDrag = true, isDismissible, onBack = () => true, ...options }: SheetOptions<T> = {},
) =>
  showOverlay<T>(
    (close) => (
      <DvBottomSheet enableDrag={enableDrag} onClosing={close}>
        {view(close)}
      </DvBottomSheet>
    ),
    { dismissible: isDismissible, onBack, ...options },
  );
