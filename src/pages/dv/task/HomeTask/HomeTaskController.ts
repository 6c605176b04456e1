import { AccountUtils } from '@/account/AccountUtils';
import { type ListedTask, TaskApi } from '@/network/api/TaskApi';
import type { Action } from '@/page_kit/action/Action';
import { RecordLists } from '@/page_kit/list/RecordLists';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { S } from '@/resources/S';
import { TasksController } from '../Tasks/TasksController';
import { inProduction, produced, type TaskType, waiting } from '../Tasks/taskStates';
import { menus } from './menus';
import { taskActions } from './taskActions';

/** The tasks of a machine, the second tab of its page. */
export class HomeTaskController extends TasksController<MachinePage> {
  /** The plant checks its tasks by itself. */
  isAutoAudit = false;

  readonly lists = new RecordLists<ListedTask>(
    this,
    (page, tab) => this.ask(page, tab),
    () => [
      { id: waiting, title: S.loaded.wait_product },
      { id: inProduction, title: S.loaded.in_product },
      { id: produced, title: S.loaded.produced },
    ],
    { isRestless: true },
  );

  private readonly actions = taskActions(this);
  override get menu(): Action[] {
    return menus[AccountUtils.getSystemType()][this.taskType].map((name) => this.actions[name]);
  }
  /** What is mostly done: plants that choose several tasks have buttons for it, the others a round one to begin a task. */
  override get foot(): Action[] {
    const { edit, cut, hangUp, end } = this.actions;
    if (!this.choosesMany || this.taskType === produced) return [];
    return this.taskType === waiting ? [{ ...edit, color: 'lineBlue' }, cut] : [{ ...hangUp, color: 'lineBlue' }, end];
  }
  override readonly add = {
    ...this.actions.cut,
    type: 'changeTask' as const,
    fits: () => !this.choosesMany && this.taskType === waiting,
  };

  override onInit() {
    this.outer?.onJump(() => this.changeStatusOfTaskList());
    void this.questions.ask('audit', TaskApi.getAutoAuditStatus(), ({ isHaveParams }) => {
      this.isAutoAudit = isHaveParams === '1';
    });
  }

  override get taskType() {
    return super.taskType as TaskType;
  }

  /** Shows the tasks that wait, from which the machine's next one is chosen. */
  private changeStatusOfTaskList() {
    this.lists.show(waiting);
  }

  private async ask(pageIndex: number, tab: string) {
    const query = {
      pageIndex,
      machineId: this.outer?.machineId ?? '',
      taskType: tab,
      includeWaitCheck: '0',
      timeType: '5',
      searchContent: '',
    } as const;
    if (pageIndex === 1) this.forget(tab);
    const response = await this.send(TaskApi.getListedTasks(this.showType, query));
    this.outer?.learnName(response.data?.[0]?.machineName); // a link to the tasks may not have named it
    // Of what runs, all is chosen at first, unless the user has chosen while the list was on its way.
    const hasChosen = pageIndex === 1 && this.lists.get(tab)?.rows.some(this.ticks.has);
    if (this.choosesMany && tab === inProduction && !hasChosen) this.ticks.set([...this.ticks.chosen, ...(response.data ?? [])]);
    return response;
  }
}
