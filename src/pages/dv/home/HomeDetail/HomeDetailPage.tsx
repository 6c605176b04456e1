import { page } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { FunctionView } from './FunctionView';
import { HomeDetailController } from './HomeDetailController';

/** One machine: its detail, and a tab for every function that the user has chosen. */
export const HomeDetailPage = page(HomeDetailController, ({ controller }) => {
  const { macName, currentPageId, actions } = controller.state;
  return (
    <DvScaffold head={<DvHeadBar title={macName ?? ''} actions={actions.get(currentPageId)} />}>
      <FunctionView of={controller} id="1" shown={currentPageId === '1'} />
    </DvScaffold>
  );
});
