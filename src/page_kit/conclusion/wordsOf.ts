import { S } from '@/resources/S';
import type { CheckKind } from '@/router/CheckItemRoute';

/** What the items of a check are called. */
export function wordsOf(kind: CheckKind) {
  const t = S.loaded;
  if (kind === 'quality/check') return { detail: t.checkItemsDetail, item: t.check_item_label, standard: t.check_standard };
  return kind.endsWith('maintain')
    ? { detail: t.maintain_item_detail, item: t.maintain_item, standard: t.maintain_standard }
    : { detail: t.spot_check_item_detail, item: t.spot_check_item, standard: t.spot_check_standard };
}
