/*
 * Draws the allotment page for any controller derived from AllotListController, so that both plant
 * types share one layout. A leaf bar comes first if the plan has several parts, then the card of
 * the part that shows, then its tasks as list rows. The controller holds all state; taps and
 * buttons go back to it through its actions, and pulling to refresh calls its refresh.
 */
import urgentIcon from 'assets/images/common/urgent.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { Loading } from '@/core_kit/overlay/Loading';
import { page, type Page } from '@/core_kit/pages/page';
import type { PlanWorkTaskEntity } from '@/entity/plan/ImmAllotPlanTaskEntity';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { ListFailure } from '@/page_kit/ListFailure';
import { factLines } from '@/page_kit/task/factLines';
import { stateTag } from '@/page_kit/task/taskTags';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvLeafBar } from '@/ui_kit/DvLeafBar/DvLeafBar';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { PlanCard } from '../PlanCard/PlanCard';
import { planTag } from '../planStates';
import type { AllotListController } from './AllotListController';

interface Shared {
  controller: AllotListController<any, any>;
}

function TaskTag({ task }: { task: PlanWorkTaskEntity }) {
  // Either field may hold the state. The list is searched from "0" upwards, so if the two differ
  // the lower one wins: statusCode "2" with taskState "1" gives "1". Other values give no state.
  const state = ['0', '1', '2', '3'].find((one) => one === task.statusCode || one === task.taskState);
  // A suspended task shows that instead of its state, so this comes before the state's tag.
  if (task.stoped === '1' || task.whetherToSuspend === '1') {
    return <DvTagView filled text={S.loaded.suspended} color="#faad14" />;
  }
  // Without a known state no tag is drawn; state "0" is set apart by a dashed tag.
  return state && <DvTagView {...stateTag(state)} dashed={state === '0'} />;
}

const Task = ({ row: task, controller }: Shared & { row: PlanWorkTaskEntity }) => (
  <DvCard
    title={task.productName}
    tags={
      <>
        {(task.urgent === '1' || task.isPurge === '1') && <DvIcon src={urgentIcon} />}
        <TaskTag task={task} />
      </>
    }
    facts={factLines(task.taskListContent)}
    onTap={() => perform(controller, controller.openTask, task)}
  />
);

/** The page of a plan that is given to machines: the plan or one of its parts, and below it the tasks that were made of it. */
export const allotmentPage = <C extends AllotListController<any, any>>(Controller: Page<C>['Controller']) =>
  page(Controller, ({ controller }) => {
    // Taking refresh out of the controller works because the controllers define it as an arrow
    // function, which keeps its "this". As a plain method it would lose it here.
    const { title, allotted, isRead, count, shown, bar, refresh } = controller;
    // Shown until a first read succeeds; a later failure leaves isRead true and the card in place.
    // On retry, Loading.hold() is called at once, and what it returns runs when the refresh ends,
    // whether or not that succeeded.
    const failure = !isRead && <ListFailure reason={null} onRetry={() => void refresh().finally(Loading.hold())} />;
    return (
      <DvScaffold head={<DvHeadBar title={title} />}>
        <DvSelfLoadingList<PlanWorkTaskEntity, Shared>
          rows={allotted?.taskList ?? []}
          rowKey="taskNo"
          row={Task}
          shared={{ controller }}
          empty={failure || (allotted && <i />)}
          onRefresh={refresh}
        >
          {count > 1 && (
            <DvLeafBar count={count} value={shown} onChange={(place) => controller.leaf(place)}>
              {bar(shown + 1, count)}
            </DvLeafBar>
          )}
          {allotted && (
            <PlanCard
              plan={allotted}
              state={planTag(allotted.planState)}
              onTap={() => perform(controller, controller.openPlan, allotted)}
              buttons={buttonsOf(controller, [controller.schedule], allotted)}
            />
          )}
        </DvSelfLoadingList>
      </DvScaffold>
    );
  });
