/*
 * Puts together the tab of a machine's tasks: its actions, the list of cards, and a bar of buttons
 * at the foot if there are any. A line in the list names the current arrangement, and a tap on it
 * makes the controller store the next one and restart the lists.
 */
import shuffle from 'assets/images/plan/ic_shuffle_16.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionsAtHome } from '@/page_kit/list/ActionsAtHome';
import { ListView } from '@/page_kit/list/ListView';
import { S } from '@/resources/S';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { HomeTaskController } from './HomeTaskController';
import { TaskCard } from './TaskCard';
import style from './HomeTaskPage.module.css';

/** Says in which order the tasks stand, and arranges them in another way. */
function Arrangement({ controller }: { controller: HomeTaskController }) {
  const { task_hint_text, show_mold_now, show_product_now, list_show_mode_task, show_with_work_center } = S.loaded;
  // The place in this array is the showType, so the order matters: "0" gives show_mold_now and "3"
  // gives show_with_work_center.
  const names = [show_mold_now, show_product_now, list_show_mode_task, show_with_work_center];
  return (
    <DvInkWell class={style.arrangement} onTap={() => controller.nextShowType()}>
      <span>{task_hint_text}</span>
      <span class={style.tag}>
        <DvIcon of={shuffle} class={style.icon} />
        {names[Number(controller.showType)]}
      </span>
    </DvInkWell>
  );
}

/** The tab of a machine's tasks, by their state. */
export const HomeTaskPage = page(HomeTaskController, ({ controller }) => {
  // The foot is empty for produced tasks and in plants that choose one task at a time, and then no
  // bar is drawn.
  const buttons = buttonsOf(controller, controller.foot, undefined);
  return (
    <>
      <ActionsAtHome controller={controller} />
      <ListView controller={controller} card={TaskCard} between={<Arrangement controller={controller} />} />
      {buttons.length > 0 && <DvTabView buttons={buttons} />}
    </>
  );
});
