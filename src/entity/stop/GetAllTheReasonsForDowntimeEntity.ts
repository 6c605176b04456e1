import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** One of the plant's reasons for a stop. */
export const GetAllTheReasonsForDowntimeEntity = entity({ stopReason: text, stopReasonId: text });
export type GetAllTheReasonsForDowntimeEntity = RecordOf<typeof GetAllTheReasonsForDowntimeEntity>;
