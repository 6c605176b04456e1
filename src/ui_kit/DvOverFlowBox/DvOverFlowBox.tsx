import type { ComponentChildren } from 'preact';
import { DvPrintImage, type DvPrintType } from '../DvPrintImage/DvPrintImage';
import style from './DvOverFlowBox.module.css';

interface Props {
  /** None for a record without one. */
  stamp?: DvPrintType | null;
  children: ComponentChildren;
}

/** A row with a stamp at its lower right corner, which may reach over the row above. */
export const DvOverFlowBox = ({ stamp, children }: Props) => (
  <div class={style.box}>
    {children}
    {stamp && (
      <div class={style.stamp}>
        <DvPrintImage type={stamp} />
      </div>
    )}
  </div>
);
