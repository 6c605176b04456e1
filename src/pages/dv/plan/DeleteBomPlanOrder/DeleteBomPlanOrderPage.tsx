/*
 * Shows the controller's plans as cards that can be ticked, under a head bar with its title and
 * above a foot button for `remove`. The cards and the select-all button share the same `ticks`, so
 * tapping a card also decides whether select all shows as checked.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, ListView } from '@/page_kit/list/ListView';
import { S } from '@/resources/S';
import { DvCheckedButton } from '@/ui_kit/DvCheckedButton/DvCheckedButton';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { PlanCard } from '../PlanCard/PlanCard';
import { partPlanTag } from '../planStates';
import { DeleteBomPlanOrderController } from './DeleteBomPlanOrderController';
import style from './DeleteBomPlanOrderPage.module.css';

/**
 * The card gets a copy of the row in which the product name, if there is one, stands in for the
 * plan's name. Ticks go by the row itself: `has` and `toggle` must get the same object, not the
 * copy.
 */
const Plan = ({ row, controller: { ticks } }: CardProps<DeleteBomPlanOrderController>) => (
  <PlanCard
    plan={{ ...row, name: row.productName ?? row.name }}
    state={partPlanTag(row.planState)}
    ticked={ticks.has(row)}
    onTap={() => ticks.toggle(row)}
  />
);

export const DeleteBomPlanOrderPage = page(DeleteBomPlanOrderController, ({ controller }) => {
  const { title, plans, ticks, remove } = controller;
  // `every` is true for an empty list, so without the length check a checked box would stand over
  // no plans at all.
  return (
    <DvScaffold head={<DvHeadBar title={title} />} foot={<DvTabView buttons={buttonsOf(controller, [remove], undefined)} />}>
      <ListView controller={controller} card={Plan}>
        {plans.length > 0 && (
          <DvCheckedButton
            shape="square"
            value={plans.every(ticks.has)}
            class={style.all}
            onChange={() => ticks.toggleAll(plans)}
          >
            {S.loaded.select_all}
          </DvCheckedButton>
        )}
      </ListView>
    </DvScaffold>
  );
});
