import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { HomeMacDetailController } from './HomeMacDetailController';
import { MachineHead } from './MachineHead';

interface Props {
  controller: HomeMacDetailController;
}

const NoRow = () => null;

function View({ controller }: Props) {
  const { state, tasks } = controller;
  // Before the first answer there is nothing to say, not even that there is nothing.
  const content = tasks.length ? <MachineHead state={state} /> : state.isFirstLoad && <></>;
  return <DvRefreshList rows={[]} row={NoRow} onRefresh={() => controller.refreshData()} empty={content} />;
}

/** The first tab of a machine's page: what it is doing. */
export const HomeMacDetailPage = { Controller: HomeMacDetailController, View };
