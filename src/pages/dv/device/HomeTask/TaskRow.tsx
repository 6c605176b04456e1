/*
 * Turns groups of tasks into the flat lines of a list and draws each line as a group's head or as
 * a task. Taps go back to the choice, which changes the tasks or groups themselves and reports it.
 * A head holds copies of the folded and chosen flags, so the lines must be made anew after a
 * change.
 */
import folded from 'assets/images/common/ic_shouqi_16.png';
import open from 'assets/images/common/ic_zhankai_16.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskListItem } from '@/pages/dv/task/TaskListItem/TaskListItem';
import { S } from '@/resources/S';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import type { TaskChoice } from './TaskChoice';
import style from './TaskRow.module.css';

/**
 * Just the members used here, so any object that has them will do, not only a TaskChoice.
 */
type Choice = Pick<TaskChoice, 'taskList' | 'rules' | 'choose' | 'chooseAll' | 'fold'>;

/** The head of a group, by the group's place in the list. */
interface Head {
  /**
   * An index into taskList, by which fold and chooseAll find the group; it counts groups, not
   * lines.
   */
  group: number;
  title: string;
  isFolded: boolean;
  areAllChosen: boolean;
}

/** A line of the list: a task, or the head of the group that follows. */
export interface Row {
  /**
   * A line has either a head or a task. TaskRow tests for the task and otherwise takes the head
   * for granted.
   */
  head?: Head;
  task?: TaskModel;
  isLastOfGroup?: boolean;
}

export function rowsOf({ taskList }: Choice): Row[] {
  return taskList.flatMap(({ title, tasks, isFolded = false }, group) => {
    // A group without a title gets no head, so its tasks are listed even if it is marked as
    // folded.
    if (title === null) return tasks.map((task): Row => ({ task }));
    // For an empty list every returns true, so without the check of the length an empty group
    // would appear as chosen.
    const areAllChosen = tasks.length > 0 && tasks.every(({ isSelect }) => isSelect);
    const shown = isFolded ? [] : tasks;
    return [
      { head: { group, title, isFolded, areAllChosen } },
      ...shown.map((task, i) => ({ task, isLastOfGroup: i === tasks.length - 1 })),
    ];
  });
}

interface Props {
  row: Row;
  controller: Choice;
  showType: string;
  taskType: number;
}

function GroupHead({ group, title, isFolded, areAllChosen, controller }: Head & Pick<Props, 'controller'>) {
  return (
    <div class={style.head}>
      <DvInkWell aria-expanded={!isFolded} class={style.title} onTap={() => controller.fold(group)}>
        <DvIcon of={isFolded ? folded : open} class={style.arrow} />
        {title}
      </DvInkWell>
      {controller.rules.choosesMany && (
        <DvInkWell role="checkbox" aria-checked={areAllChosen} class={style.all} onTap={() => controller.chooseAll(group)}>
          <DvCheckBox shape="square" value={areAllChosen} />
          {S.loaded.chosen_all}
        </DvInkWell>
      )}
    </div>
  );
}

export function TaskRow({ row: { head, task, isLastOfGroup }, controller, showType, taskType }: Props) {
  if (!task) return <GroupHead {...head!} controller={controller} />;
  // In a group of three tasks the first two are lined and the last is not.
  const look = showType === '2' ? style.alone : `${style.inGroup} ${isLastOfGroup ? '' : style.lined}`;
  return (
    <TaskListItem
      row={task}
      showType={showType}
      tabIndex={taskType}
      isHome
      isMoreSelect
      optCell={controller.choose}
      class={look}
    />
  );
}
