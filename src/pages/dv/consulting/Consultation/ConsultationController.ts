import { DvPageController } from '@/core_kit/pages/DvPageController';
import { ProcessConsultApi } from '@/network/api/ProcessConsultApi';
import { initTestOSS } from '@/page_kit/phone/initTestOSS';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class ConsultationController extends DvPageController<{ processId: string | null }> {
  readonly consultation = new OneRecord(this, () =>
    ProcessConsultApi.manufactureAdvisoryDetail(this.getArgOrParams('processId') ?? null),
  );

  override onInit() {
    void initTestOSS();
  }
}
