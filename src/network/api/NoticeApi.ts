import { text } from '@/core_kit/json/entity';
import { DeadlineRemindEntity } from '@/entity/home/DeadlineRemindEntity';
import { Api } from '../Api';

/** What the plant and the service have to say to everybody. */
export const NoticeApi = {
  getLatestAnnouncementInfo: () => Api.get('v3/GET/getLatestAnnouncementInfo', text),
  readAnnouncementInfo: () => Api.post('v3/POST/readAnnouncementInfo', undefined, { isRepeatable: true }),

  getDeadlineRemind: () => Api.get('v1/{type}/GET/getDeadlineRemind', DeadlineRemindEntity),
  closeDeadlineRemind: () => Api.get('v1/{type}/GET/closeDeadlineRemind', undefined),
};
