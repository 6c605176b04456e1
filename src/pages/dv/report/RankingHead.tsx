import { OrderLine } from '@/page_kit/list/OrderLine';
import { S } from '@/resources/S';
import type { ReportController } from './ReportController';

/** Says above a ranking which end of it stands first. A tap turns it round. */
export const RankingHead = ({ controller: { order, turnOrder } }: { controller: ReportController }) =>
  order && <OrderLine hint={S.loaded.sort_type} order={order.text} onTap={turnOrder} />;
