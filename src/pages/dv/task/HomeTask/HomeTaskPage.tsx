/*
 * Puts the page of a machine's tasks together from its parts: the actions at home, the list with
 * the arrangement in between, and a bar of buttons below.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionsAtHome } from '@/page_kit/list/ActionsAtHome';
import { ListView } from '@/page_kit/list/ListView';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { TaskCard } from '../TaskListItem/TaskCard';
import { Arrangement } from '../Tasks/Arrangement';
import { HomeTaskController } from './HomeTaskController';

/** The tab of a machine's tasks, by their state. */
export const HomeTaskPage = page(HomeTaskController, ({ controller }) => {
  // The controller's foot is empty for produced tasks and for plants that do not choose several at
  // once; without buttons the bar is left out altogether.
  const buttons = buttonsOf(controller, controller.foot, undefined);
  return (
    <>
      <ActionsAtHome controller={controller} />
      <ListView controller={controller} card={TaskCard} between={<Arrangement controller={controller} />} />
      {buttons.length > 0 && <DvTabView buttons={buttons} />}
    </>
  );
});
