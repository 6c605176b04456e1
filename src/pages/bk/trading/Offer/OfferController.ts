/*
 * Shows one offer and leads from there to buying it or keeping it as a favourite. read and
 * lookAgain both fetch the offer and end in show, which builds the rows anew, whereas followPrices
 * calls showPrice, which touches the price row alone. buy runs through its checks, then the sheet
 * of BuyController, then the confirm page, and closes this page with true once something was
 * bought.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { Route } from '@/core_kit/pages/DvPageController';
import type { OfferEntity } from '@/entity/trading/OfferEntity';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { exactly } from '@/page_kit/amount/decimals';
import { FormController } from '@/page_kit/form/FormController';
import { showFormSheet } from '@/page_kit/form/showFormSheet';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { goConfirmOrder, type Purchase } from '@/router/TradingRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { detail, header, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { figure, isFloating, priceOf } from '../amounts';
import { followPrices } from '../followPrices';
import { mayTrade } from '../mayTrade';
import { unsurePurchases } from '../unsurePurchases';
import { BuyController } from './BuyController';

/** What is offered, with its price as it is now. */
export class OfferController extends FormController<{ offerId: string | null }> {
  readonly title = S.loaded.goods_detail;
  private offer?: OfferEntity;
  /**
   * The same row object serves as long as the page lives: rowsOf puts it into each new form, and
   * showPrice changes its value in place.
   */
  private readonly price = detail(S.loaded.unit_price, null);
  form?: Rows;

  /**
   * followPrices is given functions and not values, because the offer is missing until the first
   * answer and is replaced by another object with later ones. Until then the list of offers to
   * follow is empty.
   */
  constructor(route: Route) {
    super(route);
    followPrices(
      this,
      () => (this.offer ? [this.offer] : []),
      () => this.showPrice(),
    );
  }

  override onInit() {
    void this.read();
  }
  /**
   * Serves both read, for the first loading, and lookAgain, which sends it once more without error
   * messages.
   */
  private readonly request = TradingApi.getProductDetail(this.getArgOrParams('offerId') ?? '');
  private async read() {
    const offer = await this.load(this.request);
    if (offer) this.show(offer);
  }
  /** Others buy, too: what is left may be less by now, or cost more. */
  override async lookAgain() {
    // A code of '1' without data leaves the former offer standing and still counts as success. Any
    // other code changes nothing and gives false.
    const { code, data } = await this.send(this.request, { showErrorMsg: false });
    if (code === '1' && data) this.show(data);
    return code === '1';
  }
  private show(offer: OfferEntity) {
    // Set before showPrice, which takes the price from here. The update in showPrice also brings
    // the new rows to the screen, so it comes last.
    this.offer = offer;
    this.form = this.rowsOf(offer);
    this.showPrice();
  }
  private showPrice() {
    this.price.value = this.offer ? figure(priceOf(this.offer)) : null;
    this.update();
  }

  private rowsOf(offer: OfferEntity): Rows {
    const t = S.loaded;
    return {
      goods: header(t.goods_detail),
      variety: detail(t.variety, offer.productName),
      model: detail(t.item_code, offer.model),
      brand: detail(t.item_brand, offer.brandName),
      priceType: detail(t.price_type, offer.priceTypeName),
      unit: detail(t.item_unit, offer.unitName),
      trade: header(t.transaction_info),
      price: this.price,
      freight: detail(t.freight, offer.isFreightIncluded ? t.free_freight_label : t.by_order_calculation),
      left: detail(t.order_able_qty_label, figure(offer.leftQuantity)),
      least: detail(t.min_order_count, figure(offer.leastQuantity)),
    };
  }

  get actions(): Action[] {
    const { add_self_choose, pending_orders, buy_in } = S.loaded;
    // Until the offer has come nobody knows whether its price floats, and the second button reads
    // buy_in.
    return [
      { text: add_self_choose, color: 'lineBlue', run: () => this.keep() },
      { text: this.offer && isFloating(this.offer) ? pending_orders : buy_in, open: () => this.buy() },
    ];
  }

  private async keep() {
    // If mayTrade refuses, nothing is sent and the action gets undefined in place of an answer.
    return (await mayTrade(this)) ? this.send(TradingApi.addFavorite(this.offer!.offerId!)) : undefined;
  }

  /** Holds false when nothing was bought, as far as anybody knows: nobody tries again before the offer has been read anew. */
  private async buy() {
    const offer = this.offer!;
    const { min_order_count_data_error, could_buy_count_not_enough, unit_price, can_not_empty } = S.loaded;
    // Both amounts are compared as bigint. A least quantity of 0 or below is faulty data and gets
    // an error. With a least quantity of 5 and 3 left, not even the smallest order can be filled,
    // which is merely told.
    const least = exactly(offer.leastQuantity);
    if (least <= 0n) return DvToast.showError(min_order_count_data_error);
    if (exactly(offer.leftQuantity) < least) return DvToast.showNormal(could_buy_count_not_enough);
    // A floating offer passes without a price of its own, since the user names one in the sheet. A
    // fixed one needs a price above 0.
    const isPriced = isFloating(offer) || exactly(priceOf(offer)) > 0n;
    if (!isPriced) return DvToast.showError(phrase(unit_price, can_not_empty)); // it would be bought for nothing
    // Asked before the sheet opens, so that nobody fills in a form and then turns back. Declining
    // gives undefined, just as cancelling the sheet does.
    const isUnsure = await unsurePurchases.has(offer.offerId);
    if (isUnsure && !(await DvDialog.showConfirmDialog(S.loaded.may_have_arrived_question))) return undefined;
    // The sheet opens only after mayTrade has agreed. A refusal and a cancelled sheet both leave
    // purchase falsy and end the same way.
    const purchase = (await mayTrade(this)) && ((await showFormSheet(BuyController, { offer })) as Purchase | undefined);
    if (!purchase) return undefined;
    const outcome = await goConfirmOrder(purchase);
    // A confirm page that was left without an outcome gives undefined. Every outcome other than
    // 'bought' becomes false.
    if (outcome === 'bought') return this.route.close(true);
    return outcome === undefined ? undefined : false;
  }
}
