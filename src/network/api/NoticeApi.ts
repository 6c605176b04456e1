import { text } from '@/core_kit/json/entity';
import { DeadlineRemindEntity } from '@/entity/home/DeadlineRemindEntity';
import { Api, type RequestOptions } from '../Api';

/** What the plant and the service have to say to everybody. */
export const NoticeApi = {
  getLatestAnnouncementInfo: (options?: RequestOptions) => Api.get('v3/GET/getLatestAnnouncementInfo', text, options),
  readAnnouncementInfo: (options?: RequestOptions) => Api.post('v3/POST/readAnnouncementInfo', undefined, options),

  getDeadlineRemind: (options?: RequestOptions) => Api.get('v1/{type}/GET/getDeadlineRemind', DeadlineRemindEntity, options),
  closeDeadlineRemind: (options?: RequestOptions) => Api.get('v1/{type}/GET/closeDeadlineRemind', undefined, options),
};
