/*
 * Feeds the server's mould repair records, page by page and narrowed by the search text, into a
 * list page whose cards hand back their row.
 */
import type { FixListEntity } from '@/entity/repair/FixListEntity';
import { TrialApi } from '@/network/api/TrialApi';
import { ListController } from '@/page_kit/list/ListController';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Search } from '@/page_kit/list/Search';
import { repairCard } from '@/page_kit/record/repairCard';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';

/** The repairs of moulds that have ended: the page is closed with the one after which a mould is to be tried. */
class EndedRepairsController extends ListController<FixListEntity> {
  readonly title = S.loaded.maintenance_records;
  /**
   * The key searchTxt is also the name under which the list's query below takes the text out, so
   * both must change together.
   */
  override readonly search = new Search('searchTxt', S.loaded.trial_fix_search);
  readonly lists = new RecordLists<FixListEntity>(this, (pageIndex, _, { searchTxt }) =>
    this.send(TrialApi.getMoldFixRecords({ searchTxt: searchTxt || null, pageIndex })),
  );
}

/**
 * onTap stands after the spread, so it wins over one that repairCard might bring along.
 */
const Card = ({ row, controller }: CardProps<EndedRepairsController>) => (
  <DvCard {...repairCard(row, 'mold', true)} onTap={() => controller.route.close(row)} />
);

export const EndedRepairsPage = listPage(EndedRepairsController, Card);
