import { Component, createRef, type ComponentChild, type ComponentChildren, type TargetedPointerEvent } from 'preact';
import style from './DvFloatingView.module.css';

interface Place {
  side: 'left' | 'right';
  isDragged: boolean;
}

interface Props {
  /** Drawn for the side where it stands; nothing when there is nothing to float. */
  floating: (place: Place) => ComponentChild;
  /** The page below. */
  children: ComponentChildren;
}

/** A finger that taps trembles. */
const TREMBLE = 8;

/** Something that floats over a page. It can be dragged away from what it hides, and comes to rest at the nearer side. */
export class DvFloatingView extends Component<Props, Place> {
  override state: Place = { side: 'left', isDragged: false };
  private readonly box = createRef<HTMLDivElement>();
  private readonly life = new AbortController();

  override componentWillUnmount() {
    this.life.abort();
  }

  /** A quick mouse leaves the box before it has moved along, so the whole window is watched. */
  private readonly press = ({ clientX: x, clientY: y, pointerId }: TargetedPointerEvent<HTMLElement>) => {
    const box = this.box.current!;
    const { offsetLeft, offsetTop } = box;
    const end = new AbortController();
    this.life.signal.addEventListener('abort', () => end.abort(), { signal: end.signal });
    const move = ({ clientX, clientY }: PointerEvent) => {
      if (!this.state.isDragged) {
        if (Math.hypot(clientX - x, clientY - y) < TREMBLE) return;
        box.setPointerCapture(pointerId); // what is let go was not tapped
        this.setState({ isDragged: true });
      }
      this.place(offsetLeft + clientX - x, offsetTop + clientY - y);
    };
    const release = () => {
      end.abort();
      this.release();
    };
    addEventListener('pointermove', move, { signal: end.signal });
    addEventListener('pointerup', release, { signal: end.signal });
    addEventListener('pointercancel', release, { signal: end.signal });
  };

  private place(left: number, top: number) {
    const box = this.box.current!;
    const within = (value: number, size: number) => `clamp(0px, ${value}px, 100% - ${size}px)`;
    box.style.left = within(left, box.offsetWidth);
    box.style.top = within(top, box.offsetHeight);
  }

  private release() {
    if (!this.state.isDragged) return;
    const box = this.box.current!;
    const page = box.parentElement!;
    const before = box.getBoundingClientRect().left;
    const side = box.offsetLeft + box.offsetWidth / 2 < page.clientWidth / 2 ? 'left' : 'right';
    box.style.left = '';
    this.setState({ side, isDragged: false }, () => {
      const way = before - box.getBoundingClientRect().left;
      box.animate({ transform: [`translateX(${way}px)`, 'none'] }, { duration: 150, easing: 'ease-out' });
    });
  }

  override render({ floating, children }: Props, place: Place) {
    return (
      <div class={style.view}>
        {children}
        <div
          ref={this.box}
          class={`${style.floating} ${place.side === 'right' && !place.isDragged ? style.atEnd : ''}`}
          onPointerDown={this.press}
        >
          {floating(place)}
        </div>
      </div>
    );
  }
}
