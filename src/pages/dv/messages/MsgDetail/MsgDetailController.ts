import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { GetPushMsgDetailEntity } from '@/entity/home/GetPushMsgDetailEntity';
import { MessageApi } from '@/network/api/MessageApi';
import { initTestOSS } from '@/page_kit/phone/initTestOSS';

export class MsgDetailController extends DvPageController<{ msgId: string }> {
  data: GetPushMsgDetailEntity | null = null;

  override onInit() {
    void initTestOSS();
    void this.getMsgDetail();
  }

  async getMsgDetail() {
    const { code, data } = await this.send(MessageApi.getPushMsgDetail(this.getArgOrParams('msgId') ?? ''));
    if (code !== '1') return;
    this.data = data;
    this.update();
  }
}
