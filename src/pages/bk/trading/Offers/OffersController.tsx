/*
 * Lists the offers in columns, narrowed by the words searched for and by the filter. Both belong
 * to the outer page and are only read here, so a list that is built anew finds them as they were.
 * query joins the two for the request, and a confirmed filter sheet restarts the list. Tapping an
 * offer opens its detail page by offerId.
 */
import filterIcon from 'assets/images/partner/filter.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { OfferEntity } from '@/entity/trading/OfferEntity';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import type { OuterPage } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { EnteredSearch } from '@/page_kit/list/Search';
import { S } from '@/resources/S';
import { goRawMaterialGoodsDetailPage } from '@/router/TradingRoute';
import { isFloating } from '../amounts';
import { offerColumns } from '../columns';
import { ColumnsController } from '../ColumnsController';
import { followPrices } from '../followPrices';
import type { OfferFilter } from './OfferFilter';
import { showFilter } from './showFilter';
import style from './OffersController.module.css';

const FilterButton = ({ controller }: { controller: OffersController }) => (
  <DvInkWell guarded class={style.filter} onTap={() => void controller.chooseFilter()}>
    <DvIcon src={filterIcon} class={style.icon} />
    {S.loaded.screen}
  </DvInkWell>
);

export class OfferSearch extends EnteredSearch {
  override readonly Button = FilterButton;
}

/** The page around the offers keeps what the user looks for, also while he looks at something else. */
export interface OffersTab extends OuterPage {
  filter: OfferFilter;
  search: OfferSearch;
}

/** All that is on offer. */
export class OffersController extends ColumnsController<OfferEntity, OffersTab> {
  readonly title = '';
  /**
   * Taken from the outer page while the controller is being built, so it cannot be created without
   * one that brings both search and filter.
   */
  override readonly search = this.outer!.search;
  readonly columns = offerColumns(
    (offer) => (isFloating(offer) ? S.loaded.float_price : S.loaded.one_price),
    ({ leftQuantity }) => leftQuantity,
  );
  readonly open: Action<OfferEntity> = { text: '', open: ({ offerId }) => goRawMaterialGoodsDetailPage(offerId) };
  readonly lists = new RecordLists<OfferEntity>(this, (page, _, query) => this.send(TradingApi.getProductList(page, query)));

  override get query() {
    const { filter, search } = this.outer!;
    // An empty search goes out as null, in the same way as a filter group in which nothing is
    // chosen.
    return { ...filter.query, keywords: search.query.keywords || null };
  }

  override onInit() {
    // Passed as a function, so that the rows can be taken as they are at the time of asking, after
    // further loading or a restart too.
    followPrices(this, () => this.lists.get('')!.rows);
  }

  readonly chooseFilter = () =>
    this.once(async () => {
      // Only a confirmed sheet gives true and loads the list anew. The choices themselves are
      // already in the filter by then, as toggle writes them at once.
      if (await showFilter(this.outer!.filter)) this.restart();
    });
}
