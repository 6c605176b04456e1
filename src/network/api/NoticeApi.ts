import { entity, orNull, text, type RecordOf } from '@/core_kit/json/entity';
import { Api } from '../Api';

const DeadlineRemindEntity = entity({ type: text, data: orNull(entity({ macNum: text, days: text })) });
export type DeadlineRemindEntity = RecordOf<typeof DeadlineRemindEntity>;

/** What the plant and the service have to say to everybody. */
export const NoticeApi = {
  getLatestAnnouncementInfo: () => Api.get('v3/GET/getLatestAnnouncementInfo', text),
  readAnnouncementInfo: () => Api.post('v3/POST/readAnnouncementInfo'),

  /** Whether the service term of some machines ends soon (type "1") or has ended (type "2"). */
  getDeadlineRemind: () => Api.get('v1/{type}/GET/getDeadlineRemind', DeadlineRemindEntity),
  closeDeadlineRemind: () => Api.get('v1/{type}/GET/closeDeadlineRemind'),
};
