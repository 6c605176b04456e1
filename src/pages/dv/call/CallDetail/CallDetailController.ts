import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CallDetailEntity } from '@/entity/call/CallDetailEntity';
import { CallApi } from '@/network/api/CallApi';

class CallDetailState {
  call: CallDetailEntity | null = null;
  isLoading = true;
}

export class CallDetailController extends DvPageController<{ callId: string }> {
  readonly state = new CallDetailState();

  override onInit() {
    void this.requestData();
  }

  private async requestData() {
    const id = this.getArgOrParams('callId') ?? null;
    const { data } = await this.send(CallApi.getCallDetailInfo(id));
    Object.assign(this.state, { call: data, isLoading: false });
    this.update();
  }
}
