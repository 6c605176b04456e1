/*
 * Holds the messages of one kind, read page by page, and marks or deletes them. The kind's id
 * comes from the route and serves both the list request and the marking of all; ticks and the
 * other calls go by msgId.
 */
import type { GetPushMsgUnderGroupEntity } from '@/entity/messages/GetPushMsgUnderGroupEntity';
import { MessageApi } from '@/network/api/MessageApi';
import type { Action } from '@/page_kit/action/Action';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { goProcessConsultDetailPage } from '@/router/ConsultingRoute';
import { goMsgDetailPage } from '@/router/MessageRoute';
import { MsgBatchController } from '../MsgBatch/MsgBatchController';

const consultation = '2';
const idOf = ({ msgId }: GetPushMsgUnderGroupEntity) => msgId;

export class MsgListController extends MsgBatchController<GetPushMsgUnderGroupEntity, { msgTypeId: string; title: string }> {
  readonly title = this.getArgOrParams('title') ?? '';
  private readonly msgTypeId = this.getArgOrParams('msgTypeId') ?? '';
  override readonly ticks = new Ticks<GetPushMsgUnderGroupEntity>(this, idOf);
  readonly lists = new RecordLists<GetPushMsgUnderGroupEntity>(this, (pageIndex) =>
    this.send(MessageApi.getPushMsgUnderGroup(this.msgTypeId, pageIndex)),
  );

  readonly open: Action<GetPushMsgUnderGroupEntity> = {
    text: '',
    async open({ msgId, goType, relativeId }) {
      // A consultation opens its own page by relativeId. The void drops the promise of that
      // navigation, so this way ends at once with undefined and not with true.
      if (goType === consultation) return void goProcessConsultDetailPage(relativeId);
      await goMsgDetailPage(msgId);
      return true; // its dot may have gone
    },
  };

  protected readAll() {
    // The kind's id goes out in place of message ids, so it does not matter which pages are
    // loaded.
    return this.treat([this.msgTypeId], MessageApi.setMsgToReadOfType);
  }
  protected readChosen() {
    // Ticked messages that are read already are left out; a missing hasRead counts as unread.
    const unread = this.chosen.filter(({ hasRead }) => hasRead !== '1');
    return this.treat(unread.map(idOf), MessageApi.setAMessageToRead);
  }
  protected deleteChosen() {
    return this.treatIfConfirmed(S.loaded.confirm_delete_chosen_msg_hint, this.chosen.map(idOf), MessageApi.deleteMessage);
  }
}
