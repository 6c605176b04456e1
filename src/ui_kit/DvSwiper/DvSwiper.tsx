/*
 * Shows one place of a horizontal strip at a time and leaves the movement to the browser's
 * scrolling. The turn buttons only scroll the strip; `follow` then reads the place from the scroll
 * position and reports it through `onChange`, and the caller hands it back as `value`. Once
 * mounted, a new `value` does not move the strip: it sets where the buttons lead and what `follow`
 * compares with.
 */
import { Component, createRef, type ComponentChild } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvSwiper.module.css';

interface Props {
  count: number;
  /** The place that shows. */
  value: number;
  onChange: (value: number) => void;
  renderPlace: (index: number) => ComponentChild;
  /** The arrow keys turn it at once. */
  takesKeys?: boolean;
}

/** One thing at a time; the others are a swipe away. */
export class DvSwiper extends Component<Props> {
  private readonly strip = createRef<HTMLDivElement>();

  override componentDidMount() {
    const strip = this.strip.current!;
    if (this.props.value) strip.scrollLeft = this.props.value * strip.clientWidth;
    // The arrow keys scroll what has the focus; `preventScroll` keeps the page from moving to the
    // strip.
    if (this.props.takesKeys) strip.focus({ preventScroll: true });
  }

  private button(direction: -1 | 1) {
    const { count, value } = this.props;
    const next = value + direction;
    const turn = () => {
      const strip = this.strip.current!;
      strip.scrollTo({ left: next * strip.clientWidth, behavior: 'smooth' });
    };
    return (
      <DvInkWell
        tabIndex={-1}
        aria-label={String(next + 1)}
        disabled={next < 0 || next >= count}
        class={`${style.turn} ${direction > 0 ? style.next : ''}`}
        onTap={turn}
      >
        <i />
      </DvInkWell>
    );
  }

  override render({ count, value, onChange, renderPlace }: Props) {
    const follow = ({ currentTarget: strip }: { currentTarget: HTMLElement }) => {
      if (!strip.clientWidth) return; // another page lies over this one, or it has closed
      // The nearer place counts: at a width of 400, a scroll of 590 gives 1 and 610 gives 2.
      const place = Math.round(strip.scrollLeft / strip.clientWidth);
      if (place !== value) onChange(place);
    };
    return (
      <div class={style.swiper}>
        <div ref={this.strip} class={style.strip} tabIndex={-1} onScroll={follow}>
          {Array.from({ length: count }, (_, index) => (
            <div key={index} class={style.place}>
              {renderPlace(index)}
            </div>
          ))}
        </div>
        {this.button(-1)}
        {this.button(1)}
      </div>
    );
  }
}
