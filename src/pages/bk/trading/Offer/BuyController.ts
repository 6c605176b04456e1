/*
 * Builds the form for buying one offer and closes its route with the finished purchase, or with
 * nothing on cancel. The freight row is not entered but follows from place and quantity: a place
 * sets off askFreight, its answer lands in unitFreight, and showFreight multiplies that by the
 * quantity. Confirming checks the form, waits for the freight if it is not included, and then
 * closes. In unitFreight null stands for not known, so it is emptied before a new question is
 * asked.
 */
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { OfferEntity } from '@/entity/trading/OfferEntity';
import type { RawAddressEntity } from '@/entity/trading/RawAddressEntity';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { exactly, inFull } from '@/page_kit/amount/decimals';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goRawAddressManagePage } from '@/router/TradingRoute';
import { type Choice, clear, detail, edit, number, select } from '@/ui_kit/DvForm/DvFormEntity';
import { TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { figure, isFloating, isMultiple, placeOf, purchaseOf } from '../amounts';

/**
 * Carries the whole address beside id and name, since askFreight needs its cityCode and the
 * purchase takes the address itself.
 */
interface Place extends Choice {
  address: RawAddressEntity;
}
const toPlace = (address: RawAddressEntity): Place => ({ id: address.addressId, name: placeOf(address), address });

/**
 * The part before the decimal point as a number: '5.00' gives 5 and '0.5' gives 0. Null gives NaN.
 * With 0 or NaN the step of the quantity falls back to 1.
 */
const wholePart = (text: string | null) => Number(text?.split('.')[0]);

/** How much of an offer, and where to; of a floating price also at which one. Closes with the purchase. */
export class BuyController extends FormController<{ offer: OfferEntity }> {
  /**
   * Fields are set up in the order they are written. The title, the inputs and the actions below
   * read offer and isFloating while they are being built, so these two have to come first.
   */
  private readonly offer = this.getArg('offer')!;
  private readonly isFloating = isFloating(this.offer);
  readonly title = this.isFloating ? S.loaded.goods_pending_orders : S.loaded.goods_buy_in;
  /** From the warehouse to the place that is chosen. */
  private unitFreight: string | null = null;
  /**
   * The latest question about the freight, for knowsFreight to wait on. It is undefined as long as
   * none was asked, and awaiting that simply goes on.
   */
  private freightAnswer?: Promise<unknown>;

  private readonly quantity = number(S.loaded.purchase_amount, {
    min: wholePart(this.offer.leastQuantity),
    max: wholePart(this.offer.leftQuantity),
    step: wholePart(this.offer.leastQuantity) || 1,
    unit: this.offer.unitName,
    check: (quantity) =>
      !isMultiple(quantity, this.offer.leastQuantity) && S.loaded.buy_count_must_be_min_order_count_integer_multiple,
    onChange: () => this.showFreight(),
  });
  private readonly price = edit(S.loaded.purchase_price, {
    absent: !this.isFloating,
    required: true,
    missing: S.loaded.please_input_buy_price,
    // Number makes 0 of '0' and NaN of '.', and both are falsy, so either gets the same message as
    // a missing price.
    check: (price) => !Number(price) && S.loaded.please_input_buy_price,
    input: 'numeric',
    formatter: TextInputFormatUtils.numbers,
  });
  private readonly place = select<Place>(S.loaded.grant_location, () => this.choosePlace(), {
    required: true,
    missing: S.loaded.please_choose_grant_location,
    onChange: () => this.askFreight(),
    isUnsettled: () => true, // the way there may cost more by now
  });
  private readonly freight = detail(S.loaded.transport_cost, null);
  readonly form = { quantity: this.quantity, price: this.price, place: this.place, freight: this.freight };

  readonly actions: Action[] = [
    { text: S.loaded.cancel, color: 'lineGrey', does: () => this.route.close() },
    { text: this.isFloating ? S.loaded.confirm_pending_orders : S.loaded.confirm_buy_in, does: () => this.goOnToConfirm() },
  ];

  override onInit() {
    // No place is known yet, so this fills the row with the label for included freight or the one
    // for calculation by order.
    this.showFreight();
    this.proposePlace();
    void Navigator.prepare('/ConfirmOrder'); // should a weak network keep it away later, all would have to be filled in again
  }

  /** The usual one; where another was chosen before, only that one, as it may have been corrected. */
  private proposePlace(former?: Place | null) {
    // The user may have picked a place while the addresses were on their way, and touched then
    // lets his choice stand. Where nothing matches, for instance when no address is the default,
    // the place stays empty and no freight is asked for.
    const take = (addresses: RawAddressEntity[]) => {
      const proposal = addresses.find(({ addressId, isDefault }) => (former ? addressId === former.id : isDefault));
      if (!proposal || this.place.touched) return;
      this.place.value = toPlace(proposal);
      this.askFreight();
    };
    const isNeeded = () => !this.place.value;
    void this.questions.ask('place', TradingApi.getAddressList(1), take, { isNeeded, showErrorMsg: false });
  }

  /**
   * The address page ends in one of three ways. With undefined the form stays as it is, and an
   * address object becomes the place. Anything else means that the former place can no longer be
   * relied on: it is cleared together with its freight, and proposePlace looks for the same id in
   * a newly read list, or for the default if there was no former place.
   */
  private async choosePlace() {
    const chosen = await goRawAddressManagePage(true);
    if (chosen === undefined) return undefined;
    if (typeof chosen === 'object') return toPlace(chosen);
    // Has to be read before clear empties the field, as its id is needed for the search.
    const former = this.place.value;
    clear(this.place);
    this.unitFreight = null;
    this.showFreight();
    this.proposePlace(former);
    return undefined;
  }

  private askFreight() {
    const { productId, cityCode, isFreightIncluded } = this.offer;
    // Dropped before the new question, or the row and the purchase could go on using the freight
    // to the former place while the answer is under way.
    this.unitFreight = null;
    this.showFreight();
    if (isFreightIncluded) return;
    // A place must be set by now. proposePlace sets it just before calling, and knowsFreight runs
    // after isComplete, for which the place is required.
    const endCityCode = this.place.value!.address.cityCode;
    const request = TradingApi.calculateFreight({ productId, startCityCode: cityCode, endCityCode });
    // What is missing in the form can be said without it.
    const take = (unitFreight: string | null) => {
      this.unitFreight = unitFreight;
      this.showFreight();
    };
    this.freightAnswer = this.questions.askOnce('freight', request, take, { isNeeded: () => false });
  }

  /** What could not be said before is asked once more. */
  private async knowsFreight() {
    // A question that is already under way is waited for first. Only if it brought nothing is one
    // more sent, so one confirmation adds at most one request.
    await this.freightAnswer;
    if (this.unitFreight !== null) return true;
    this.askFreight();
    await this.freightAnswer;
    return this.unitFreight !== null;
  }

  private showFreight() {
    const { free_freight_label, by_order_calculation } = S.loaded;
    // Reckoned with bigint, so no rounding of floating-point numbers gets into the amount: 12.5 a
    // unit for 4 units makes 50. The quantity must be whole, as BigInt throws on a fraction. A
    // freight of '0' is a string with content and counts as known, while null falls through to
    // by_order_calculation.
    const total = this.unitFreight && figure(inFull(exactly(this.unitFreight) * BigInt(this.quantity.value)));
    this.freight.value = this.offer.isFreightIncluded ? free_freight_label : (total ?? by_order_calculation);
    this.update();
  }

  private async goOnToConfirm() {
    if (!(await this.isComplete())) return;
    // What was checked counts, whatever is typed until the freight is known.
    const quantity = this.quantity.value;
    // BigInt drops leading zeros, so '007' becomes '7'. It throws on text such as '1.5', so the
    // price field has to deliver whole numbers. A fixed price leaves ownPrice undefined.
    const ownPrice = this.isFloating ? String(BigInt(this.price.value!)) : undefined;
    // True goes on to the purchase. False, from knowsFreight, is told as an error. Any other falsy
    // result of untilBack ends without a word, and in both of these cases the form is not closed
    // here.
    const isKnown = this.offer.isFreightIncluded || (await untilBack(this.knowsFreight()));
    if (isKnown === false) DvToast.showError(S.loaded.freight_calculation_error);
    if (!isKnown) return;
    const { address } = this.place.value!;
    this.route.close(purchaseOf(this.offer, { quantity, ownPrice, unitFreight: this.unitFreight, address }));
  }
}
