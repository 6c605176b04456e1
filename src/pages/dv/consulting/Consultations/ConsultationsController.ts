/*
 * Supplies the list of earlier consultations, one page per request. RecordLists asks for a page by
 * its index, and the request goes through the controller's own `send`.
 */
import type { ProcessConsultHistoryEntity } from '@/entity/consulting/ProcessConsultHistoryEntity';
import { ConsultingApi } from '@/network/api/ConsultingApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** What has been asked about the processes of machines. */
export class ConsultationsController extends ListController<ProcessConsultHistoryEntity> {
  readonly title = S.loaded.process_consult;
  readonly lists = new RecordLists<ProcessConsultHistoryEntity>(this, (pageIndex) =>
    this.send(ConsultingApi.listManufactureAdvisory(pageIndex)),
  );
}
