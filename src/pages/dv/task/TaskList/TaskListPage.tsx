/*
 * Draws a page of tasks: a head bar with the controller's title and action menu above a list of
 * cards. The same controller goes to the menu, the list and the arranging line, so that a new
 * arrangement acts on the very lists that are shown.
 */
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { ListView } from '@/page_kit/list/ListView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { TaskCard } from '../TaskListItem/TaskCard';
import { Arrangement } from '../Tasks/Arrangement';
import { TaskListController } from './TaskListController';

export const TaskListPage = page(TaskListController, ({ controller }) => {
  const actions = <ActionMenu page={controller} actions={controller.menu} />;
  return (
    <DvScaffold head={<DvHeadBar title={controller.title} actions={actions} onBack={NavigateNativeUtil.closeNativePage} />}>
      <ListView controller={controller} card={TaskCard} between={<Arrangement controller={controller} />} />
    </DvScaffold>
  );
});
