import type { GetPushMsgUnderGroupEntity } from '@/entity/home/GetPushMsgUnderGroupEntity';
import { MessageApi } from '@/network/api/MessageApi';
import { PagedList } from '@/page_kit/list/PagedList';
import { S } from '@/resources/S';
import { goMsgDetailPage } from '@/router/MessageRoute';
import { goProcessConsultDetailPage } from '@/router/ProcessConsultRoute';
import { MsgBatchController } from '../MsgBatch/MsgBatchController';

const consultation = '2';
const idOf = ({ msgId }: GetPushMsgUnderGroupEntity) => msgId;

export class MsgListController extends MsgBatchController<GetPushMsgUnderGroupEntity, { msgTypeId: string; title: string }> {
  readonly title = this.getArgOrParams('title');
  private readonly msgTypeId = this.getArgOrParams('msgTypeId') ?? '';
  readonly messages = new PagedList(
    (pageIndex) => this.send(MessageApi.getPushMsgUnderGroup(this.msgTypeId, pageIndex)),
    () => this.update(),
  );

  get rows() {
    return this.messages.rows;
  }

  onRefresh() {
    return this.messages.refresh();
  }

  setAllHasRead() {
    return this.treat([this.msgTypeId], MessageApi.setMsgToReadOfType);
  }

  readChosenData() {
    const unread = this.chosen.filter(({ hasRead }) => hasRead !== '1');
    return this.treat(unread.map(idOf), MessageApi.setAMessageToRead);
  }

  deleteChosenData() {
    return this.treatIfConfirmed(S.loaded.confirm_delete_chosen_msg_hint, this.chosen.map(idOf), MessageApi.deleteMessage);
  }

  protected async open({ msgId, goType, relativeId }: GetPushMsgUnderGroupEntity) {
    if (goType === consultation) return void goProcessConsultDetailPage(relativeId);
    await goMsgDetailPage(msgId);
    await this.onRefresh(); // its dot may have gone
  }
}
