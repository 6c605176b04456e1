/*
 * Shows production tasks in lists by state and closes the route with an array, even for a single
 * task. The purpose, picked by pushType, decides which lists exist, whether days can be chosen and
 * which tasks are refused. Machine, days and purpose flow into query, which is sent with each page
 * of a list.
 */
import { flagOrFalse, int } from '@/core_kit/json/entity';
import type { TaskModel } from '@/entity/task/TaskModel';
import { ChooseTaskApi } from '@/network/api/ChooseTaskApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ListController } from '@/page_kit/list/ListController';
import { allMachines } from '@/page_kit/list/machineOptions';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Ticks } from '@/page_kit/list/Ticks';
import { taskDays } from '@/page_kit/task/taskDays';
import { S } from '@/resources/S';
import type { PushType, SelectTaskArgs } from '@/router/ChooseRoute';
import { purposes } from './purposes';

/**
 * A function, so the texts are read at each call and not when the module loads. The place is the
 * state's number: 2 gives in_product.
 */
const titles = () => [S.loaded.all, S.loaded.wait_product, S.loaded.in_product, S.loaded.completed];

/** Lets the user choose one or several production tasks. */
export class SelectTaskController extends ListController<TaskModel, SelectTaskArgs> {
  readonly title = S.loaded.choose_task;
  readonly isMoreSelect = this.getArgOrParams('isMoreSelect', flagOrFalse) ?? false;
  /**
   * Without a pushType, purpose 0 applies.
   */
  readonly purpose = purposes[(this.getArgOrParams('pushType', int) ?? 0) as PushType];
  /**
   * Ticks go by task number, which is why onInit can set them from numbers before a task has been
   * read.
   */
  override readonly ticks = new Ticks<TaskModel>(this, ({ taskNo }) => taskNo);

  /** Those whose tasks can be looked at alone, below one that stands for all. */
  readonly machines = optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.stoppableMachines), allMachines());
  machineId = this.getArgOrParams('machineId') || null;
  override readonly days = this.purpose.hasTime ? taskDays(this) : undefined;

  /**
   * State 2, for example, becomes the list with id '2'.
   */
  readonly lists = new RecordLists<TaskModel>(
    this,
    (pageIndex, taskType, query) => this.send(ChooseTaskApi.getTasks({ ...query, pageIndex, taskType })),
    () => this.purpose.lists.map((state) => ({ id: state ? String(state) : '', title: titles()[state]! })),
  );

  override onInit() {
    this.ticks.set(this.getArg('selectTaskNos') ?? []);
    // A status of 0 is kept, as ?? passes over just null and undefined; then no list is picked
    // below.
    const first = this.getArgOrParams('status', int) ?? this.purpose.first;
    if (first) this.lists.show(String(first));
  }

  override get query() {
    const { receiveType } = this.purpose;
    // The base query comes first, so the keys named here win over it.
    return { ...super.query, machineID: this.machineId, receiveType, productId: this.getArgOrParams('productId') };
  }

  showMachine(id: string | null) {
    // Must be set before the restart, because query reads it.
    this.machineId = id;
    this.restart();
  }

  tap(task: TaskModel) {
    // A purpose without refuses takes every task; a refused one does nothing when tapped.
    if (this.purpose.refuses?.(task)) return;
    // With several to choose, the page stays open until confirm.
    if (this.isMoreSelect) this.ticks.toggle(task);
    else this.route.close([task]);
  }
  confirm() {
    this.route.close(this.ticks.chosen);
  }
}
