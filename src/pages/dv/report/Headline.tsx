import help from 'assets/images/common/tip.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvTip } from '@/ui_kit/DvTip/DvTip';
import type { Figure } from './lines';
import style from './Headline.module.css';

interface Props {
  figures: Figure[];
  /** The days that they are about. */
  period?: string;
  /** They no longer hold, and only keep the room for others. */
  isOld?: boolean;
}

/** The figures that a report is about. The first one is large, so that it can be read across a table. */
export const Headline = ({ figures, period, isOld }: Props) => (
  <div class={`${style.headline} ${isOld ? style.old : ''}`}>
    {figures.map(({ label, value, tip }, i) => (
      <div key={label} class={style.figure}>
        <span class={style.label}>
          {label}
          {tip && (
            <DvTip text={tip}>
              <DvIcon src={help} class={style.help} />
            </DvTip>
          )}
        </span>
        <b class={style.value}>{value}</b>
        {!i && period && <span class={style.period}>{period}</span>}
      </div>
    ))}
  </div>
);
