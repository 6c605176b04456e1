import current from 'assets/images/common/doing.svg';
import done from 'assets/images/common/ticked.svg';
import waiting from 'assets/images/common/unticked.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvHorizontalSteps.module.css';

interface Props {
  titles: string[];
  /** The place of the step being worked on; the number of steps once all are done. */
  value: number;
  onTap: (step: number) => void;
}

/** How far the user is with something that takes several steps. */
export const DvHorizontalSteps = ({ titles, value, onTap }: Props) => (
  <ol class={style.steps}>
    {titles.map((title, i) => (
      <li key={i} class={`${style.step} ${i <= value ? style.reached : ''}`}>
        <DvInkWell class={style.button} aria-current={i === value ? 'step' : undefined} onTap={() => onTap(i)}>
          <DvIcon src={i < value ? done : i === value ? current : waiting} class={style.icon} />
          {title}
        </DvInkWell>
      </li>
    ))}
  </ol>
);
