import { DvToast } from '@/core_kit/DvToast';
import { NavigateNativeUtil, OrientationMode } from '@/core_kit/host/NavigateNativeUtil';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { InfoModuleEntity } from '@/entity/record/InfoModuleEntity';
import type { MonitoredMachine } from '@/entity/record/MonitoredMachine';
import type { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { InfoModuleApi } from '@/network/api/InfoModuleApi';
import { PagedList } from '@/page_kit/list/PagedList';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { DateRange } from '@/ui_kit/DvDatePicker/DvDateRangePickerBottomSheet';

const DAY = 86_400_000;
const OPC = '5';

class InfoModuleHomeState {
  machineList: MonitoredMachine[] = [];
  machine?: MonitoredMachine;
  end = new Date();
  start = new Date(this.end.getTime() - 30 * DAY);
  titleList: InfoModuleEntity[] = [];
  /** The key of the table: with another one, it begins again at its top and loads itself. */
  choices = 0;
}

/** At most thirty whole days. */
function isShortEnough({ start, end }: DateRange) {
  const isShort = end.getTime() - start.getTime() < 31 * DAY;
  if (!isShort) DvToast.showNormal(S.loaded.info_module_time_do_label);
  return isShort;
}

/** What one machine recorded with every shot. */
export class InfoModuleHomeController extends DvPageController {
  readonly state = new InfoModuleHomeState();
  /** Every page is a table of its own. */
  readonly pages = new PagedList<LmtReportEntity>(
    (pageIndex) => this.getMonitorDataInfo(pageIndex),
    () => this.update(),
  );
  private machinesAsked?: Promise<void>;

  override onInit() {
    this.machinesAsked = this.getAllMacDataSource();
    void this.getMonitorDataSort();
  }

  override onClose() {
    void NavigateNativeUtil.setOrientationMode(OrientationMode.portrait);
  }

  /** Machines that are connected by OPC record all that they have. */
  get canChooseTitles() {
    return this.state.machine?.connectWay !== OPC;
  }

  refresh = async () => {
    await this.machinesAsked;
    return this.state.machine?.titleId ? this.pages.refresh() : undefined;
  };

  chooseMachine(machine: MonitoredMachine) {
    this.state.machine = machine;
    this.loadAnew();
  }

  async handleTimeRangePicker() {
    const { start, end } = this.state;
    const hint = S.loaded.info_module_time_label;
    const range = await DvBottomSheetManager.showDateTimeRangePicker({
      start,
      end,
      hint,
      withMinute: false,
      accept: isShortEnough,
    });
    if (!range) return;
    Object.assign(this.state, range);
    this.loadAnew();
  }

  /** Lets the user switch values on and off. The server keeps them so, and lays the table out anew. */
  async chooseTitles() {
    const { showTitleDrawer } = await import('./TitleDrawer').finally(Loading.hold());
    const choice = await showTitleDrawer(this.state.titleList);
    // Without titles, none could be read: to save none would take the user's own from him.
    if (choice === 'save' && this.state.titleList.length) await this.saveMonitorDataTitleSort();
    if (choice === 'reset') await this.resetMonitorDataTitleSort();
  }

  private async saveMonitorDataTitleSort() {
    const { code } = await this.send(InfoModuleApi.saveMonitorDataTitleSort(this.state.titleList));
    if (code === '1') this.showChosenTitles();
  }

  private async resetMonitorDataTitleSort() {
    const { code } = await this.send(InfoModuleApi.resetMonitorDataTitleSort());
    if (code !== '1') return;
    void this.getMonitorDataSort();
    this.showChosenTitles();
  }

  private showChosenTitles() {
    DvToast.showSuccess(S.loaded.do_ok);
    this.loadAnew();
  }

  private loadAnew() {
    this.state.choices++;
    this.update();
  }

  private async getAllMacDataSource() {
    const { data } = await this.send(InfoModuleApi.equipmentNameInfo());
    this.state.machineList = data ?? [];
    this.state.machine = data?.[0];
    this.update();
  }

  private async getMonitorDataSort() {
    const { data } = await this.send(InfoModuleApi.getMonitorDataSort());
    if (data) this.state.titleList = data;
  }

  private async getMonitorDataInfo(pageIndex: number) {
    const { machine, start, end } = this.state;
    const response = await this.send(InfoModuleApi.getMonitorDataInfo({ machineId: machine!.titleId, start, end, pageIndex }));
    // How many pages there are is known only from the second one on.
    const generalPage = pageIndex === 1 ? 2 : response.generalPage;
    return { ...response, generalPage, data: response.data && [response.data] };
  }
}
