/*
 * Shows one order with the trades made on it, and lets the user cancel it while its state allows
 * that. read loads the order and builds the whole list of rows from it, first those of the order
 * and then those of its trades. lookAgain is the same reading, so a state that has changed in the
 * meantime also decides anew whether cancelling is offered.
 */
import type { OrderDetailEntity } from '@/entity/trading/OrderEntities';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goFreightInfoPage } from '@/router/TradingRoute';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { detail, type DvFormEntity, header, own } from '@/ui_kit/DvForm/DvFormEntity';
import { contractRow } from '../contracts';
import { stateOf } from '../orderStates';

/** Here, other states go without saying. */
const colors = new Map([
  ['0', '#ec403b'],
  ['1', '#ff9f0a'],
  ['2', 'var(--text)'],
]);

/** An order that waits for its price, and what was dealt on it so far. */
export class PendingOrderController extends FormController<{ id: string | null }> {
  readonly title = S.loaded.order_detail_label;
  private readonly id = this.getArgOrParams('id') ?? '';
  private order?: OrderDetailEntity;
  /**
   * There are no named fields, because the number of rows depends on the trades. The rows getter
   * is overridden instead and gives the list that read has built, which is empty until the order
   * has come.
   */
  readonly form = undefined;
  private all: DvFormEntity[] = [];
  override get rows() {
    return this.all;
  }

  private readonly cancel: Action = {
    text: S.loaded.cancel_order,
    question: S.loaded.confirm_cancel_order,
    cancels: true,
    run: () => this.send(TradingApi.cancelOrder(this.id)),
    closes: true,
  };
  get actions() {
    // Cancelling is offered in the states '0' and '1' alone. Before the order has come there is no
    // status to match, so there is no action either.
    return ['0', '1'].includes(this.order?.status ?? '') ? [this.cancel] : [];
  }

  override onInit() {
    void this.read();
  }
  /** It may be cancelled already. */
  override lookAgain() {
    return this.read();
  }
  private async read() {
    const order = await this.load(TradingApi.getOrderDetail(this.id));
    // When loading brings no order, the former one and its rows stay in place, and whoever called
    // lookAgain gets false.
    if (!order) return false;
    this.order = order;
    this.all = [...this.rowsOf(order), ...this.tradesOf(order)];
    this.update();
    return true;
  }

  private rowsOf(order: OrderDetailEntity) {
    const t = S.loaded;
    // Undefined for a state that is not in the map, and the status row then shows its title
    // without a text. So '1' is named in its color, while '3' would leave the value blank.
    const color = colors.get(order.status ?? '');
    return [
      detail(t.order_no, order.orderNo),
      detail(t.variety, order.productName),
      detail(t.item_code, order.model),
      detail(t.item_brand, order.brandName),
      detail(t.unit_price, order.price),
      detail(t.item_unit, order.unitName),
      detail(t.transport_cost, order.freight, { onTap: goFreightInfoPage }),
      detail(t.material_info_num, order.quantity),
      detail(t.order_total_price, order.totalAmount),
      detail(t.trade_quantity_tons, order.tradeQuantity, { absent: !['1', '2'].includes(order.status ?? '') }),
      own(() => (
        <DvDetailsItemView title={t.status} value="">
          {color && <b style={{ color }}>{stateOf(order.status).text}</b>}
        </DvDetailsItemView>
      )),
      detail(t.order_time, order.orderTime),
      detail(t.grant_location, order.address),
    ];
  }

  /**
   * Every trade gives a header and four rows, flattened into one list, so two trades make ten
   * entries. The index stands in the header only when there are several trades. Null for trades
   * counts as none and adds nothing.
   */
  private tradesOf({ trades }: OrderDetailEntity) {
    const { trade_record, index, trade_quantity, trade_time } = S.loaded;
    return (trades ?? []).flatMap((trade) => [
      header(`${trade_record} ${trades!.length > 1 ? (trade.index ?? '') : ''}`),
      detail(index, trade.index),
      detail(trade_quantity, trade.quantity),
      detail(trade_time, trade.tradeTime),
      contractRow(trade.contractFile),
    ]);
  }
}
