import { flagOrFalse, intOrZero } from '@/core_kit/json/entity';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { TaskDetailMaterialInfoEntity, TaskSingleOperationRecordEntity } from '@/entity/task/TaskRecordEntities';
import { TaskApi } from '@/network/api/TaskApi';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { PagedList } from '@/page_kit/list/PagedList';
import { TaskStatus } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import type { ImmTaskDetailArgs } from '@/router/TaskRoute';
import { loadTask, type LoadedTask } from './plantTypes';
import { taskActions } from './taskActions';

type TabId = 'info' | 'materials' | 'records';

/** One production task of any plant type: what it is, what was done with it, and what can be done. */
export class TaskDetailController extends DvPageController<ImmTaskDetailArgs> implements Acting {
  readonly taskNo = this.getArgOrParams('taskNo') ?? null;
  /** It was opened from a machine's page: it only shows. */
  readonly isHome = this.getArgOrParams('isHome', flagOrFalse) ?? false;
  /** The list that it was opened from holds produced tasks. */
  readonly isFromProduced = this.getArgOrParams('taskStatus', intOrZero) === 3;
  readonly showsHistory = this.getArgOrParams('isShowHistoryQuestion', flagOrFalse) ?? false;
  readonly rights = new Rights(this, 'taskOrder');

  loaded: LoadedTask = { task: null, rows: null };
  /** The task could not be read, and is not known from before. */
  isUnread = false;
  /** Read by their tabs, once these have been opened. */
  readonly materials = new PagedList<TaskDetailMaterialInfoEntity>(
    () => this.send(TaskDetailApi.getTaskMaterialInfo(this.taskNo)),
    () => this.update(),
  );
  readonly records = new PagedList<TaskSingleOperationRecordEntity>(
    () => this.send(TaskDetailApi.taskSingleOperationRecord(this.taskNo)),
    () => this.update(),
  );
  /** Whoever wants to edit or delete the task waits for what follows; nobody else does. */
  checks = Promise.resolve(true);
  /** The plant checks its tasks by itself. */
  isAutoAudit = false;
  canDelete = false;
  isOnlyTaskOfPlan = false;
  /** It stays when another tab joins it or leaves. */
  private shownTab: TabId = 'info';
  /** A tab is read when it first shows, and whenever the task has changed since. */
  readonly openTabs = new Set<TabId>(['info']);

  override onInit() {
    void this.refresh().finally(Loading.hold());
  }

  get state() {
    return TaskStatus.fromValue(this.loaded.task?.state);
  }
  get actions(): Action[] {
    return this.isHome || !this.loaded.task?.state ? [] : taskActions(this);
  }

  /** Materials show once the task has been checked. */
  get tabs(): { id: TabId; title: string }[] {
    const { task } = this.loaded;
    const { fix_base_info, wl_info_label, time_axis } = S.loaded;
    const hasMaterials = task?.haveBom && task.state !== TaskStatus.WAIT_CHECK;
    return [
      { id: 'info', title: fix_base_info },
      ...(hasMaterials ? [{ id: 'materials' as const, title: wl_info_label }] : []),
      { id: 'records', title: time_axis },
    ];
  }

  /** Its place among the tabs. */
  get tab() {
    return Math.max(
      0,
      this.tabs.findIndex(({ id }) => id === this.shownTab),
    );
  }
  readonly showTab = (place: number) => {
    this.shownTab = this.tabs[place]!.id;
    this.update();
  };

  /** Something was done with the task. */
  reload() {
    const renewal = this.refresh();
    if (this.openTabs.has('materials')) void this.materials.refresh();
    if (this.openTabs.has('records')) void this.records.refresh();
    return renewal;
  }

  stillOffers(text: string) {
    return this.actions.some((action) => action.text === text);
  }

  readonly refresh = async () => {
    this.checks = this.readChecks();
    const isRead = await this.readTask();
    this.update();
    return isRead;
  };

  private async readTask() {
    const { task, rows, ...more } = await loadTask(this, this.taskNo);
    this.loaded = { ...this.loaded, ...more, task: task ?? this.loaded.task, rows: rows ?? this.loaded.rows };
    this.isUnread = !this.loaded.task;
    return Boolean(task);
  }

  /** Whether the server has answered what decides whether the task may be edited and deleted. If not, it is asked once more. */
  async areChecksKnown() {
    const { checks } = this;
    if (!(await checks) && checks === this.checks) this.checks = this.readChecks();
    return this.checks;
  }
  /** They change with the task. */
  private async readChecks() {
    const { taskNo } = this;
    const [audit, only, deletable] = await Promise.all([
      this.send(TaskApi.getAutoAuditStatus()),
      this.send(TaskDetailApi.isOnlyOneTaskOfPlan(taskNo)),
      this.send(TaskDetailApi.isCanDeleteTask(taskNo)),
    ]);
    if (audit.data) this.isAutoAudit = audit.data.isHaveParams === '1';
    if (only.data) this.isOnlyTaskOfPlan = only.data.isOnlyOne === '1';
    if (deletable.data) this.canDelete = deletable.data.canIDeleteIt === '1';
    return [audit, only, deletable].every(({ isUnanswered }) => !isUnanswered);
  }
}
