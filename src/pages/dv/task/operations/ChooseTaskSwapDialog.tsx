/*
 * Lets the user pick tasks of the opposite state and swaps them with the tasks already chosen in
 * the tab. `show` fetches the candidates first and opens the sheet only when the lookup brought
 * data. The sheet draws them in groups with ticks, and `submit` checks the ticked ones, asks for
 * consent and sends both sides to the server. One flag, `areWaiting`, settles the heading, the
 * state that is fetched and which side counts as running, so these must keep agreeing.
 */
import closeIcon from 'assets/images/common/close.svg';
import { Component } from 'preact';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import { oneAtATime } from '@/core_kit/oneAtATime';
import type { TaskModel } from '@/entity/task/TaskModel';
import { type ListedTask, TaskApi } from '@/network/api/TaskApi';
import { isRefusal, mayBeDone } from '@/network/ApiResponse';
import { catchUp } from '@/page_kit/action/Action';
import { GroupLine } from '@/page_kit/list/GroupLine';
import { GroupHead, Groups } from '@/page_kit/list/Groups';
import { Ticks } from '@/page_kit/list/Ticks';
import { lookUp } from '@/page_kit/lookUp';
import { sayDone } from '@/page_kit/task/TaskActions';
import { S } from '@/resources/S';
import { showModalDvBottomSheet } from '@/ui_kit/DvBottomSheet/DvBottomSheet';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { TaskCard } from '../TaskListItem/TaskCard';
import { inProduction, waiting } from '../Tasks/taskStates';
import { haveOneMould, joined } from './chosenTasks';
import { agreesToSwap } from './warnings';
import style from './ChooseTaskSwapDialog.module.css';

interface Props {
  tab: HomeTaskController;
  /** The tasks that were chosen before, and whether it is they that wait. */
  tasks: TaskModel[];
  /**
   * When true, the list offers tasks in production; when false, waiting ones.
   */
  areWaiting: boolean;
  showType: string;
  /** Those of the other state, to choose from. */
  taskList: ListedTask[];
  /**
   * Called with `true` only when a swap has happened or may have; the cancel button and a refusal
   * pass nothing.
   */
  close: (hasSwapped?: true) => void;
}

/**
 * Handed to the group lines and to the task cards alike, so both work on the same groups and
 * ticks.
 */
interface Choice {
  showType: string;
  groups: Groups<ListedTask>;
  ticks: Ticks<ListedTask>;
}
/**
 * The list mixes group heads with tasks, so each row is told apart by its class.
 */
const Line = ({ row, tab, choice }: { row: ListedTask | GroupHead<ListedTask>; tab: string; choice: Choice }) =>
  row instanceof GroupHead ? <GroupLine head={row} {...choice} /> : <TaskCard row={row} tab={tab} controller={choice} />;

class SwapSheet extends Component<Props> {
  private readonly once = oneAtATime();
  /**
   * Groups and ticks live outside Preact's state, so a change in them needs an explicit redraw
   * through this object. It has to be declared before `choice`, whose initialiser already passes
   * it on.
   */
  private readonly sheet = { update: () => this.forceUpdate() };
  /**
   * Made once per sheet, so open groups and ticks outlast a redraw. Tasks are grouped by `group`
   * and ticked by `taskNo`.
   */
  private readonly choice: Choice = {
    showType: this.props.showType,
    groups: new Groups<ListedTask>(this.sheet, ({ group }) => group),
    ticks: new Ticks<ListedTask>(this.sheet, ({ taskNo }) => taskNo),
  };

  /**
   * The checks run from cheap to costly: something ticked, one mould, the user's consent, and only
   * then the request. Failing one of them leaves the sheet open with its ticks, so the user can
   * choose again.
   */
  private async submit() {
    const { tasks, areWaiting, close } = this.props;
    const { please_choose_task_hint, task_mold_different_can_not_swap_hint } = S.loaded;
    // Filtering the full list keeps the order of the list, not that of ticking. `has` is passed
    // without its object, so it must work unbound.
    const others = this.props.taskList.filter(this.choice.ticks.has);
    if (!others.length) return DvToast.showNormal(please_choose_task_hint);
    // Only the ticked tasks are compared here, not those chosen before. A task without a mould
    // counts as a mould of its own: "a" beside none makes two and is refused.
    if (AccountUtils.isImmMode() && !haveOneMould(others)) return DvToast.showNormal(task_mold_different_can_not_swap_hint);
    if (!(await agreesToSwap(this.props.tab, joined(others, 'taskNo')))) return;

    // The running side has to come first. With T1 chosen while waiting and T7 ticked, the call is
    // `swopTask('T7', 'T1')`; started from production it is `swopTask('T1', 'T7')`.
    const [running, next] = areWaiting ? [others, tasks] : [tasks, others];
    const response = await TaskApi.swopTask(joined(running, 'taskNo'), joined(next, 'taskNo')).send();
    sayDone(response, response.msg);
    // An uncertain outcome counts as done, so that the caller does not take the old lists for
    // current.
    if (mayBeDone(response)) close(true);
    // Whatever is not a refusal ends here; only a refusal refreshes the tab and closes without
    // `true`.
    if (!isRefusal(response)) return;
    catchUp(this.props.tab);
    close(); // what there is to choose from has changed as well
  }

  override render({ areWaiting, showType, taskList, close }: Props) {
    const { afoot_produce_task_list_prompt, wait_produce_task_list_prompt, renovate_submit } = S.loaded;
    return (
      <div class={style.sheet}>
        <div class={style.head}>
          <h2>{areWaiting ? afoot_produce_task_list_prompt : wait_produce_task_list_prompt}</h2>
          <DvInkWell class={style.close} aria-label={S.loaded.cancel} onTap={() => close()}>
            <DvIcon src={closeIcon} class={style.icon} />
          </DvInkWell>
        </div>
        <DvRefreshList
          rows={this.choice.groups.linesOf(taskList)}
          row={Line}
          shared={{ choice: this.choice, tab: areWaiting ? inProduction : waiting, ticked: this.choice.ticks.chosen }}
          empty={showType === '2' && <i />}
        />
        <DvTabView buttons={[{ text: renovate_submit, onTap: () => void this.once(() => this.submit()) }]} />
      </div>
    );
  }
}

/** Exchanges the tasks chosen in the tab with others of the machine: those in production with waiting ones. */
export const ChooseTaskSwapDialog = {
  /** True when the server has swapped them, or may have. */
  async show(tab: HomeTaskController, tasks: TaskModel[]) {
    const { showType, taskType } = tab;
    // Any type other than `waiting` is treated as in production.
    const areWaiting = taskType === waiting;
    // Asks for the opposite state, on the machine whose page the tab belongs to; without such a
    // page the machine is left blank.
    const query = {
      machineId: tab.outer?.machineId ?? '',
      taskType: areWaiting ? inProduction : waiting,
      includeWaitCheck: '0',
      timeType: '',
      searchContent: '',
    } as const;
    const data = (await lookUp(tab, TaskApi.getListedTasks(showType, query)))?.data;
    // A failed lookup opens nothing. An empty list is still data, so the sheet opens and shows
    // that there is nothing to choose.
    if (!data) return undefined;
    const sheet = { tab, tasks, areWaiting, showType, taskList: data };
    return showModalDvBottomSheet<true>((close) => <SwapSheet {...sheet} close={close} />);
  },
};
