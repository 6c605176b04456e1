/*
 * Holds the list of message kinds and lets the user mark or delete whole kinds at once. The rows
 * come from one request without a page number. Ticks know a row by its msgTypeId, and the same id
 * is what the marking and deleting calls work on; the base class gets the ids together with the
 * API call to make.
 */
import type { GetPushMsgGroupEntity } from '@/entity/messages/GetPushMsgGroupEntity';
import { MessageApi } from '@/network/api/MessageApi';
import type { Action } from '@/page_kit/action/Action';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Ticks } from '@/page_kit/list/Ticks';
import { initTestOSS } from '@/page_kit/phone/initTestOSS';
import { S } from '@/resources/S';
import { goMsgListPage } from '@/router/MessageRoute';
import { MsgBatchController } from '../MsgBatch/MsgBatchController';

const idOf = ({ msgTypeId }: GetPushMsgGroupEntity) => msgTypeId;

export class MsgCenterController extends MsgBatchController<GetPushMsgGroupEntity> {
  readonly title = S.loaded.msg_center_text;
  override readonly ticks = new Ticks<GetPushMsgGroupEntity>(this, idOf);
  readonly lists = new RecordLists<GetPushMsgGroupEntity>(this, () => this.send(MessageApi.getPushMsgGroup()));

  readonly open: Action<GetPushMsgGroupEntity> = {
    text: '',
    async open({ msgTypeId, msgType }) {
      await goMsgListPage(msgTypeId, msgType);
      return true; // its messages may have been read
    },
  };

  override onInit() {
    void initTestOSS();
  }

  protected readAll() {
    // Kinds with nothing unread are left out, so the list of ids may be empty.
    const unread = this.rows.filter(({ hasNoRead }) => hasNoRead === '1');
    return this.treat(unread.map(idOf), MessageApi.setMsgToReadOfType);
  }
  protected readChosen() {
    // Unlike in readAll, the ticked kinds go out whether they hold unread messages or not.
    return this.treat(this.chosen.map(idOf), MessageApi.setMsgToReadOfType);
  }
  protected deleteChosen() {
    const { confirm_delete_chosen_category_msg_hint: question } = S.loaded;
    return this.treatIfConfirmed(question, this.chosen.map(idOf), MessageApi.deleteMsgWithCategary);
  }
}
