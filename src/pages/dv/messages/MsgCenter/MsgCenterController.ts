import type { GetPushMsgGroupEntity } from '@/entity/home/GetPushMsgGroupEntity';
import { MessageApi } from '@/network/api/MessageApi';
import { initTestOSS } from '@/page_kit/phone/initTestOSS';
import { S } from '@/resources/S';
import { goMsgListPage } from '@/router/MessageRoute';
import { MsgBatchController } from '../MsgBatch/MsgBatchController';

const idOf = ({ msgTypeId }: GetPushMsgGroupEntity) => msgTypeId;

export class MsgCenterController extends MsgBatchController<GetPushMsgGroupEntity> {
  rows: GetPushMsgGroupEntity[] = [];

  override onInit() {
    void initTestOSS();
  }

  async onRefresh() {
    const { code, data } = await this.send(MessageApi.getPushMsgGroup());
    if (code !== '1') return;
    this.rows = data ?? [];
    this.update();
  }

  setAllHasRead() {
    const unread = this.rows.filter(({ hasNoRead }) => hasNoRead === '1');
    return this.treat(unread.map(idOf), MessageApi.setMsgToReadOfType);
  }

  readChosenData() {
    return this.treat(this.chosen.map(idOf), MessageApi.setMsgToReadOfType);
  }

  deleteChosenData() {
    const { confirm_delete_chosen_category_msg_hint } = S.loaded;
    return this.treatIfConfirmed(
      confirm_delete_chosen_category_msg_hint,
      this.chosen.map(idOf),
      MessageApi.deleteMsgWithCategary,
    );
  }

  protected async open({ msgTypeId, msgType }: GetPushMsgGroupEntity) {
    await goMsgListPage(msgTypeId, msgType);
    await this.onRefresh();
  }
}
