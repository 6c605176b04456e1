import { flagOrFalse } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { StopRecordApi } from '@/network/api/StopRecordApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import type { StopDetailArgs } from '@/router/StopRecordRoute';

export class StopDetailController extends DvPageController<StopDetailArgs> {
  readonly stop = new OneRecord(this, () => {
    const isHandStop = this.getArgOrParams('isHandStop', flagOrFalse) ?? false;
    return StopRecordApi.stopDetails(this.getArgOrParams('downtimeId') ?? '', isHandStop);
  });

  override onInit() {
    void this.stop.read();
  }
}
