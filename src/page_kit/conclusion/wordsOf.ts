/*
 * Chooses the loaded texts for a kind of check, from the exact kinds down to a fallback.
 */
import { S } from '@/resources/S';
import type { CheckKind } from '@/router/CheckItemRoute';

interface Words {
  detail: string;
  item: string;
  /** Only said where there are standards. */
  standard?: string;
}

/** What the items of a check are called. */
export function wordsOf(kind: CheckKind): Words {
  const t = S.loaded;
  // No `standard` here, by which `itemRows` leaves out both the standard and the limits.
  if (kind === 'mold/trial') return { detail: t.trial_result_detail, item: t.conclusion_name };
  if (kind === 'quality/check' || kind === 'incoming/check')
    return { detail: t.checkItemsDetail, item: t.check_item_label, standard: t.check_standard };
  // Whatever does not end in "maintain" gets the words of a spot check, a newly added kind too.
  return kind.endsWith('maintain')
    ? { detail: t.maintain_item_detail, item: t.maintain_item, standard: t.maintain_standard }
    : { detail: t.spot_check_item_detail, item: t.spot_check_item, standard: t.spot_check_standard };
}
