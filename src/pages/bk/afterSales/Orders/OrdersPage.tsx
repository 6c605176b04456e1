/*
 * Draws the service orders as cards with two tags, a few facts and, where one is due, a button to
 * evaluate. The tab decides about the button and about how the engineer is shown; a tap opens the
 * order in full.
 */
import type { RepairServiceRecordEntity } from '@/entity/afterSales/ServiceOrderEntities';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { goRepairDetailPage } from '@/router/AfterSalesRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { Lines } from '../Lines';
import { OrdersController, OrderState } from './OrdersController';

/** By what the service calls the states, which shows as it comes, in every language; any other is green. */
const colors: Record<string, string> = {
  '二次派工-不满意': '#fc4242',
  '二次派工-技术': '#3180f6',
  '二次派工-配件': '#3180f6',
  未派工: '#ffa60e',
  进行中: '#ffa60e',
  '已完成-未评价': '#ffa60e',
  受理中: '#ffa60e',
  已派工: '#ffa60e',
  关闭: '#7c90a4',
};

type Line = [title: string, value: string | null];

function linesOf(order: RepairServiceRecordEntity, tab: string): Line[] {
  const t = S.loaded;
  const { statusValue, sourceValue } = order;
  // The texts are compared as the server sends them, so they must not be translated. An order
  // without a status, one still '受理中', or one whose source is '未派工' does not count as taken.
  const isTaken = Boolean(statusValue) && statusValue !== '受理中' && sourceValue !== '未派工';
  const engineer: Line[] = [
    [t.bk_service_person, order.engineer],
    [t.bk_service_tel, order.engineerPhone],
  ];
  // With status '已派工', another source than '未派工', a named engineer and no phone, the tab in
  // service shows the name and leaves the phone out. The other two tabs keep both lines, even if
  // they are empty.
  return [
    [t.ind_name, order.orderNo],
    [t.down_order_time, order.createdDate],
    [t.fix_fault_obj, order.description],
    // As long as nobody comes, nobody is named.
    ...engineer.filter(([, value]) => tab !== OrderState.inService || (isTaken && value)),
  ];
}

/**
 * A missing status is not in the table of colours either, so its tag falls back to green.
 */
const Card = ({ row: order, tab, controller }: CardProps<OrdersController>) => (
  <DvCard
    title={order.machineNo}
    tags={
      <>
        <DvTagView text={order.statusValue} color={colors[order.statusValue ?? ''] ?? '#0ddf66'} />
        <DvTagView text={order.sourceValue} color="#3180f6" />
      </>
    }
    onTap={() => goRepairDetailPage(order.id)}
    buttons={tab === OrderState.toEvaluate ? buttonsOf(controller, [controller.evaluate], order) : []}
  >
    <Lines of={linesOf(order, tab)} />
  </DvCard>
);

export const OrdersPage = listPage(OrdersController, Card);
