import { GetPushMsgDetailEntity } from '@/entity/messages/GetPushMsgDetailEntity';
import { GetPushMsgGroupEntity } from '@/entity/messages/GetPushMsgGroupEntity';
import { GetPushMsgUnderGroupEntity } from '@/entity/messages/GetPushMsgUnderGroupEntity';
import { Api } from '../Api';
import { atOnce } from './atOnce';

/** The messages that the server pushes to the user. Several ids are joined by commas. */
export const MessageApi = {
  getPushMsgGroup: () => Api.get('v2/GET/getPushMsgGroup', GetPushMsgGroupEntity.list),
  getPushMsgUnderGroup: (msgTypeId: string, pageIndex: number) =>
    Api.get('v3/GET/getPushMsgUnderGroup', GetPushMsgUnderGroupEntity.list, { query: { msgTypeId, pageIndex } }),
  getPushMsgDetail: (msgId: string) =>
    Api.get('v2/GET/getPushMsgDetail', GetPushMsgDetailEntity, { query: { msgId }, ...atOnce }),

  setMsgToReadOfType: (msgTypeId: string) =>
    Api.post('v2/POST/setMsgToReadOfType', undefined, { form: { msgTypeId }, ...atOnce }),
  setAMessageToRead: (msgId: string) => Api.post('v2/POST/setAMessageToRead', undefined, { form: { msgId }, ...atOnce }),
  deleteMsgWithCategary: (msgTypeIds: string) =>
    Api.post('v2/POST/deleteMsgWithCategary', undefined, { form: { msgTypeIds }, ...atOnce }),
  deleteMessage: (msgIds: string) => Api.post('v2/POST/deleteMessage', undefined, { form: { msgIds }, ...atOnce }),
};
