import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CallDetailEntity } from '@/entity/call/CallDetailEntity';
import { CallApi } from '@/network/api/CallApi';

export class CallDetailController extends DvPageController<{ callId: string }> {
  /** Null when the server could not give it. */
  call?: CallDetailEntity | null;

  override onInit() {
    void this.readCall();
  }

  private async readCall() {
    const id = this.getArgOrParams('callId') ?? null;
    const { data } = await this.send(CallApi.getCallDetailInfo(id));
    this.call = data;
    this.update();
  }
}
