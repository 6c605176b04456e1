/*
 * Turns the status code of a pending order into a text and, for the first three codes, a colour.
 * Null and unknown codes get the fallback text without a colour.
 */
import { S } from '@/resources/S';

interface State {
  text: string;
  color?: string;
}

/** What has come of a pending order. */
export function stateOf(status: string | null): State {
  const t = S.loaded;
  const states: Record<string, State> = {
    '0': { text: t.order_no_deal, color: '#ec403b' },
    '1': { text: t.order_part_deal, color: '#faad14' },
    '2': { text: t.order_all_deal, color: '#73d13d' },
    '3': { text: t.order_invalid },
    '4': { text: t.order_revoked },
    '5': { text: t.order_undoing },
    '6': { text: t.order_cancel },
  };
  return states[status ?? ''] ?? { text: t.un_know };
}
