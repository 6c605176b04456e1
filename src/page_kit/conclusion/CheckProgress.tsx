import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import style from './CheckProgress.module.css';

/** How many items of a check are done, of how many. */
export const CheckProgress = ({ done, all }: { done: number; all: number }) => (
  <div class={style.progress}>
    <DvHorizontalProgressBar value={done} maxValue={all || 1} color="var(--work)" />
    <span>{`${done}/${all}`}</span>
  </div>
);
