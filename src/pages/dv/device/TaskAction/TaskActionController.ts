import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskApi } from '@/network/api/TaskApi';
import { mayBeDone } from '@/network/ApiResponse';
import { PagedList } from '@/page_kit/list/PagedList';
import { lookUp } from '@/page_kit/lookUp';
import { TaskActions } from '@/page_kit/task/TaskActions';
import { S } from '@/resources/S';
import type { TaskActionArgs } from '@/router/MachineRoute';

export class TaskActionController extends DvPageController<TaskActionArgs> {
  readonly suspends = this.getArg('actionType') === 'handle';
  private readonly taskIds = this.getArg('taskIds') ?? [];

  /** The tasks to choose from: all are chosen at first, and stay as the user has left them. */
  readonly tasks: PagedList<TaskModel> = new PagedList(
    () => this.readTasks(),
    () => this.update(),
  );

  private async readTasks() {
    const query = { machineId: this.getArg('machineId'), taskType: '2', includeWaitCheck: '0', timeType: '5' } as const;
    const response = await this.send(TaskApi.getAllMacTaskListDynamic(query), { showLoading: true });
    const data = this.taskIds.flatMap((id) => {
      const isIt = ({ taskNo }: TaskModel) => taskNo === id;
      const task = response.data?.groups?.find(isIt);
      return task ? { ...task, isSelect: this.tasks.rows.find(isIt)?.isSelect ?? true } : [];
    });
    return { ...response, data };
  }

  readonly toggle = (task: TaskModel) => {
    task.isSelect = !task.isSelect;
    this.update();
  };

  /** Ends or suspends the chosen tasks. What has been asked of the server goes on when the page is left. */
  async action() {
    const chosen = this.tasks.rows.flatMap(({ isSelect, taskNo }) => (isSelect && taskNo) || []);
    if (!chosen.length) return DvToast.showNormal(S.loaded.please_choose_task_hint);
    const taskNos = chosen.join();
    const response = await (this.suspends ? this.suspend(taskNos) : TaskActions.end(taskNos));
    if (mayBeDone(response)) return this.route.close(true);
    if (!response) return;
    this.route.outcome = false; // the machine's page shows what others have done, …
    void this.tasks.refresh(); // … and so does this one
  }

  private async suspend(taskNos: string) {
    const last = await lookUp(this, TaskApi.findStopReason(taskNos));
    return last && TaskActions.suspend(taskNos, last.data);
  }
}
