/*
 * Shows the plans as cards, where a tap opens the plan and a button schedules it. A line with the
 * sort order lets the user switch to the other one.
 */
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { OrderLine } from '@/page_kit/list/OrderLine';
import { S } from '@/resources/S';
import { PlanCard } from '../PlanCard/PlanCard';
import { planTag } from '../planStates';
import { PlanListController } from './PlanListController';

/**
 * A row without a `planId` ignores taps, as there is no plan that the detail page could load.
 */
const Plan = ({ row, controller }: CardProps<PlanListController>) => (
  <PlanCard
    plan={row}
    hasParts={row.isSubProducts}
    state={planTag(row.state)}
    onTap={() => row.planId && perform(controller, controller.open, row)}
    buttons={buttonsOf(controller, [controller.schedule], row)}
  />
);

function Order({ controller }: { controller: PlanListController }) {
  const { tips_plan_start_time_sort, create_time_show, plan_time_show } = S.loaded;
  // Names the order that a tap leads to, not the present one: sorted by start, the line offers the
  // creation time.
  const other = controller.isByStart ? create_time_show : plan_time_show;
  return <OrderLine hint={tips_plan_start_time_sort} order={other} onTap={controller.changeOrder} />;
}

export const PlanListPage = listPage(PlanListController, Plan, Order);
