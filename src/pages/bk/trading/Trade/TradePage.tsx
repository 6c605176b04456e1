/*
 * Shows one trade, read only. OneRecord fetches it by tradeId, PulledRecordView passes it on to
 * the function inside, and rowsOf turns it into the rows of the form. The rows are built anew
 * whenever that function runs, so they follow the record and are not kept anywhere.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { RawDealEntity } from '@/entity/trading/OrderEntities';
import { TradingApi } from '@/network/api/TradingApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { goFreightInfoPage } from '@/router/TradingRoute';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { detail } from '@/ui_kit/DvForm/DvFormEntity';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { contractRow } from '../contracts';

class TradeController extends DvPageController<{ tradeId: string | null }> {
  /**
   * The id is looked up inside the function, at the time of fetching and not when the controller
   * is built.
   */
  readonly trade = new OneRecord(this, () => TradingApi.getTradeDetail(this.getArgOrParams('tradeId') ?? ''));
}

/**
 * Unlike the rows of a pending order, these have no state. The contract has its place among the
 * others, as there is just one trade to show and no header is needed to tell several apart.
 */
function rowsOf(trade: RawDealEntity) {
  const t = S.loaded;
  return [
    detail(t.order_number, trade.tradeNo),
    detail(t.variety, trade.productName),
    detail(t.item_code, trade.model),
    detail(t.item_brand, trade.brandName),
    detail(t.unit_price, trade.price),
    detail(t.item_unit, trade.unitName),
    detail(t.transport_cost, trade.freight, { onTap: goFreightInfoPage }),
    detail(t.material_info_num, trade.quantity),
    detail(t.order_total_price, trade.totalAmount),
    contractRow(trade.contractFile),
    detail(t.grant_location, trade.address),
  ];
}

/** Something that the user has bought. */
export const TradePage = page(TradeController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.deal_details} />}>
    <PulledRecordView record={controller.trade}>
      {(trade) => <DvForm page={controller} rows={rowsOf(trade)} readOnly />}
    </PulledRecordView>
  </DvScaffold>
));
