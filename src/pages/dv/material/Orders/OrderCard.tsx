/*
 * Draws one order as a card in a list, with tags, facts, a stamp, buttons and the box of its
 * materials. The tab in which the card stands serves as the order's state, and together with the
 * order and its kind it is handed to the small functions that choose each part. Tapping the card
 * opens the order through the controller, as its buttons also act through it.
 */
import tasks from 'assets/images/marks/amount.svg';
import person from 'assets/images/marks/initiator.svg';
import reason from 'assets/images/marks/reason.svg';
import remark from 'assets/images/marks/remark.svg';
import type { MaterialOrder } from '@/entity/material/MaterialOrderEntities';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvPrintImage } from '@/ui_kit/DvPrintImage/DvPrintImage';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { nameOf, returnReasons, said, stampOf } from '../words';
import { MaterialBox } from './MaterialBox';
import type { OrdersController } from './OrdersController';

interface Props {
  order: MaterialOrder;
  state: string;
  kind: OrdersController['kind'];
}

/** Who has done the last thing with the order, and when. */
function lastStep({ order, state, kind }: Props) {
  const { applicant, appliedAt, handler, handledAt, receiver, receivedAt, isRevocation } = order;
  if (state === kind.handled) return [handler, handledAt];
  // Nobody is named as receiver of a revoked order, so it falls back to the applicant even when
  // ended, as do the states before `handled`.
  return state === kind.ended && !isRevocation ? [receiver, receivedAt] : [applicant, appliedAt];
}

function Tags({ order, state, kind }: Props) {
  const { some_ling_liao_label, return_back } = S.loaded;
  const isPartial = state === kind.ended && order.isPartial && !order.isRevocation;
  return (
    <>
      {isPartial && <DvTagView text={some_ling_liao_label} color="#0a84ff" />}
      {order.isBack && kind.backTo.includes(state) && <DvTagView text={return_back} color="#8c8c8c" />}
    </>
  );
}

function stamp({ order, state, kind }: Props) {
  // Returning here keeps a revoked order from getting a result stamp; outside the ended tab it
  // gets none at all.
  if (order.isRevocation) return state === kind.ended && <DvPrintImage type="withdraw" />;
  // A requisition has no inspection, so this is false for it and no stamp is drawn. For returns
  // the last two states carry the result.
  const isInspected = kind.isReturn && (state === kind.handled || state === kind.ended);
  return isInspected && <DvPrintImage type={stampOf(order.result)} />;
}

export function OrderCard({ row: order, tab: state, controller }: CardProps<OrdersController>) {
  const { kind } = controller;
  const all = { order, state, kind };
  return (
    <DvCard
      title={order.orderNo}
      tags={<Tags {...all} />}
      facts={[
        [
          [tasks, said(order.taskNum, S.loaded.num_task_qty_label)],
          [person, said(...lastStep(all))],
        ],
        [
          [reason, kind.isReturn ? nameOf(returnReasons(), order.reason) : null],
          [remark, order.remark || null],
        ],
      ]}
      stamp={stamp(all)}
      buttons={buttonsOf(controller, controller.actions[state] ?? [], order)}
      onTap={() => perform(controller, controller.open(state), order)}
    >
      <MaterialBox key={order.id} {...all} />
    </DvCard>
  );
}
