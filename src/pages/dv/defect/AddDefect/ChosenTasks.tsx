/*
 * Lists the chosen tasks, each with a button that hands its own task object back to onRemove. It
 * keeps no state: the list gets shorter only when the owner passes new tasks.
 */
import remove from 'assets/images/common/remove.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import type { DefectTask } from './AddDefectController';
import style from './ChosenTasks.module.css';

/** The tasks that have the defects; each can be taken out again. */
export const ChosenTasks = ({ tasks, onRemove }: { tasks: DefectTask[]; onRemove: (task: DefectTask) => void }) => (
  <ul class={style.tasks}>
    {tasks.map((task) => {
      // Also read out as part of the button's label; a missing part leaves just its side of the
      // bar empty.
      const name = `${task.planNo ?? ''} | ${task.productName ?? ''}`;
      return (
        <li key={task.taskNo}>
          <DvInkWell class={style.remove} aria-label={`${S.loaded.delete} ${name}`} onTap={() => onRemove(task)}>
            <DvIcon src={remove} class={style.icon} />
          </DvInkWell>
          {name}
        </li>
      );
    })}
  </ul>
);
