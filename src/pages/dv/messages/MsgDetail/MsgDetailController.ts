/*
 * Reads one message as soon as the page starts, by the msgId of the route; a missing id is asked
 * for as an empty string.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { MessageApi } from '@/network/api/MessageApi';
import { initTestOSS } from '@/page_kit/phone/initTestOSS';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class MsgDetailController extends DvPageController<{ msgId: string }> {
  readonly message = new OneRecord(this, () => MessageApi.getPushMsgDetail(this.getArgOrParams('msgId') ?? ''));

  override onInit() {
    void initTestOSS();
    void this.message.read();
  }
}
