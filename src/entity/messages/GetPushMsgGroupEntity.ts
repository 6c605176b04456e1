import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** Messages of one kind, and the latest of them. */
export const GetPushMsgGroupEntity = entity({
  msgTypeId: text,
  msgType: text,
  msgTypeIcon: text,
  lastMsgId: text,
  lastMsgTitle: text,
  lastMsgContent: text,
  lastMsgTime: text,
  /** "1" while some are unread */
  hasNoRead: text,
});
export type GetPushMsgGroupEntity = RecordOf<typeof GetPushMsgGroupEntity>;
