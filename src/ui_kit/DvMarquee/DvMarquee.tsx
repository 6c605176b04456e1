/*
 * Draws its children four times in a row and sets the animation time from the measured width, so
 * that long content takes longer instead of running faster. The width exists only in the DOM,
 * hence the measuring after mount and after each update.
 */
import { Component, createRef, type ComponentChildren } from 'preact';
import style from './DvMarquee.module.css';

const copies = [0, 1, 2, 3];

/** One line that runs to the left without end, 50 pixels a second. */
export class DvMarquee extends Component<{ children: ComponentChildren }> {
  private readonly line = createRef<HTMLDivElement>();

  override componentDidMount() {
    const { style: look, offsetWidth } = this.line.current!;
    look.animationDuration = `${(offsetWidth / copies.length) * 20}ms`;
  }

  override componentDidUpdate() {
    this.componentDidMount();
  }

  override render({ children }: { children: ComponentChildren }) {
    return (
      <div class={style.marquee}>
        <div ref={this.line} class={style.line}>
          {copies.map((copy) => (
            <span key={copy} aria-hidden={copy > 0}>
              {children}
            </span>
          ))}
        </div>
      </div>
    );
  }
}
