/*
 * Heads a page or a row with the product of a task, then whatever the caller puts below it, then
 * the plan and the machine.
 */
import machine from 'assets/images/marks/machine.svg';
import plan from 'assets/images/marks/number.svg';
import type { ComponentChildren } from 'preact';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import style from './lines.module.css';

interface Props {
  /**
   * Only these four fields are asked for, so shares and receipt records both fit without being
   * converted.
   */
  task: Record<'productName' | 'productNo' | 'planNo' | 'machineName', string | null>;
  /** Below the name. */
  children?: ComponentChildren;
}

/** The task that some material is for, or comes from. */
export const TaskHeading = ({ task: { productName, productNo, planNo, machineName }, children }: Props) => (
  <div class={style.heading}>
    <h2>
      {productName} | {productNo}
    </h2>
    {children}
    <div class={style.facts}>
      <DvIconTagView icon={plan} text={planNo} />
      <DvIconTagView icon={machine} text={machineName} />
    </div>
  </div>
);
