import menuFilter from 'assets/images/common/filter.svg';
import filter from 'assets/images/partner/filter.svg';
import { NavigateNativeUtil, OrientationMode } from '@/core_kit/host/NavigateNativeUtil';
import type { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import type { ProductionReportSortEntity } from '@/entity/report/ProductionReportSortEntity';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ProductionRecordApi } from '@/network/api/ProductionRecordApi';
import { type ApiResponse, mayBeDone } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import type { Filter } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { onlyOption } from '@/page_kit/list/onlyOption';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { Period } from '@/page_kit/list/Period';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { lookUp } from '@/page_kit/lookUp';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { S } from '@/resources/S';
import { showSortDrawer } from '@/ui_kit/DvSortDrawer/showSortDrawer';

interface Args {
  /** "1": the page is about the given machine alone, and has no head bar. */
  fromHome: string;
  machineId: string;
}

/** What the machines have produced; or one of them, as a tab of its page. */
export class ProductionRecordsController extends ListController<LmtReportEntity, Args, MachinePage> {
  readonly title = this.outer ? S.loaded.product_label : S.loaded.production_record;
  /** The one machine that it is about. */
  private readonly machineId =
    this.outer?.machineId ?? (this.getArgOrParams('fromHome') === '1' ? this.getArgOrParams('machineId') : undefined);
  readonly hasHead = !this.machineId;
  private minDate: Date | null = null;
  /** The product that the user searches for, by name, number or kind. */
  private product?: string;
  /** In the user's order, also before he has confirmed it; none until the server has named them. */
  private columns?: ProductionReportSortEntity[];
  private originalColumns: ProductionReportSortEntity[] = [];

  private readonly shift = new OneOf(
    'shiftId',
    optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.shifts), S.loaded.all_shifts),
  );
  private readonly period = new Period(['startTime', 'endTime'], {
    title: S.loaded.time_label,
    since: 7,
    sheet: () => ({ minDateTime: this.minDate, maxDateTime: new Date() }),
  });
  private readonly arrangement: Filter = {
    query: {},
    column: () => ({ title: S.loaded.screen, icon: filter, onOpen: () => this.arrangeHere() }),
  };
  private readonly machine = this.outer ? undefined : this.machines();
  override readonly filters = [
    ...(this.machine ? [this.machine] : []),
    this.shift,
    this.period,
    ...(this.hasHead ? [] : [this.arrangement]),
  ];
  readonly lists = new RecordLists<LmtReportEntity>(this, (page) => this.getProductionRecords(page));

  private machines() {
    const { machineId } = this;
    if (machineId) {
      return new OneOf('machineId', onlyOption(this, 'device', machineId), { locked: () => true });
    }
    const machines = DropDownApi.getNormalDropdownOption(DropType.stoppableMachines);
    return new OneOf('machineId', optionsOf(this, machines, S.loaded.all_devices));
  }

  override onInit() {
    void this.questions.ask('years', ProductionRecordApi.getNormalDropdownOptionOfYear(), (years) => {
      if (years?.[0]) this.minDate = new Date(years[0], 0);
    });
    void this.send(ProductionRecordApi.getProductionReportSort()).then((answer) => this.keepColumns(answer));
    if (this.hasHead) void NavigateNativeUtil.setOrientationMode(OrientationMode.auto);
  }
  override onClose() {
    if (this.hasHead) void NavigateNativeUtil.setOrientationMode(OrientationMode.portrait);
  }

  override get menu(): Action[] {
    return [{ text: S.loaded.filter_and_sort, icon: menuFilter, done: '', run: () => this.arrangeColumns() }];
  }
  /** On a machine's page, a button beside the filters does the same. */
  private async arrangeHere() {
    if (mayBeDone(await this.arrangeColumns())) this.catchUp();
  }

  searchFor(product: string | undefined) {
    this.product = product;
    this.restart();
  }

  /** Lets the user arrange the columns. The server keeps them so, whatever he does next, and lays the table out anew. */
  private async arrangeColumns() {
    if (!this.columns) this.keepColumns(await lookUp(this, ProductionRecordApi.getProductionReportSort()));
    if (!this.columns) return undefined;
    const confirmed = await showSortDrawer({
      title: S.loaded.filter_and_sort,
      items: this.columns,
      defaults: () => this.originalColumns,
      onChange: (columns) => (this.columns = columns),
    });
    // The server has named none, then: to save none would take the user's own from him.
    return confirmed?.length ? ProductionRecordApi.saveProductionReportTitleSort(confirmed).send() : undefined;
  }

  private async getProductionRecords(currentPage: number) {
    const response = await this.send(
      ProductionRecordApi.getProductionRecords({
        machineId: this.machineId ?? this.machine?.value?.titleId ?? null,
        shiftId: this.shift.value?.titleId,
        startDate: this.period.start!,
        endDate: this.period.end!,
        productNameOrNoOrSpec: this.product,
        currentPage,
      }),
    );
    return { ...response, data: response.data && [response.data] };
  }

  /** The first answer counts: the user may have changed their order since. */
  private keepColumns(answer?: ApiResponse<ProductionReportSortEntity[] | null>) {
    if (this.columns || answer?.code !== '1') return;
    this.originalColumns = answer.data ?? [];
    this.columns = this.originalColumns;
  }
}
