/*
 * Lists what one machine has produced, narrowed by shift, period and a product search, and lets
 * the user arrange the table's columns. The period and the search are written into fields first
 * and then restart the list, and each request for a page reads the fields afresh. At the start two
 * requests run side by side: one gives the earliest date for the picker, the other the columns
 * that the drawer begins with.
 */
import filter from 'assets/images/rawMaterial/ic_shuaixuan.png';
import { Loading } from '@/core_kit/overlay/Loading';
import type { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import type { ProductionReportSortEntity } from '@/entity/report/ProductionReportSortEntity';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ProductionRecordApi } from '@/network/api/ProductionRecordApi';
import type { Filter } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { DeviceHome } from '../HomeDetail/DeviceHome';

/**
 * In milliseconds: 7 × 24 × 60 × 60 × 1000.
 */
const SEVEN_DAYS = 604_800_000;

/** What one machine has produced. */
export class HomeProductionController extends ListController<LmtReportEntity, object, DeviceHome> {
  readonly title = S.loaded.product_label;
  /**
   * Stays null, and goes to the picker as such, until the server has named a first year.
   */
  private minDate: Date | null = null;
  /**
   * Taken once when the controller is made, so the picker's upper limit does not move while the
   * tab stays open. It must stand before the two dates below, whose initial values read it.
   */
  private readonly maxDate = new Date();
  private startDate = new Date(this.maxDate.getTime() - SEVEN_DAYS);
  /**
   * At first the same Date object as maxDate, so replace it, as choosePeriod does, and do not
   * change it in place.
   */
  private endDate = this.maxDate;
  /** The product that the user searches for, by name, number or kind. */
  private product?: string;
  /** In the user's order, also before he has confirmed it. */
  private columns: ProductionReportSortEntity[] = [];
  /**
   * The columns as the server last gave them, which the drawer gets as its defaults.
   */
  private originalColumns: ProductionReportSortEntity[] = [];

  private readonly shift = new OneOf(
    'shiftId',
    optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.shifts), S.loaded.all_shifts),
  );
  /**
   * The query stays empty because the dates reach the request through startDate and endDate.
   */
  private readonly period: Filter = {
    query: {},
    column: (changed) => ({ title: S.loaded.time_label, onOpen: () => this.choosePeriod(changed) }),
  };
  /**
   * Stands among the filters for the sake of its button. It ignores the callback for changes,
   * since arrangeColumns reloads the list itself once the order is saved.
   */
  private readonly arrangement: Filter = {
    query: {},
    column: () => ({ title: S.loaded.screen, icon: filter, onOpen: () => this.arrangeColumns() }),
  };
  /**
   * The menu shows its columns in this order.
   */
  override readonly filters = [this.shift, this.period, this.arrangement];
  readonly lists = new RecordLists<LmtReportEntity>(this, (page) => this.getProductionRecords(page));

  override onInit() {
    void this.getNormalDropdownOptionOfYear();
    void this.getProductionReportSort();
  }

  searchFor(product: string) {
    // Cancelling the search passes an empty string, which is sent as the product like any other
    // text.
    this.product = product;
    this.restart();
  }

  private async choosePeriod(changed: () => void) {
    const { startDate: start, endDate: end, minDate: minDateTime, maxDate: maxDateTime } = this;
    const range = await DvBottomSheetManager.showDateRangePicker({ start, end, minDateTime, maxDateTime });
    // A picker closed without a range leaves both the dates and the list as they were.
    if (!range) return;
    // Both dates must be in place before the callback, which starts the new reading of the list.
    Object.assign(this, { startDate: range.start, endDate: range.end });
    changed();
  }

  /** Lets the user arrange the columns. The server keeps them so, whatever he does next, and lays the table out anew. */
  private async arrangeColumns() {
    // The hold begins while the drawer's code is being fetched, and finally runs what it returned,
    // so it ends even if the import fails.
    const { showSortDrawer } = await import('@/ui_kit/DvSortDrawer/DvSortDrawer').finally(Loading.hold());
    const confirmed = await showSortDrawer({
      title: S.loaded.filter_and_sort,
      items: this.columns,
      defaults: () => this.originalColumns,
      // An order that was not confirmed is therefore what the drawer starts from the next time it
      // opens.
      onChange: (columns) => (this.columns = columns),
    });
    // None could be read, then: to save none would take the user's own from him.
    if (!confirmed?.length) return;
    const { code } = await ProductionRecordApi.saveProductionReportTitleSort(confirmed).send();
    // With another code the table is not read again, though columns keeps the new order.
    if (code === '1') this.reload();
  }

  private async getProductionRecords(currentPage: number) {
    const { startDate, endDate, product } = this;
    const response = await this.send(
      ProductionRecordApi.getProductionRecords({
        machineId: this.home?.macId ?? null,
        shiftId: this.shift.value?.titleId,
        startDate,
        endDate,
        productNameOrNoOrSpec: product,
        currentPage,
      }),
    );
    // A page brings one report, which is wrapped to become its single row. Without data the empty
    // value itself is passed on, not a list that holds it.
    return { ...response, currentPage, data: response.data && [response.data] };
  }

  private async getNormalDropdownOptionOfYear() {
    const { data } = await this.send(ProductionRecordApi.getNormalDropdownOptionOfYear());
    // A first year of 2021 gives 1 January 2021, local time; an empty list leaves the picker
    // without a lower limit.
    if (data?.[0]) this.minDate = new Date(data[0], 0);
  }

  private async getProductionReportSort() {
    const { data } = await this.send(ProductionRecordApi.getProductionReportSort());
    this.originalColumns = data ?? [];
    // Both fields share one array until the drawer reports a change, so sorting it in place would
    // alter the defaults too.
    this.columns = this.originalColumns;
  }
}
