/*
 * Holds the overview of one machine's auxiliaries as a record; a missing machineId is passed on as
 * null.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { HelpMacApi } from '@/network/api/HelpMacApi';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class HelpMacOverviewController extends DvPageController<{ machineId: string }> {
  readonly auxiliaries = new OneRecord(this, () => HelpMacApi.getAnOverviewAuxiliaries(this.getArgOrParams('machineId') ?? null));
}
