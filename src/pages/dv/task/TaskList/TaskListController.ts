/*
 * Supplies the plant-wide task list with its filters, search, tabs and menu, on top of the shared
 * tasks controller. Each tab's id doubles as the task type in the request, and ask turns a page
 * number, a tab and the chosen filters into that request. Adding a task switches the tab, and the
 * first page of the produced tab can also renew the other lists.
 */
import add from 'assets/images/partner/add.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { type ListedTask, TaskApi } from '@/network/api/TaskApi';
import type { Action } from '@/page_kit/action/Action';
import type { Query } from '@/page_kit/list/Filter';
import { machineOptions } from '@/page_kit/list/machineOptions';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Search } from '@/page_kit/list/Search';
import { taskDays } from '@/page_kit/task/taskDays';
import { S } from '@/resources/S';
import { goAddTaskPage } from '@/router/TaskRoute';
import { cutOrder } from '../operations/cutOrder';
import { TasksController } from '../Tasks/TasksController';
import { inProduction, produced, waiting } from '../Tasks/taskStates';

const all = '';

/** The tasks of the whole plant. */
export class TaskListController extends TasksController {
  /**
   * The name given here is the key under which ask takes the value out of the query; change both
   * together.
   */
  private readonly machine = new OneOf('machineID', machineOptions(this));
  /**
   * A function, so that the filter is built only in CNC plants, where the line below calls it.
   */
  private readonly processType = () =>
    new OneOf('processTypeId', optionsOf(this, DropDownApi.getNumberedOptions(DropType.processTypes), S.loaded.all_process_type));
  private readonly time = taskDays(this);
  /**
   * Fields are set from top to bottom, so the three filters above must stay above this line.
   */
  override readonly filters = [this.machine, ...(AccountUtils.isCncMode() ? [this.processType()] : []), this.time];
  override readonly search = new Search('searchContent');
  override readonly tickTabs = [waiting];

  readonly lists = new RecordLists<ListedTask>(
    this,
    (page, tab, query) => this.ask(page, tab, query),
    () => [
      { id: all, title: S.loaded.all },
      { id: waiting, title: S.loaded.wait_product },
      { id: inProduction, title: S.loaded.in_product },
      { id: produced, title: S.loaded.produced },
    ],
  );

  private readonly addTask: Action = {
    text: S.loaded.add_task_label,
    icon: add,
    right: 'add',
    open: async () => {
      const added = await goAddTaskPage();
      // Shows a tab where the new task can be expected: waiting in IMM plants, all elsewhere. If
      // nothing was added, the tab stays.
      if (added) this.lists.turnTo(AccountUtils.isImmMode() ? waiting : all);
      return added;
    },
  };
  override get menu() {
    return [this.addTask];
  }

  /** Lets machines begin the ticked tasks. */
  override readonly add = {
    text: S.loaded.cut_order,
    right: 'cut',
    type: 'changeTask',
    // Worked out on each call, so it follows the tab that is open at that moment.
    fits: () => this.taskType === waiting,
    done: '',
    run: () => cutOrder(this),
  } as const;

  private ask(pageIndex: number, tab: string, { machineID: machineId, processTypeId, ...others }: Query) {
    // Page 1 starts the tab anew; later pages leave alone what forget would drop. The reload below
    // names only waiting and all, so a request for those tabs does not meet its condition again
    // and can't go round in circles.
    if (pageIndex === 1) this.forget(tab);
    // Tasks have moved on: the lists that they come from are read anew as well, unless the user has ticked some there.
    if (pageIndex === 1 && tab === produced && !this.ticks.chosen.length) void this.lists.reload([waiting, all]);
    // An empty text stands for all; of the machine, CNC plants then say nothing.
    const where = AccountUtils.isCncMode() ? { machineId, processTypeId: processTypeId ?? '' } : { machineId: machineId ?? '' };
    // The fixed fields come last, so no filter of the same name can replace the page, the tab or
    // the flag.
    const query = { ...others, ...where, pageIndex, taskType: tab, includeWaitCheck: '1' } as const;
    return this.send(TaskApi.getListedTasks(this.showType, query));
  }
}
