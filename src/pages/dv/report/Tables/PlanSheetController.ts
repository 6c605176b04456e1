/*
 * Shows planned or completed pieces for a month, page by page. The route's mode settles both the
 * title and the kind of quantity asked for, while the product and month filters narrow the
 * request.
 */
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ProductionReportsApi } from '@/network/api/ProductionReportsApi';
import { Day } from '@/page_kit/list/Day';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { S } from '@/resources/S';
import type { PlanSheetArgs } from '@/router/ReportsRoute';
import { TableController } from './TableController';

/** How many pieces of each product were planned, or completed, on the days of a month. */
export class PlanSheetController extends TableController<PlanSheetArgs> {
  /**
   * Anything but accomplishedQty, even a missing mode, means planned. It stands before the title,
   * which reads it.
   */
  private readonly isPlanned = this.getArgOrParams('mode') !== 'accomplishedQty';
  readonly title = this.isPlanned ? S.loaded.planned_number_label : S.loaded.finish_number;
  private readonly product = new OneOf(
    'productId',
    optionsOf(this, DropDownApi.getNumberedOptions(DropType.products), S.loaded.all_product),
  );
  private readonly month = new Day('time', ['month']);
  override readonly filters = [this.product, this.month];

  /**
   * The filters are read at each request, and no chosen product leaves productId undefined.
   */
  protected ask(currentPage: number) {
    return ProductionReportsApi.getPlannedOrCompletedQuantityStatement({
      qtyType: this.isPlanned ? '0' : '1',
      productId: this.product.value?.titleId,
      time: this.month.text,
      currentPage,
    });
  }
}
