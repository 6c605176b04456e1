import type { TargetedEvent } from 'preact';
import { DvHorizontalProgressBar } from '../DvHorizontalProgressBar/DvHorizontalProgressBar';
import style from './DvSeekBar.module.css';

interface Props {
  value: number;
  /** Never more than the first: either one pushes the other along. Without it there is one thumb. */
  secondValue?: number;
  onChange: (value: number, secondValue: number) => void;
  maxValue?: number;
  label: string;
  /** The bar's colours: beyond the first value, between the two, and below the second. */
  ground?: string;
  color?: string;
  secondColor?: string;
}

/** Whole numbers from 0 on, which are set by dragging along a bar. */
export const DvSeekBar = ({ value, secondValue, onChange, maxValue = 100, label, ground, color, secondColor }: Props) => {
  const thumb = (current: number, change: (next: number) => void) => (
    <input
      type="range"
      aria-label={label}
      max={maxValue}
      value={current}
      onInput={({ currentTarget }: TargetedEvent<HTMLInputElement>) => change(currentTarget.valueAsNumber)}
    />
  );
  return (
    <div class={style.seek} style={{ '--ground': ground }}>
      <DvHorizontalProgressBar
        label={label}
        class={style.bar}
        value={value}
        maxValue={maxValue}
        color={color}
        secondValue={secondValue}
        secondColor={secondColor}
        fillSecond
      />
      {thumb(value, (next) => onChange(next, Math.min(secondValue ?? 0, next)))}
      {secondValue !== undefined && thumb(secondValue, (next) => onChange(Math.max(value, next), next))}
    </div>
  );
};
