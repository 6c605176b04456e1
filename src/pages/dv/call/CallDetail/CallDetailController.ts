import { DvPageController } from '@/core_kit/pages/DvPageController';
import { CallApi } from '@/network/api/CallApi';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class CallDetailController extends DvPageController<{ callId: string }> {
  readonly call = new OneRecord(this, () => CallApi.getCallDetailInfo(this.getArgOrParams('callId') ?? null));

  override onInit() {
    void this.call.read();
  }
}
