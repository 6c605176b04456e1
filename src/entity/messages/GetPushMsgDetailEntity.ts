/*
 * Describes a single message in full, as four text fields read from JSON.
 */
import { entity, text, type RecordOf } from '@/core_kit/json/entity';

export const GetPushMsgDetailEntity = entity({ msgId: text, msgTitle: text, msgContent: text, msgTime: text });
export type GetPushMsgDetailEntity = RecordOf<typeof GetPushMsgDetailEntity>;
