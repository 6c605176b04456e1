import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { Tools } from '../Tools';
import style from './CheckProgress.module.css';

/** How many items of a check are done, of how many. */
export const CheckProgress = ({ done, all, unit = '' }: { done: number; all: number; unit?: string }) => (
  <div class={style.progress}>
    <DvHorizontalProgressBar value={done} maxValue={all || 1} color="var(--work)" />
    <span>{Tools.phrase(`${done}/${all}`, unit)}</span>
  </div>
);
