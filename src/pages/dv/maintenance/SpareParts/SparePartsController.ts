import type { SparePartStockEntity } from '@/entity/maintenance/SparePartStockEntity';
import { SparePartApi } from '@/network/api/SparePartApi';
import { Letters } from '@/page_kit/list/Letters';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** The spare parts that the plant has, in the order of their names. */
export class SparePartsController extends ListController<SparePartStockEntity> {
  readonly title = S.loaded.spare_record;
  override readonly filters = [new OneOf('categoryId', optionsOf(this, SparePartApi.getCategories(), S.loaded.spare_all))];
  /** As it stands in the search field, below the filter. Typing alone does not ask; whatever else does asks for this text. */
  text = '';
  override readonly letters = new Letters<SparePartStockEntity>('spareId', ({ spareName }) => spareName, 72);
  readonly lists = new RecordLists<SparePartStockEntity>(this, (_, __, query) => this.send(SparePartApi.getStock(query)));

  override get query() {
    return { ...super.query, sparePartKeyWord: this.text.trim() };
  }
}
