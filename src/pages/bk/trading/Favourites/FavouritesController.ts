/*
 * Lists the user's favourite offers in columns, with prices followed while they show. A menu entry
 * switches ticking on and off, and while it is on, the foot offers to delete the ticked offers or
 * all of them. After a deletion that succeeded, ticking ends and the ticks are cleared.
 */
import type { OfferEntity } from '@/entity/trading/OfferEntity';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { goRawMaterialGoodsDetailPage } from '@/router/TradingRoute';
import { figure } from '../amounts';
import { offerColumns } from '../columns';
import { ColumnsController } from '../ColumnsController';
import { followPrices } from '../followPrices';

/** The offers that the user keeps an eye on. */
export class FavouritesController extends ColumnsController<OfferEntity> {
  readonly title = '';
  readonly columns = offerColumns(
    ({ priceTypeName }) => priceTypeName,
    ({ leftQuantity }) => figure(leftQuantity ?? '0'),
  );
  readonly open: Action<OfferEntity> = { text: '', open: ({ offerId }) => goRawMaterialGoodsDetailPage(offerId) };
  readonly lists = new RecordLists<OfferEntity>(this, (page) => this.send(TradingApi.getProductFavoriteList(page)));
  /**
   * Ticks go by offerId, not by the row object.
   */
  override readonly ticks = new Ticks<OfferEntity>(this, ({ offerId }) => offerId);

  private readonly manage: Action = { text: S.loaded.manage_label, does: () => this.tick(!this.isTicking) };
  /**
   * Null stands for all offers, a list for the ticked rows among those loaded.
   */
  private readonly removals: Action[] = [
    { text: S.loaded.delete_all_label, color: 'lineGrey', run: () => this.remove(null) },
    { text: S.loaded.delete, run: () => this.remove(this.lists.get('')!.rows.filter(this.ticks.has)) },
  ];
  override get menu() {
    return [this.manage];
  }
  override get foot() {
    return this.isTicking ? this.removals : [];
  }

  override onInit() {
    // Hands over a function instead of the rows, so that they can be looked up afresh when prices
    // come.
    followPrices(this, () => this.lists.get('')!.rows);
  }

  /**
   * Unless told otherwise, it keeps the ticks that are there; remove passes an empty list to clear
   * them.
   */
  private tick(isTicking: boolean, ticked = this.ticks.chosen) {
    this.isTicking = isTicking;
    this.ticks.set([...ticked]); // draws the rows, too
  }

  /** These, or all. */
  private async remove(offers: OfferEntity[] | null) {
    // Offers 'a' and 'b' become 'a,b', while null stays null.
    const ids = offers && offers.map(({ offerId }) => offerId ?? '').join();
    const response = await this.send(TradingApi.deleteFavorite(ids));
    // After a failure the ticks stay, so the user can try again.
    if (response.code === '1') this.tick(false, []);
    return response;
  }
}
