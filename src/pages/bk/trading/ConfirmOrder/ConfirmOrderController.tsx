/*
 * Shows a purchase for a last look and sends it once the user has ticked the agreement. An order
 * at a price of the user's own is pending: it has no contract to read and goes to another request
 * than a direct purchase. For a direct one, the contract file is asked for on opening, and its row
 * changes when the answer comes. While buying, the offer is noted as unsure, so that an answer
 * that never comes leaves a trace.
 */
import { DvToast } from '@/core_kit/DvToast';
import { Navigator } from '@/core_kit/pages/Navigator';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goFreightInfoPage, goSuccessInterfacePage, type Purchase } from '@/router/TradingRoute';
import { DvCheckedButton } from '@/ui_kit/DvCheckedButton/DvCheckedButton';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { detail, own } from '@/ui_kit/DvForm/DvFormEntity';
import { isFloating } from '../amounts';
import { showContract } from '../contracts';
import { unsurePurchases } from '../unsurePurchases';
import style from './ConfirmOrderController.module.css';

/** What the service says of an order at a price of one's own while nobody trades, in every language. */
const marketIsClosed = '非期货交易时间';

/** Shows once more what is about to be bought, and buys it. */
export class ConfirmOrderController extends FormController<{ purchase: Purchase }> {
  /**
   * The page cannot do without this argument: the fields below read it while they are being set.
   */
  private readonly purchase = this.getArg('purchase')!;
  /** The price was named by the user: the order waits for it. */
  private readonly isPending = isFloating(this.purchase.offer);
  readonly title = this.isPending ? S.loaded.order_confirm : S.loaded.trade_confirm;
  private agrees = false;
  /**
   * Kept in a field of its own, so that readContract can change the very row that the form holds.
   */
  private readonly contract = detail(S.loaded.contract_file, null, { absent: this.isPending });
  /**
   * Has to come after isPending and contract, which rowsOf reads.
   */
  readonly form = this.rowsOf(this.purchase);
  readonly actions: Action[] = [
    {
      text: S.loaded.confirm,
      // False means that nothing stands against buying.
      refusal: () => !this.agrees && S.loaded.final_confirm_text,
      run: () => this.buy(),
      done: '',
    },
  ];

  private rowsOf({ offer, freight, ...purchase }: Purchase) {
    const t = S.loaded;
    return {
      variety: detail(t.variety, offer.productName),
      model: detail(t.item_code, offer.model),
      brand: detail(t.item_brand, offer.brandName),
      priceType: detail(t.price_type, offer.priceType === '1' ? t.one_price : t.float_price),
      unit: detail(t.item_unit, offer.unitName),
      unitPrice: detail(t.unit_price, purchase.unitPrice),
      freight: detail(t.transport_cost, freight ?? t.free_freight_label, { onTap: goFreightInfoPage }),
      price: detail(t.purchase_price, purchase.price, { absent: !this.isPending }),
      quantity: detail(t.purchase_amount, purchase.quantity),
      total: detail(t.order_total_price, purchase.totalAmount),
      place: detail(t.grant_location, purchase.place),
      contract: this.contract,
      agreement: own(() => (
        <DvCheckedButton
          value={this.agrees}
          class={style.agreement}
          onChange={(agrees) => {
            this.agrees = agrees;
            this.update();
          }}
        >
          {t.final_confirm_text}
        </DvCheckedButton>
      )),
    };
  }

  override onInit() {
    void Navigator.prepare('/SuccessInterfacePage');
    // A pending order leaves the contract row absent, so there is nothing to read.
    if (!this.isPending) void this.readContract();
  }

  private async readContract() {
    const { offer, price, quantity, amount, totalAmount, addressId } = this.purchase;
    const product = { productName: offer.productName, model: offer.model, quantity, price, amount };
    const { code, data } = await this.send(
      TradingApi.generateContractFile({
        totalAmount,
        deliveryAddress: addressId,
        contractProductList: [product],
      }),
    );
    const { reload, press_to_view } = S.loaded;
    // With code '1' a tap shows the contract; otherwise the row offers to load it, and a tap runs
    // this method again.
    if (code === '1') Object.assign(this.contract, { value: data && press_to_view, onTap: () => showContract(data) });
    else Object.assign(this.contract, { value: reload, onTap: () => this.readContract() });
    // Object.assign changes the row but draws nothing.
    this.update();
  }

  private async buy() {
    // A freight of null is shown as free in the rows and sent as 0.
    const { offer, price, quantity, freight, amount, totalAmount, addressId } = this.purchase;
    const body = {
      orderId: offer.offerId,
      price,
      quantity,
      addressId,
      freight: Number(freight ?? 0),
      amount,
      totalAmount,
    };
    // Only chooses and prepares the request; it is sent inside submit below.
    const request = this.isPending ? TradingApi.confirmOrder(body) : TradingApi.confirmBuy(body);
    // Whatever closes this page meanwhile, the user hears what has come of it.
    const bought = await this.submit(async () => {
      // Noted before the request goes out, so that the offer is already marked if the page closes
      // or no answer comes.
      void unsurePurchases.add(offer.offerId);
      const answer = await request.send();
      // The mark goes only if the request cannot have arrived. After any other answer, even a good
      // one, it stays as far as this method is concerned.
      if (!answer.mayHaveArrived) void unsurePurchases.delete(offer.offerId);
      return answer;
    });
    if (bought?.code === '1') this.goOn(bought, (id) => this.showSuccess(id));
    else if (this.isPending && bought?.msg === marketIsClosed) {
      const { do_order_confirm_fail, non_order_time_hint } = S.loaded;
      // Awaited, so buy does not return before the dialog is done.
      await DvDialog.showMsgDialog(non_order_time_hint, { title: do_order_confirm_fail, msgTextAlign: 'left' });
    }
    return bought;
  }

  private async showSuccess(id: string | null) {
    const { isPending } = this;
    const { registrationSuccess, successfulTransaction } = S.loaded;
    const page = goSuccessInterfacePage({ isPending, id });
    // Should the page that says so not come, nobody must believe that he has to buy again.
    page.catch(() => DvToast.showSuccess(isPending ? registrationSuccess : successfulTransaction));
    // The catch above is a side branch that only shows the toast: if the page fails to come, this
    // line still throws, and the close below is not reached.
    await page;
    this.route.close('bought');
  }
}
