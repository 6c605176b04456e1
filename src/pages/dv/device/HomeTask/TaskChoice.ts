import { AccountUtils } from '@/account/AccountUtils';
import type { TaskModel } from '@/entity/task/TaskModel';
import type { TaskGroup } from '@/network/api/TaskApi';
import { plantRules } from './plantRules';

/** Tasks in groups to fold and to choose from. */
export class TaskChoice {
  readonly rules = plantRules[AccountUtils.getSystemType()];

  constructor(
    private readonly groups: () => TaskGroup[],
    private readonly onChange: () => void,
    /** A task that is chosen takes the place of the one before. */
    private readonly isSingle = false,
  ) {}

  get taskList() {
    return this.groups();
  }

  /** In the order of the list, those of folded groups too. */
  get chosen(): TaskModel[] {
    return this.taskList.flatMap(({ tasks }) => tasks.filter(({ isSelect }) => isSelect));
  }

  readonly choose = (task: TaskModel) => {
    if (this.isSingle) for (const other of this.chosen) other.isSelect = false;
    task.isSelect = !task.isSelect;
    this.onChange();
  };

  /** Chooses all tasks of a group, or none if they all were. */
  chooseAll(group: number) {
    const { tasks } = this.taskList[group]!;
    const isSelect = !tasks.every((task) => task.isSelect);
    for (const task of tasks) task.isSelect = isSelect;
    this.onChange();
  }

  fold(group: number) {
    const folded = this.taskList[group]!;
    folded.isFolded = !folded.isFolded;
    this.onChange();
  }
}
