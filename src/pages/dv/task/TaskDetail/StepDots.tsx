import type { TaskProcessListEntity } from '@/entity/task/TaskProcessListEntity';
import style from './StepDots.module.css';

const goesOn = '3';
const isDone = '4';

/** The steps of a task on a line: which go on, and how far they have come. */
export const StepDots = ({ steps }: { steps: TaskProcessListEntity[] }) => (
  <ol class={style.steps}>
    {steps.map(({ procedureId, procedureName, processState, finishPercent }) => (
      <li
        key={procedureId}
        class={`${style.step} ${processState === goesOn ? style.current : ''} ${processState === isDone ? style.done : ''}`}
      >
        <span class={style.name}>{procedureName}</span>
        {processState === goesOn && <span>{finishPercent || '0'}%</span>}
      </li>
    ))}
  </ol>
);
