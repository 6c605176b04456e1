import { entity, text, type RecordOf } from '@/core_kit/json/entity';

export const GetPushMsgUnderGroupEntity = entity({
  msgId: text,
  msgTypeId: text,
  msgType: text,
  msgTypeIcon: text,
  msgTitle: text,
  msgContent: text,
  msgTime: text,
  /** "1" once it has been read */
  hasRead: text,
  /** What it leads to: "2" is a process consultation, whose id `relativeId` is */
  goType: text,
  relativeId: text,
});
export type GetPushMsgUnderGroupEntity = RecordOf<typeof GetPushMsgUnderGroupEntity>;
