import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import type { ListedTask } from '@/network/api/TaskApi';
import { Rights } from '@/page_kit/action/Rights';
import { Groups } from '@/page_kit/list/Groups';
import { ListController, type OuterPage } from '@/page_kit/list/ListController';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import type { TaskType } from './taskStates';

/** The ways to arrange tasks, in the order in which they follow one another: "0" by mould, "1" by product, "2" one by one, "3" by work centre. */
const showTypes = { IMM: ['0', '1', '2'], CNC: ['1', '2'], ASSEMBLY: ['1', '2', '3'] };

/** Tasks by their state, arranged as the user likes. Those that he ticks can be worked with. */
export abstract class TasksController<Outer extends OuterPage = OuterPage> extends ListController<ListedTask, object, Outer> {
  readonly title = S.loaded.remake_taskNo;
  override readonly rights = new Rights(this, 'taskOrder');
  /** Moulding plants work with several tasks at once. */
  readonly choosesMany = AccountUtils.isImmMode();
  override readonly groups = new Groups<ListedTask>(this, ({ group }) => group);
  override readonly ticks = new Ticks<ListedTask>(this, ({ taskNo }) => taskNo, !this.choosesMany);
  /** Whoever begins a task scans its mould first: what the server has said of it last. */
  scansMoulds = false;
  private keepsChoice = false;
  private readonly showTypes = showTypes[AccountUtils.getSystemType()];

  /** The state of the tasks that show; empty for all. */
  get taskType() {
    return this.lists.shown as TaskType | '';
  }
  /** How the lists are arranged. All lists of tasks share it. */
  get showType() {
    const stored = UserChoices.getTaskShowType();
    return this.showTypes.includes(stored) ? stored : this.showTypes[0]!;
  }

  /** Arranges the lists in the next way. */
  nextShowType() {
    UserChoices.setTaskShowType(this.showTypes[(this.showTypes.indexOf(this.showType) + 1) % this.showTypes.length]!);
    this.restart();
  }

  /** The tasks that the user has chosen in this state, in the order of the list; those of folded groups too. */
  getOptTask() {
    return this.ticks.among(this.lists.get(this.taskType)!.rows);
  }

  /** What was chosen has been dealt with. */
  override reload(tabs?: string[]) {
    this.forget(this.taskType);
    return super.reload(tabs);
  }
  /** Perhaps it has not: the user can try again with just that. */
  async lookAgain() {
    this.keepsChoice = true;
    const isRead = await super.reload();
    this.keepsChoice = false;
    return isRead;
  }

  /** A list that is read anew forgets what was chosen in it, also where another question has put it in the place of the one before. */
  protected forget(tab: string) {
    if (this.keepsChoice) return;
    const others = this.lists.tabs.filter(({ id }) => id !== tab && (this.tickTabs?.includes(id) ?? true));
    this.ticks.set(others.flatMap(({ id }) => this.lists.get(id)?.rows.filter(this.ticks.has) ?? []));
  }
}
