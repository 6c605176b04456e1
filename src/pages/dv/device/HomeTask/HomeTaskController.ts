import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import { type ListedTask, TaskApi } from '@/network/api/TaskApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Groups } from '@/page_kit/list/Groups';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import type { DeviceHome } from '../HomeDetail/DeviceHome';
import { plantRules } from './plantRules';
import { taskActions } from './taskActions';
import { inProduction, produced, type TaskType, waiting } from './taskStates';

/** The tasks of a machine, the second tab of its page. */
export class HomeTaskController extends ListController<ListedTask, object, DeviceHome> {
  readonly title = S.loaded.task_label;
  override readonly rights = new Rights(this, 'taskOrder');
  readonly rules = plantRules[AccountUtils.getSystemType()];
  /** The plant checks its tasks by itself. */
  isAutoAudit = false;

  override readonly groups = new Groups<ListedTask>(this, ({ group }) => group);
  override readonly ticks = new Ticks<ListedTask>(this, ({ taskNo }) => taskNo, { count: this.rules.choosesMany ? Infinity : 1 });
  readonly lists = new RecordLists<ListedTask>(
    this,
    (page, tab) => this.ask(page, tab),
    () => [
      { id: waiting, title: S.loaded.wait_product },
      { id: inProduction, title: S.loaded.in_product },
      { id: produced, title: S.loaded.produced },
    ],
    true,
  );

  private readonly actions = taskActions(this);
  override get menu(): Action[] {
    return this.rules.menus[this.taskType].map((name) => this.actions[name]);
  }
  /** What is mostly done: plants that choose several tasks have buttons for it, the others a round one to begin a task. */
  get foot(): Action[] {
    const { edit, cut, hangUp, end } = this.actions;
    if (!this.rules.choosesMany || this.taskType === produced) return [];
    return this.taskType === waiting ? [{ ...edit, color: 'lineBlue' }, cut] : [{ ...hangUp, color: 'lineBlue' }, end];
  }
  override readonly add = {
    ...this.actions.cut,
    type: 'changeTask' as const,
    fits: () => !this.rules.choosesMany && this.taskType === waiting,
  };

  override onInit() {
    this.home?.onJump(() => this.changeStatusOfTaskList());
    void this.checkIsAutoAudit();
  }

  get taskType() {
    return this.lists.shown as TaskType;
  }
  /** How the lists are arranged: "0" by mould, "1" by product, "2" by task, "3" by work centre. Other lists of tasks share it. */
  get showType() {
    const { showTypes } = this.rules;
    const stored = UserChoices.getTaskShowType();
    return showTypes.includes(stored) ? stored : showTypes[0]!;
  }

  /** The tasks that the user has chosen in this state, in the order of the list; those of folded groups too. */
  getOptTask() {
    return this.lists.of(this.taskType)!.rows.filter(this.ticks.has);
  }

  /** Shows the tasks that wait, from which the machine's next one is chosen. */
  private changeStatusOfTaskList() {
    this.lists.show(waiting);
  }

  /** Arranges the lists in the next way. */
  nextShowType() {
    const { showTypes } = this.rules;
    UserChoices.setTaskShowType(showTypes[(showTypes.indexOf(this.showType) + 1) % showTypes.length]!);
    this.restart();
  }

  private async ask(pageIndex: number, tab: string) {
    const query = {
      pageIndex,
      machineID: this.home?.macId ?? '',
      taskType: tab,
      includeWaitCheck: '0',
      timeType: '5',
    } as const;
    // A list that is read anew forgets what was chosen in it; of what runs, all is chosen at first.
    if (pageIndex === 1) this.ticks.untick(this.lists.of(tab)?.rows ?? []);
    const response = await this.send(TaskApi.getListedTasks(this.showType, query));
    if (this.rules.choosesMany && tab === inProduction) this.ticks.set([...this.ticks.chosen, ...(response.data ?? [])]);
    return { ...response, currentPage: pageIndex };
  }

  private async checkIsAutoAudit() {
    const { code, data } = await this.send(TaskApi.getAutoAuditStatus());
    if (code === '1' && data) this.isAutoAudit = data.isHaveParams === '1';
  }
}
