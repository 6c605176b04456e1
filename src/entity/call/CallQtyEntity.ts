import { entity, intOrZero, type RecordOf } from '@/core_kit/json/entity';

/** How many calls wait, are being handled, and are to be confirmed. */
export const CallQtyEntity = entity({ qtyToPending: intOrZero, qtyToProcessing: intOrZero, confirmCount: intOrZero });
export type CallQtyEntity = RecordOf<typeof CallQtyEntity>;
