import add from 'assets/images/common/addBadge.svg';
import addDisabled from 'assets/images/common/addBadgeDisabled.svg';
import close from 'assets/images/common/closeBadge.svg';
import closeDisabled from 'assets/images/common/closeBadgeDisabled.svg';
import changeTask from 'assets/images/common/switchBadge.svg';
import changeTaskDisabled from 'assets/images/common/switchBadgeDisabled.svg';
import upload from 'assets/images/common/uploadBadge.svg';
import uploadDisabled from 'assets/images/common/uploadBadgeDisabled.svg';
import { Component, createRef } from 'preact';
import { afterPaint } from '@/core_kit/afterPaint';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvFloatingButton.module.css';

const pictures = {
  add: [add, addDisabled],
  close: [close, closeDisabled],
  changeTask: [changeTask, changeTaskDisabled],
  upload: [upload, uploadDisabled],
} as const;

interface Props {
  type: keyof typeof pictures;
  label: string;
  /** Drawn in grey. It can still be tapped, so that the page can say why it does nothing. */
  disabled?: boolean;
  onTap: () => void;
}

const gap = 8;

/** Also when all of it has gone. */
const isAtEnd = ({ scrollTop, scrollHeight, clientHeight }: HTMLElement) => scrollTop + clientHeight > scrollHeight - gap;

/**
 * The round button that floats over the lower right corner of a list. It leaves while one reads on, and comes back on the way up and at
 * the end. It rises where it would lie on the button of a card.
 */
export class DvFloatingButton extends Component<Props> {
  private readonly button = createRef<HTMLButtonElement>();
  private readonly life = new AbortController();
  private rest?: ReturnType<typeof setTimeout>;
  /** What was scrolled last, and how far. */
  private list?: HTMLElement;
  private scrolled = 0;

  override componentDidMount() {
    addEventListener('scroll', this.follow, { capture: true, signal: this.life.signal });
    addEventListener('resize', this.waitForRest, { signal: this.life.signal });
    void this.giveWay();
  }
  override componentDidUpdate() {
    void this.giveWay();
  }
  override componentWillUnmount() {
    this.life.abort();
  }

  private readonly follow = ({ target }: Event) => {
    const button = this.button.current!;
    const list = target as HTMLElement;
    if (!button.parentElement!.contains(list)) return;
    const isGoingDown = list === this.list && list.scrollTop > this.scrolled;
    this.list = list;
    this.scrolled = list.scrollTop;
    button.classList.toggle(style.away!, isGoingDown && !isAtEnd(list));
    this.waitForRest();
  };
  private readonly waitForRest = () => {
    clearTimeout(this.rest);
    this.rest = setTimeout(this.giveWay, 100);
  };
  private readonly giveWay = async () => {
    await afterPaint();
    const button = this.button.current;
    if (!button) return;
    if (this.list && isAtEnd(this.list)) button.classList.remove(style.away!);
    const list = button.parentElement!;
    const { top, left } = list.getBoundingClientRect();
    const { offsetTop, offsetLeft } = button;
    const height = button.offsetHeight + gap;
    let y = top + offsetTop;
    for (const other of [...list.querySelectorAll('footer button')].reverse()) {
      const box = other.getBoundingClientRect();
      if (box.right > left + offsetLeft && box.bottom > y - gap && box.top < y + height) y = box.top - height;
    }
    button.style.setProperty('--rise', `${y - top - offsetTop}px`);
  };

  override render({ type, label, disabled, onTap }: Props) {
    return (
      <DvInkWell ref={this.button} aria-label={label} aria-disabled={disabled} class={style.button} onTap={onTap}>
        <DvIcon src={pictures[type][disabled ? 1 : 0]} class={style.picture} />
      </DvInkWell>
    );
  }
}
