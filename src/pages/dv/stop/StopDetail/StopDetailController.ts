import { flagOrFalse } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { StopDetails } from '@/entity/stop/StopDetails';
import { StopRecordApi } from '@/network/api/StopRecordApi';
import type { StopDetailArgs } from '@/router/StopRecordRoute';

export class StopDetailController extends DvPageController<StopDetailArgs> {
  /** Null when the server has none, or could not be reached. */
  data?: StopDetails | null;

  override onInit() {
    void this.read();
  }

  private async read() {
    const id = this.getArgOrParams('downtimeId') ?? '';
    const isHandStop = this.getArgOrParams('isHandStop', flagOrFalse) ?? false;
    this.data = (await this.send(StopRecordApi.stopDetails(id, isHandStop))).data;
    this.update();
  }
}
