import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { SparePartStockEntity } from '@/entity/maintenance/SparePartStockEntity';
import { SparePartApi } from '@/network/api/SparePartApi';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { PagedList } from '@/page_kit/list/PagedList';
import { Search } from '@/page_kit/list/Search';
import { S } from '@/resources/S';
import { type Section, sectionsByName } from '@/ui_kit/DvSectionListView/sectionsByName';

/** The spare parts that the plant has, in the order of their names. */
export class SparePartsController extends DvPageController {
  readonly categories = new OneOf('categoryId', optionsOf(this, SparePartApi.getCategories()));
  readonly search = new Search('sparePartKeyWord', S.loaded.search);
  readonly list = new PagedList<SparePartStockEntity>(
    () => this.send(SparePartApi.getStock({ ...this.categories.query, sparePartKeyWord: this.search.text ?? '' })),
    () => this.show(),
  );
  sections: Section<SparePartStockEntity>[] = [];

  override onInit() {
    this.categories.choose({ title: S.loaded.spare_all, titleId: null }); // until the user wants to see one
    void this.list.refresh();
  }

  readonly find = () => void this.list.refresh();

  private show() {
    this.sections = sectionsByName(this.list.rows, ({ spareName }) => spareName);
    this.update();
  }
}
