import { Component, createRef, type ComponentChildren } from 'preact';
import { scrollerOf } from '@/core_kit/scrollerOf';
import { DvTabBar } from '@/ui_kit/DvTabBar/DvTabBar';
import style from './SectionTabs.module.css';

interface Props {
  titles: string[];
  /** Above the tabs. */
  children?: ComponentChildren;
}

/** Tabs that lead to the sections below them, and follow when these are scrolled. They stay at the top. */
export class SectionTabs extends Component<Props, { current: number }> {
  override state = { current: 0 };
  private readonly bar = createRef<HTMLDivElement>();
  private scroller!: HTMLElement;
  private position = 0;

  override componentDidMount() {
    this.scroller = scrollerOf(this.bar.current!);
    this.scroller.addEventListener('scroll', this.follow, { passive: true });
  }
  override componentWillUnmount() {
    this.scroller.removeEventListener('scroll', this.follow);
  }

  /** How far each section is below the tabs, and the end of the last one below the lower edge. */
  private measure() {
    const { bottom } = this.bar.current!.getBoundingClientRect();
    const boxes = [...this.scroller.querySelectorAll('[data-section]')].map((section) => section.getBoundingClientRect());
    return {
      distances: boxes.map(({ top }) => top - bottom),
      rest: (boxes.at(-1)?.bottom ?? 0) - this.scroller.getBoundingClientRect().bottom,
    };
  }

  private readonly follow = () => {
    const { scrollTop } = this.scroller;
    const way = scrollTop - this.position;
    this.position = scrollTop;
    if (!way) return; // a tab has led here
    const { distances, rest } = this.measure();
    const passed = distances.findLastIndex((distance) => distance < 1);
    const current = rest < 1 ? distances.length - 1 : Math.max(0, passed);
    // The last sections may be too short to reach the top: their tabs stay chosen as long as one goes on towards them.
    if ((current - this.state.current) * way > 0) this.setState({ current });
  };

  private readonly show = (current: number) => {
    const { distances, rest } = this.measure();
    this.scroller.scrollTop += Math.min(distances[current] ?? 0, rest);
    this.position = this.scroller.scrollTop;
    this.setState({ current });
  };

  override render({ titles, children }: Props, { current }: { current: number }) {
    return (
      <div ref={this.bar} class={style.bar}>
        {children}
        <DvTabBar titles={titles} value={Math.min(current, titles.length - 1)} onChange={this.show} />
      </div>
    );
  }
}
