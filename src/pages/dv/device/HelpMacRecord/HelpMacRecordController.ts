/*
 * Lists the records of one auxiliary machine page by page. The route's name settles once, at
 * construction, whether alarms or changes are meant, and title and request follow from it.
 */
import type { HelpMacRecordEntity } from '@/entity/auxiliary/HelpMacRecordEntity';
import { HelpMacApi } from '@/network/api/HelpMacApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** What has happened to an auxiliary machine: what was changed on it, or its alarms. */
export class HelpMacRecordController extends ListController<HelpMacRecordEntity, { auxiliaryId: string }> {
  /**
   * Must stay above title, whose initialiser reads it.
   */
  private readonly showsAlarms = this.route.name.startsWith('/HelpMacAlarmRecordPage');
  readonly title = this.showsAlarms ? S.loaded.alarm_record : S.loaded.revise_record;
  readonly lists = new RecordLists<HelpMacRecordEntity>(this, (pageIndex) => {
    // The chosen method is called detached from HelpMacApi, so neither may rely on this.
    const ask = this.showsAlarms ? HelpMacApi.getAlarmRecordAuxiliaryMac : HelpMacApi.getModifyRecordAuxiliaryMacParameter;
    return this.send(ask(this.getArgOrParams('auxiliaryId') ?? null, pageIndex));
  });
}
