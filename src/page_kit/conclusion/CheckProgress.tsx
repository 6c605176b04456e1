import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import style from './CheckProgress.module.css';

/** How many items of a check are done, of how many; where the server does not say, the bar is measured against 100. */
export const CheckProgress = ({ done, all, unit = '' }: { done: number; all: number; unit?: string }) => (
  <div class={style.progress}>
    <DvHorizontalProgressBar label={S.loaded.completed} value={done} maxValue={all || 100} color="var(--work)" />
    <span>{phrase(`${done}/${all}`, unit)}</span>
  </div>
);
