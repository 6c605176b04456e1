import { toDay } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { StopRecordListEntity } from '@/entity/stop/StopRecordListEntity';
import { StopRecordApi } from '@/network/api/StopRecordApi';
import { PermissionUtil } from '@/page_kit/action/PermissionUtil';
import { PagedList } from '@/page_kit/list/PagedList';
import { S } from '@/resources/S';
import { goAddStopRecord, goHandStopRecordList, goStopDetail } from '@/router/StopRecordRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { screeningTextOf } from './screeningText';

/** The last of the periods to choose from: the user says from when until when. */
const CUSTOM = 4;

const midnight = (date: Date | undefined) => date && `${toDay(date)} 00:00`;

class StopRecordListState {
  /** The place of the chosen period among those that are offered; none at first. */
  period?: number;
  /** The user's own period, once he has chosen one. */
  startDate?: Date;
  endDate?: Date;
  /** Says which stops the server lists. */
  screeningText = screeningTextOf(null);
  hasAddPermission = false;
  hasHandStopPermission = false;
}

/** A list of stops, whichever machines it is about. */
export abstract class StopRecordListController extends DvPageController<any> {
  readonly state = new StopRecordListState();
  /** The list reads itself anew with each of them. */
  revision = 0;
  readonly pages = new PagedList<StopRecordListEntity>(
    (page) =>
      this.send(
        StopRecordApi.downtimeRecord({
          page,
          macId: this.macIds.join() || this.noMachine,
          timeType: this.timeType,
          ...this.ownPeriod,
        }),
      ),
    () => this.update(),
  );

  /** The machines whose stops are listed. */
  protected abstract get macIds(): string[];
  /** What the server is told when there are none. */
  protected readonly noMachine?: string;

  protected get timeType() {
    return this.state.period?.toString();
  }

  protected get ownPeriod() {
    return { startTime: midnight(this.state.startDate), endTime: midnight(this.state.endDate) };
  }

  override onInit() {
    void this.checkPermission();
    void this.getShutdownScreening();
  }

  onRefresh(): Promise<unknown> {
    return this.pages.refresh();
  }

  callRefresh() {
    this.revision++;
    this.update();
  }

  async choosePeriod(period: number) {
    const { state } = this;
    state.period = period;
    this.update();
    if (period === CUSTOM) {
      const { startDate: start = new Date(), endDate: end = new Date() } = state;
      const range = await DvBottomSheetManager.showDateRangePicker({ start, end });
      if (range) Object.assign(state, { startDate: range.start, endDate: range.end });
      if (!state.startDate) {
        this.pages.rows = [];
        DvToast.showNormal(S.loaded.please_choose_start_and_endTime);
        return this.update();
      }
    }
    this.callRefresh();
  }

  /** Lets the user say which stops he wants to see, by length and reason. */
  async screen() {
    const { chooseScreening } = await import('./ChooseStopDurationAndReasonDialog').finally(Loading.hold());
    if (!(await chooseScreening())) return;
    void this.getShutdownScreening();
    this.callRefresh();
  }

  async fillReason(stop: StopRecordListEntity) {
    const { fillStopReason } = await import('./StopReasonFillDialog').finally(Loading.hold());
    if (await fillStopReason(this, stop)) this.callRefresh();
  }

  openDetail({ downtimeId }: StopRecordListEntity) {
    void goStopDetail(downtimeId ?? '', false);
  }

  /** Enters a stop: of the machine, if there is but one. */
  async addStop(machine?: { macId: string | null; macName: string | null }) {
    if (!this.state.hasAddPermission) return DvToast.showNormal(S.loaded.not_permission);
    if (await goAddStopRecord({ isHome: Boolean(machine), ...machine })) this.callRefresh();
  }

  /** Shows the stops that people have entered. */
  openHandStops(macId?: string | null) {
    if (this.state.hasHandStopPermission) void goHandStopRecordList(macId);
    else DvToast.showNormal(S.loaded.not_permission);
  }

  private async getShutdownScreening() {
    const { data } = await this.send(StopRecordApi.getShutdownScreening());
    this.state.screeningText = screeningTextOf(data);
    this.update();
  }

  private async checkPermission() {
    const { stop: { startStop, handStop } = {} } = await PermissionUtil.getDefinePermission();
    const granted = await PermissionUtil.apply(this, [startStop, handStop]);
    this.state.hasAddPermission = granted.get(startStop) ?? false;
    this.state.hasHandStopPermission = granted.get(handStop) ?? false;
    this.update();
  }
}
