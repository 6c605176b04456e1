import { entity, orNull, text, type RecordOf } from '@/core_kit/json/entity';

/** Whether the service term of some machines ends soon (type "1") or has ended (type "2"). */
export const DeadlineRemindEntity = entity({ type: text, data: orNull(entity({ macNum: text, days: text })) });
export type DeadlineRemindEntity = RecordOf<typeof DeadlineRemindEntity>;
