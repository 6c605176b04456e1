import { Component, createRef } from 'preact';
import { afterPaint } from '@/core_kit/afterPaint';
import { S } from '@/resources/S';
import style from './DvRefreshFooter.module.css';

/** Named as the texts that go with them. */
type Phase = 'pull_to_load' | 'ready_load' | 'loading' | 'load_succeeded' | 'load_failed' | 'no_more_data';

interface Props {
  onLoad: () => Promise<unknown>;
  hasMore: boolean;
}

/**
 * The end of a list that has further pages. It loads the next one while a finger draws it near, so that hardly anybody waits for it; and when
 * it is scrolled into view, but while a finger still holds the list, it waits for the finger to leave.
 */
export class DvRefreshFooter extends Component<Props, { phase: Phase }> {
  override state: { phase: Phase } = { phase: 'pull_to_load' };
  private readonly footer = createRef<HTMLDivElement>();
  private readonly life = new AbortController();
  private observer?: IntersectionObserver;
  private lookout?: IntersectionObserver;
  private inView?: boolean;
  private isNear = false;
  private start = 0;
  private pulled = false;

  override componentDidMount() {
    const footer = this.footer.current!;
    const list = footer.parentElement!;
    for (const type of ['touchstart', 'touchmove', 'touchend', 'wheel']) {
      list.addEventListener(type, this, { passive: true, signal: this.life.signal });
    }
    const look = (entries: IntersectionObserverEntry[]) => {
      const { intersectionRatio, boundingClientRect } = entries.at(-1)!;
      const before = this.inView;
      if (boundingClientRect.width) this.inView = intersectionRatio > 0.9; // under another page it has no size
      footer.toggleAttribute('data-seen', !!this.inView);
      // A first page that leaves room waits to be pulled, and one that failed as well: rows that are still being drawn move the end.
      if (before !== undefined && before !== this.inView && this.state.phase !== 'load_failed') this.follow();
    };
    this.observer = new IntersectionObserver(look, { root: list, threshold: [0, 0.95] });
    this.observer.observe(footer);
    const lookAhead = (entries: IntersectionObserverEntry[]) => {
      this.isNear = entries.at(-1)!.isIntersecting;
    };
    this.lookout = new IntersectionObserver(lookAhead, { root: list, rootMargin: '0px 0px 600%' });
    this.lookout.observe(footer);
  }

  override componentWillUnmount() {
    this.life.abort();
    this.observer?.disconnect();
    this.lookout?.disconnect();
  }

  handleEvent(event: TouchEvent | WheelEvent) {
    if ('deltaY' in event) return void (event.deltaY > 0 && this.follow());
    const y = event.touches[0]?.clientY ?? 0;
    if (event.type === 'touchstart') return void (this.start = y);
    const before = this.pulled;
    this.pulled = event.type === 'touchmove' && y < this.start;
    if (before || this.pulled) this.follow();
    const { phase } = this.state;
    const isCalm = phase !== 'loading' && phase !== 'load_failed';
    if (this.pulled && this.isNear && !this.inView && isCalm && this.props.hasMore) void this.load();
  }

  private follow() {
    if (this.state.phase === 'loading' || !this.props.hasMore) return;
    if (this.inView && !this.pulled) void this.load();
    else this.enter(this.inView ? 'ready_load' : 'pull_to_load');
  }

  private enter(phase: Phase) {
    if (phase !== this.state.phase) this.setState({ phase });
  }

  private async load() {
    this.enter('loading');
    await afterPaint(); // the list follows the finger first
    let phase: Phase = 'load_failed';
    try {
      if ((await this.props.onLoad()) !== false) phase = 'load_succeeded';
    } finally {
      this.enter(phase);
    }
  }

  override render({ hasMore }: Props) {
    const phase = hasMore ? this.state.phase : 'no_more_data';
    return (
      <div ref={this.footer} role="status" class={style.footer} data-phase={phase}>
        {S.loaded[phase]}
      </div>
    );
  }
}
