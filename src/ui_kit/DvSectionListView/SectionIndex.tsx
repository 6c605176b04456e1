import { Component, type TargetedPointerEvent } from 'preact';
import style from './DvSectionListView.module.css';

interface Props {
  titles: string[];
  /** The element in which the sections scroll; they stand in it in the order of the titles. */
  list: () => HTMLElement | null | undefined;
}

interface State {
  /** The place of the section at the top of the list, or under the finger. */
  current: number;
  isTouched: boolean;
}

/** For so long the letter stays in the middle of the screen once the finger has left. */
const afterglow = 500;

/** The letters at the right edge: a finger on them leads to their sections. */
export class SectionIndex extends Component<Props, State> {
  override state: State = { current: 0, isTouched: false };
  private timer?: ReturnType<typeof setTimeout>;
  private scroller?: HTMLElement | null;

  override componentDidMount() {
    this.scroller = this.props.list();
    this.scroller?.addEventListener('scroll', this.follow, { passive: true });
  }
  override componentWillUnmount() {
    this.scroller?.removeEventListener('scroll', this.follow);
    clearTimeout(this.timer);
  }

  /** How far below the upper edge of the list each section begins. */
  private distances() {
    const { scroller } = this;
    if (!scroller) return [];
    const { top } = scroller.getBoundingClientRect();
    return [...scroller.querySelectorAll('[data-section]')].map((section) => section.getBoundingClientRect().top - top);
  }

  private readonly follow = () => {
    if (this.state.isTouched) return; // the last sections may be too short to reach the top
    const current = Math.max(
      0,
      this.distances().findLastIndex((distance) => distance < 1),
    );
    if (current !== this.state.current) this.setState({ current });
  };

  private show(current: number) {
    clearTimeout(this.timer);
    if (this.state.isTouched && current === this.state.current) return;
    this.setState({ current, isTouched: true });
    this.scroller?.scrollBy({ top: this.distances()[current] ?? 0 });
  }

  private readonly leave = () => {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.setState({ isTouched: false }), afterglow);
  };

  private readonly touch = (event: TargetedPointerEvent<HTMLElement>) => {
    const { currentTarget: bar, pointerId, clientY, type } = event;
    if (type === 'pointerdown') bar.setPointerCapture(pointerId);
    else if (!bar.hasPointerCapture(pointerId)) return;
    const { top, height } = bar.getBoundingClientRect();
    const { length } = this.props.titles;
    this.show(Math.min(length - 1, Math.max(0, Math.floor(((clientY - top) / height) * length))));
  };

  override render({ titles }: Props, { current, isTouched }: State) {
    return (
      <>
        <div
          class={style.index}
          onPointerDown={this.touch}
          onPointerMove={this.touch}
          onPointerUp={this.leave}
          onPointerCancel={this.leave}
        >
          {titles.map((title, i) => (
            <button
              key={title}
              type="button"
              aria-current={i === current}
              class={style.letter}
              onClick={() => {
                this.show(i); // by keyboard or reader; a finger has been there already
                this.leave();
              }}
            >
              {title}
            </button>
          ))}
        </div>
        {isTouched && <output class={style.bubble}>{titles[current]}</output>}
      </>
    );
  }
}
