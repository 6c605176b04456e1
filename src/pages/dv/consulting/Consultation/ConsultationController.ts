/*
 * Holds one consultation, read by the process id from the route. The reading is described here and
 * the page's record view shows it; opening also starts the OSS setup without waiting for it.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { ConsultingApi } from '@/network/api/ConsultingApi';
import { initTestOSS } from '@/page_kit/phone/initTestOSS';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class ConsultationController extends DvPageController<{ processId: string | null }> {
  readonly consultation = new OneRecord(this, () =>
    ConsultingApi.manufactureAdvisoryDetail(this.getArgOrParams('processId') ?? null),
  );

  override onInit() {
    void initTestOSS();
  }
}
