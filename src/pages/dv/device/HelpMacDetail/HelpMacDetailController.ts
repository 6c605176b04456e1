/*
 * Holds the auxiliaries of one machine as a record and reads them on init; a missing machineId is
 * passed on as null.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { HelpMacApi } from '@/network/api/HelpMacApi';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class HelpMacDetailController extends DvPageController<{ machineId: string }> {
  readonly auxiliaries = new OneRecord(this, () => HelpMacApi.getAuxiliariesAndStatus(this.getArgOrParams('machineId') ?? null));

  override onInit() {
    void this.auxiliaries.read();
  }
}
