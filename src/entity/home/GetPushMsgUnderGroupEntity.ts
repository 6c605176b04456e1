import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { unsent } from '../fields';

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
  isChosen: unsent(() => false),
});
export type GetPushMsgUnderGroupEntity = RecordOf<typeof GetPushMsgUnderGroupEntity>;
