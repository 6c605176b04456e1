/*
 * Draws one row of the list of free requests as a card: the machine number as title, a coloured
 * tag for the state where it tells something, and three lines of facts. A tap opens the request by
 * its id.
 */
import number from 'assets/images/marks/number.svg';
import remark from 'assets/images/marks/remark.svg';
import time from 'assets/images/marks/time.svg';
import type { CardProps } from '@/page_kit/list/ListView';
import { S } from '@/resources/S';
import { goFreeRequestPage } from '@/router/ServiceRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import type { FreeRequestsController } from './FreeRequestsController';

/** By the firm's codes; any other is still to be dealt with. */
const colors: Record<string, string> = { '1': 'var(--work)', '2': 'var(--offline)', '4': 'var(--primary)' };

/** A machine for which a free maintenance was asked. */
export function FreeRequestCard({ row: request, tab }: CardProps<FreeRequestsController>) {
  const { id, machineNo, orderNo, status, statusValue, createdDate, description } = request;
  const { ind_name, down_order_time, remarks } = S.loaded;
  // A null value leaves the label alone on its line, so each fact keeps its place.
  const line = (label: string, value: string | null) => `${label}  ${value ?? ''}`;
  // Status '2' has its tag in both tabs, any other status only in tab '0': a '1' seen in tab '1'
  // goes without.
  const isDone = status === '2';
  return (
    <DvCard
      title={machineNo}
      tags={(tab === '0' || isDone) && <DvTagView text={statusValue} color={colors[status ?? ''] ?? 'var(--idle)'} />}
      facts={[
        [[number, line(ind_name, orderNo)]],
        [[time, line(down_order_time, createdDate)]],
        [[remark, line(remarks, description)]],
      ]}
      onTap={() => goFreeRequestPage(id)}
    />
  );
}
