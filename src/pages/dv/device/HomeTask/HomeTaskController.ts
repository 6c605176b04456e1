import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { TaskApi, type TaskGroup } from '@/network/api/TaskApi';
import { PermissionUtil } from '@/page_kit/action/PermissionUtil';
import { PagedList } from '@/page_kit/list/PagedList';
import type { DeviceHome } from '../HomeDetail/DeviceHome';
import { plantRules } from './plantRules';
import { TaskChoice } from './TaskChoice';

/** The states of the tasks that are listed: waiting for production, in production, produced. */
export type TaskType = 1 | 2 | 3;
export const waiting = 1;
export const inProduction = 2;
export const produced = 3;

/** What the user may do with tasks, and the button that it belongs to. */
const rights = {
  canEdit: 'edit',
  canForward: 'forward',
  canTransferMaterial: 'transferMaterial',
  canHangUp: 'hangup',
  canEnd: 'end',
  canSwap: 'swap',
  canCut: 'cut',
  canReopen: 'reopen',
} as const;

class HomeTaskState {
  taskType: TaskType = waiting;
  /** How the list is arranged: "0" by mould, "1" by product, "2" by task, "3" by work centre. */
  showType = '2';
  isLoading = true;
  /** The plant checks its tasks by itself. */
  isAutoAudit = false;
  canEdit = false;
  canForward = false;
  canTransferMaterial = false;
  canHangUp = false;
  canEnd = false;
  canSwap = false;
  canCut = false;
  canReopen = false;
}

/** The tasks of a machine, the second tab of its page. */
export class HomeTaskController extends DvPageController {
  readonly state = new HomeTaskState();
  readonly rules = plantRules[AccountUtils.getSystemType()];
  private readonly pages = new PagedList<TaskGroup>(
    (pageIndex) => this.ask(pageIndex),
    () => this.update(),
  );
  readonly choice = new TaskChoice(
    () => this.taskList,
    () => this.update(),
    !this.rules.choosesMany,
  );
  private refreshing?: Promise<boolean>;

  constructor(
    route: Route,
    readonly home: DeviceHome,
  ) {
    super(route);
  }

  /** The tasks in their groups; where each stands for itself, a group has no title. */
  get taskList() {
    return this.pages.rows;
  }

  get hasMore() {
    return this.pages.hasMore;
  }

  override onInit() {
    this.home.onJump(() => this.changeStatusOfTaskList());
    void this.checkPermission();
    void this.checkIsAutoAudit();
    void this.onRefresh(true);
  }

  /** The tasks that the user has chosen. */
  getOptTask() {
    return this.choice.chosen;
  }

  /** Reads the list anew; what was chosen is forgotten. */
  async onRefresh(showLoading = false) {
    const { state, pages, rules } = this;
    const stored = UserChoices.getTaskShowType();
    state.showType = rules.showTypes.includes(stored) ? stored : rules.showTypes[0]!;
    if (state.showType !== stored) UserChoices.setTaskShowType(state.showType);
    pages.rows = [];
    state.isLoading = true;
    this.update();
    const refreshing = (this.refreshing = pages.refresh());
    await refreshing.finally(showLoading ? Loading.hold() : undefined);
    if (refreshing !== this.refreshing) return; // the list of another state has been asked for
    state.isLoading = false;
    this.update();
  }

  readonly onLoadMore = () => this.pages.loadMore();

  selectTaskType(taskType: TaskType) {
    this.state.taskType = taskType;
    void this.onRefresh(true);
  }

  /** Shows the tasks that wait, from which the machine's next one is chosen. */
  changeStatusOfTaskList() {
    this.selectTaskType(waiting);
  }

  /** Arranges the list in the next way. */
  nextShowType() {
    const { state, rules } = this;
    if (state.isLoading) return;
    UserChoices.setTaskShowType(rules.showTypes[(rules.showTypes.indexOf(state.showType) + 1) % rules.showTypes.length]!);
    void this.onRefresh(true);
  }

  private async ask(pageIndex: number) {
    const { state, home, rules } = this;
    const { showType, taskType } = state;
    const query = {
      pageIndex,
      machineID: home.macId ?? '',
      taskType: String(taskType),
      includeWaitCheck: '0',
      timeType: '5',
    } as const;
    const response = await this.send(TaskApi.getTaskGroups(showType, query));
    if (rules.choosesMany && taskType === inProduction) {
      for (const { tasks } of response.data ?? []) for (const task of tasks) task.isSelect = true;
    }
    return { ...response, currentPage: pageIndex };
  }

  private async checkPermission() {
    const { taskOrder = {} } = await PermissionUtil.getDefinePermission();
    const flags = Object.entries(rights);
    const granted = await PermissionUtil.apply(
      this,
      flags.map(([, right]) => taskOrder[right]),
    );
    for (const [flag, right] of flags) this.state[flag as keyof typeof rights] = granted.get(taskOrder[right]) ?? false;
    this.update();
  }

  private async checkIsAutoAudit() {
    const { code, data } = await this.send(TaskApi.getAutoAuditStatus());
    if (code === '1' && data) this.state.isAutoAudit = data.isHaveParams === '1';
  }
}
