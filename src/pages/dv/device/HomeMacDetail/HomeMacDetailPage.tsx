import { useLayoutEffect } from 'preact/hooks';
import { AccountUtils } from '@/account/AccountUtils';
import { Loading } from '@/core_kit/overlay/Loading';
import { ListFailure } from '@/page_kit/ListFailure';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { BottomButtons } from './actions/BottomButtons';
import { FlowStatusBar } from './actions/FlowStatusBar';
import { MacDetailMenu } from './actions/MacDetailMenu';
import { HomeMacDetailController } from './HomeMacDetailController';
import { MachineHead } from './MachineHead';
import { TaskPages } from './tasks/TaskPages';
import style from './HomeMacDetailPage.module.css';

interface Props {
  controller: HomeMacDetailController;
}

const NoRow = () => null;

/** What to do next with the tasks of a moulding machine. */
function Foot({ controller }: Props) {
  const { deviceFlow, deviceFlowStatus } = controller.tempState;
  const { openChangeMoldFlow, openFirstCheckFlow, openInspectionCheckFlow } = deviceFlow ?? {};
  return (
    <div class={style.foot}>
      {(openChangeMoldFlow || openFirstCheckFlow || openInspectionCheckFlow) && <FlowStatusBar status={deviceFlowStatus} />}
      <BottomButtons controller={controller} />
    </div>
  );
}

function View({ controller }: Props) {
  const { tasks, outer, isFirstLoad, failure } = controller;
  // Runs once, on mounting. That is enough because the menu gets the controller itself, not values
  // read from it here.
  useLayoutEffect(() => outer.setActions(<MacDetailMenu controller={controller} />), []);
  const drawn = tasks.length ? controller : isFirstLoad && controller.standIn;
  const content = drawn ? (
    <div class={drawn === controller ? '' : style.ahead} aria-hidden={drawn !== controller || undefined}>
      <MachineHead machine={drawn} />
      <TaskPages controller={drawn} />
    </div>
  ) : failure === undefined ? (
    // Before the first answer there is nothing to say, not even that there is nothing.
    isFirstLoad && <></>
  ) : (
    <ListFailure reason={failure} onRetry={() => void controller.reload().finally(Loading.hold())} />
  );
  return (
    <>
      <DvRefreshList rows={[]} row={NoRow} onRefresh={() => controller.reload()} empty={content} />
      {AccountUtils.isImmMode() && !isFirstLoad && !controller.isNoWorkTask && <Foot controller={controller} />}
    </>
  );
}

/** The first tab of a machine's page: what it is doing. */
export const HomeMacDetailPage = { Controller: HomeMacDetailController, View };
