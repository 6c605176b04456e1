import style from './DvTipBubble.module.css';

/** For how long a bubble shows, in milliseconds. */
export const TIP_TIME = 3000;

interface Props {
  text: string;
  /** The point on the screen that it points at from above. */
  at: { x: number; y: number };
}

/** Moves a bubble near the edge back onto the screen. */
function keepOnScreen(bubble: HTMLElement | null) {
  if (!bubble) return;
  const { left, right } = bubble.getBoundingClientRect();
  const moved = Math.max(0, 4 - left) - Math.max(0, right - innerWidth + 4);
  bubble.style.transform = `translateX(${moved}px)`;
}

/** A few words above what they explain. */
export const DvTipBubble = ({ text, at: { x, y } }: Props) => (
  <div class={style.place} style={{ left: `${x}px`, top: `${y}px` }}>
    <div key={`${text} ${x}`} ref={keepOnScreen} role="tooltip" class={style.bubble}>
      {text}
    </div>
  </div>
);
