import filter from 'assets/images/common/filter.svg';
import { DvToast } from '@/core_kit/DvToast';
import { NavigateNativeUtil, OrientationMode } from '@/core_kit/host/NavigateNativeUtil';
import type { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import type { ProductionReportSortEntity } from '@/entity/report/ProductionReportSortEntity';
import { InfoModuleApi } from '@/network/api/InfoModuleApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { Period } from '@/page_kit/list/Period';
import { RecordLists, whole } from '@/page_kit/list/RecordLists';
import { lookUp } from '@/page_kit/lookUp';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import type { DateRange } from '@/ui_kit/DvDatePicker/DvDateRangePicker';
import { showSortDrawer } from '@/ui_kit/DvSortDrawer/showSortDrawer';

const DAY = 86_400_000;
const OPC = '5';

/** At most thirty whole days. */
function isShortEnough({ start, end }: DateRange) {
  const isShort = end.getTime() - start.getTime() < 31 * DAY;
  if (!isShort) DvToast.showNormal(S.loaded.info_module_time_do_label);
  return isShort;
}

/** What one machine recorded with every shot. */
export class InfoModuleHomeController extends ListController<LmtReportEntity> {
  readonly title = S.loaded.info_module;
  readonly machines = new OneRecord(this, () => InfoModuleApi.equipmentNameInfo());
  /** As the user has ticked them, also before he has confirmed it; none until the server has named them. */
  private titles?: ProductionReportSortEntity[];

  private readonly machine = new OneOf('machineId', () => this.machines.data ?? [], { title: S.loaded.choose_device });
  private readonly period = new Period(['startTime', 'endTime'], {
    title: S.loaded.time_label,
    since: 30,
    sheet: () => ({ unit: 'hour', hint: S.loaded.info_module_time_label, accept: isShortEnough }),
  });
  override readonly filters = [this.machine, this.period];
  /** None before there is a machine. */
  readonly lists = new RecordLists<LmtReportEntity>(
    this,
    (page) => this.getMonitorDataInfo(page),
    () => (this.machine.value ? whole : []),
  );

  override onInit() {
    void this.machines.read();
    void this.readTitles();
  }

  override onClose() {
    void NavigateNativeUtil.setOrientationMode(OrientationMode.portrait);
  }

  /** Machines that are connected by OPC record all that they have. */
  override get menu(): Action[] {
    const machine = this.machines.data?.find(({ titleId }) => titleId === this.machine.value?.titleId);
    if (machine?.connectWay === OPC) return [];
    return [{ text: S.loaded.filter_and_sort, icon: filter, run: () => this.chooseTitles() }];
  }

  /** Lets the user switch values on and off. The server keeps them so, whatever he does next, and lays the table out anew. */
  private async chooseTitles() {
    if (!this.titles) this.keepTitles(await lookUp(this, InfoModuleApi.getMonitorDataSort()));
    if (!this.titles) return undefined;
    const confirmed = await showSortDrawer({
      title: S.loaded.filter_and_sort,
      tip: S.loaded.only_brennik_label,
      hasFixedOrder: true,
      items: this.titles,
      onChange: (titles) => (this.titles = titles),
    });
    // The server may have named none: to save none would take the user's own from him.
    if (confirmed?.length) return InfoModuleApi.saveMonitorDataTitleSort(confirmed).send();
    if (confirmed !== null) return undefined;
    const response = await InfoModuleApi.resetMonitorDataTitleSort().send();
    if (response.code === '1') {
      this.titles = undefined;
      void this.readTitles();
    }
    return response;
  }

  private async readTitles() {
    this.keepTitles(await this.send(InfoModuleApi.getMonitorDataSort()));
  }

  /** The first answer counts: the user may have ticked others since. */
  private keepTitles(answer?: ApiResponse<ProductionReportSortEntity[] | null>) {
    if (answer?.code === '1') this.titles ??= answer.data ?? [];
  }

  private async getMonitorDataInfo(pageIndex: number) {
    const { machine, period } = this;
    const machineId = machine.value?.titleId ?? '';
    const shots = InfoModuleApi.getMonitorDataInfo({ machineId, start: period.start!, end: period.end!, pageIndex });
    const response = await this.send(shots);
    // How many pages there are is known only from the second one on.
    const generalPage = pageIndex === 1 ? 2 : response.generalPage;
    return { ...response, generalPage, data: response.data && [response.data] };
  }
}
