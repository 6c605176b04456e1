import { DvPageController } from '@/core_kit/pages/DvPageController';
import { HelpMacApi } from '@/network/api/HelpMacApi';
import { PagedList } from '@/page_kit/list/PagedList';
import { S } from '@/resources/S';

/** What has happened to an auxiliary machine. */
export abstract class HelpMacRecordController extends DvPageController<{ helpMacId: string }> {
  readonly records = new PagedList(
    (pageIndex) => this.send(this.ask(this.getArgOrParams('helpMacId') ?? null, pageIndex)),
    () => this.update(),
  );

  abstract get title(): string;
  protected abstract readonly ask: typeof HelpMacApi.getAlarmRecordAuxiliaryMac;
}

export class HelpMacChangeRecordController extends HelpMacRecordController {
  get title() {
    return S.loaded.revise_record;
  }
  protected readonly ask = HelpMacApi.getModifyRecordAuxiliaryMacParameter;
}

export class HelpMacAlarmRecordController extends HelpMacRecordController {
  get title() {
    return S.loaded.alarm_record;
  }
  protected readonly ask = HelpMacApi.getAlarmRecordAuxiliaryMac;
}
