import { hexToColor } from '@/page_kit/record/hexToColor';
import { DvRainbowBar } from '@/ui_kit/DvRainbowBar/DvRainbowBar';
import type { Bar } from './lines';
import style from './DividedBar.module.css';

/** For parts without a colour of their own; side by side they can be told apart. */
const colors = ['#ff453a', '#ff9f0a', '#0a84ff', '#34c759', '#8e7cc3', '#8c8c8c'];

/** What a whole consists of, in percent. */
export function DividedBar({ parts }: { parts: Bar[] }) {
  const whole = parts.reduce((sum, { value }) => sum + value, 0) || 1;
  const shares = parts.map(({ title, value, color }, i) => ({
    title,
    value,
    color: hexToColor(color) ?? colors[i % colors.length]!,
    percent: `${Math.round((value / whole) * 1000) / 10}%`,
  }));
  return (
    <div class={style.view}>
      <DvRainbowBar class={style.bar} data={shares} label={shares.map(({ title, percent }) => `${title} ${percent}`).join()} />
      <ul class={style.parts}>
        {shares.map(({ title, color, percent }) => (
          <li key={title}>
            <i style={{ background: color }} />
            {title}
            <b>{percent}</b>
          </li>
        ))}
      </ul>
    </div>
  );
}
