/*
 * Shows a purchase form in a bottom sheet as a demo. A tap on the opener calls `showFormSheet`,
 * which builds `BuyForm` and draws its rows with the two buttons below. Confirming passes `sell`
 * to `submit`, and `sell` answers on the spot in place of a server.
 */
import { DvToast } from '@/core_kit/DvToast';
import { readResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DemoOpener } from '@/ui_kit/DemoOpener';
import { edit, type FormValues, number, select } from '@/ui_kit/DvForm/DvFormEntity';
import { TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import type { Action } from '../action/Action';
import { FormController } from './FormController';
import { showFormSheet } from './showFormSheet';

/** The server refuses low prices: what was typed stays. */
async function sell({ price }: FormValues) {
  // The limit itself passes: 7000 gets an answer, while 6999 gets the toast and `undefined`.
  if (Number(price) >= 7000) return readResponse({ code: '1' });
  DvToast.showError('报价过低');
  return undefined;
}

class BuyForm extends FormController {
  readonly title = S.loaded.goods_buy_in;
  /**
   * The maximum need not lie on a step: counting by 10 from 10 gives 10, 20 and 30, but not 35.
   */
  readonly form = {
    quantity: number(S.loaded.purchase_amount, { key: 'quantity', min: 10, max: 35, step: 10, unit: 'kg' }),
    price: edit(S.loaded.purchase_price, {
      key: 'price',
      required: true,
      input: 'numeric',
      formatter: TextInputFormatUtils.numbers,
    }),
    place: select(S.loaded.grant_location, async () => ({ id: '1', name: '浙江省宁波市北仑区大港二路 18 号' }), {
      required: true,
    }),
  };
  readonly actions: Action[] = [
    { text: S.loaded.cancel, color: 'lineGrey', does: () => this.route.close() },
    { text: S.loaded.confirm_buy_in, closes: true, run: () => this.submit(sell) },
  ];
}

export default { 'a form in a sheet': () => <DemoOpener text={S.loaded.buy_in} open={() => showFormSheet(BuyForm)} /> };
