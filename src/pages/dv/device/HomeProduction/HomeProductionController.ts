import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import { joinPages, type LmtReportEntity } from '@/entity/report/LmtReportEntity';
import type { ProductionReportSortEntity } from '@/entity/report/ProductionReportSortEntity';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ProductionRecordApi } from '@/network/api/ProductionRecordApi';
import { PagedList } from '@/page_kit/list/PagedList';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { DeviceHome } from '../HomeDetail/DeviceHome';

const SEVEN_DAYS = 604_800_000;

class HomeProductionState {
  shiftOptions: DropDownItem[] = [];
  /** None stands for all of them. */
  shift?: DropDownItem;
  minDate: Date | null = null;
  readonly maxDate = new Date();
  startDate = new Date(this.maxDate.getTime() - SEVEN_DAYS);
  endDate = this.maxDate;
  searchText?: string;
  /** In the user's order, also before he has confirmed it. */
  columns: ProductionReportSortEntity[] = [];
  originalColumns: ProductionReportSortEntity[] = [];
}

/** What one machine has produced. */
export class HomeProductionController extends DvPageController {
  readonly state = new HomeProductionState();
  /** Every page is a table of its own. */
  readonly pages = new PagedList<LmtReportEntity>(
    (currentPage) => this.getProductionRecords(currentPage),
    () => this.update(),
  );

  constructor(
    route: Route,
    private readonly home: DeviceHome,
  ) {
    super(route);
  }

  override onInit() {
    void this.getItemsShiftData();
    void this.getNormalDropdownOptionOfYear();
    void this.getProductionReportSort();
  }

  get report() {
    return joinPages(this.pages.rows);
  }

  chooseShift(shift: DropDownItem) {
    this.state.shift = shift;
    this.update();
    void this.pages.refresh();
  }

  async choosePeriod() {
    const { startDate: start, endDate: end, minDate: minDateTime, maxDate: maxDateTime } = this.state;
    const range = await DvBottomSheetManager.showDateRangePicker({ start, end, minDateTime, maxDateTime });
    if (!range) return;
    Object.assign(this.state, { startDate: range.start, endDate: range.end });
    void this.pages.refresh();
  }

  async searchFor(text: string) {
    this.state.searchText = text;
    await this.pages.refresh().finally(Loading.hold());
  }

  /** Lets the user arrange the columns. The server keeps them so, and lays the table out anew. */
  async arrangeColumns() {
    const { state } = this;
    const { showSortDrawer } = await import('@/ui_kit/DvSortDrawer/DvSortDrawer').finally(Loading.hold());
    const confirmed = await showSortDrawer({
      title: S.loaded.filter_and_sort,
      items: state.columns,
      defaults: () => state.originalColumns,
      onChange: (columns) => (state.columns = columns),
    });
    // None could be read, then: to save none would take the user's own from him.
    if (confirmed?.length) void this.saveProductionReportTitleSort(confirmed);
  }

  private async saveProductionReportTitleSort(columns: ProductionReportSortEntity[]) {
    const { code } = await this.send(ProductionRecordApi.saveProductionReportTitleSort(columns));
    if (code === '1') await this.pages.refresh();
  }

  private async getProductionRecords(currentPage: number) {
    const { shift, startDate, endDate, searchText } = this.state;
    const response = await this.send(
      ProductionRecordApi.getProductionRecords({
        machineId: this.home.macId,
        shiftId: shift?.titleId,
        startDate,
        endDate,
        productNameOrNoOrSpec: searchText,
        currentPage,
      }),
    );
    return { ...response, currentPage, data: response.data && [response.data] };
  }

  private async getItemsShiftData() {
    const { code, data } = await this.send(DropDownApi.getNormalDropdownOption(DropType.shifts));
    if (code !== '1') return;
    this.state.shiftOptions = [{ title: S.loaded.all_shifts, titleId: null }, ...(data ?? [])];
    this.update();
  }

  private async getNormalDropdownOptionOfYear() {
    const { data } = await this.send(ProductionRecordApi.getNormalDropdownOptionOfYear());
    if (data?.[0]) this.state.minDate = new Date(data[0], 0);
  }

  private async getProductionReportSort() {
    const { data } = await this.send(ProductionRecordApi.getProductionReportSort());
    this.state.columns = this.state.originalColumns = data ?? [];
  }
}
