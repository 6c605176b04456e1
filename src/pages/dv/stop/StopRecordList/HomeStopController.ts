/*
 * Adds to the list of stops what the page of one machine needs: the stop that still goes on, the
 * bar of machine states, and the ending of a stop. A refresh reads three things side by side, and
 * the two extra ones redraw the page by themselves when they arrive. Ending a stop goes through a
 * question, whose wording depends on whether a task still has an open step, then the request, then
 * a fresh read of the list.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { Route } from '@/core_kit/pages/DvPageController';
import type { DeviceFlowStatusEntity } from '@/entity/device/DeviceFlowEntity';
import type { GetStopRecordListEntity } from '@/entity/stop/GetStopRecordListEntity';
import type { StopRainbowBarDataEntity } from '@/entity/stop/StopRainbowBarDataEntity';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import { StopRecordApi } from '@/network/api/StopRecordApi';
import type { DeviceHome } from '@/pages/dv/device/HomeDetail/DeviceHome';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { StopRecordListController } from './StopRecordListController';

/** The stops of one machine, a tab of its page. */
export class HomeStopController extends StopRecordListController {
  protected override readonly noMachine = '';
  /** The stop that somebody has entered, and that goes on. */
  ongoing: GetStopRecordListEntity | null = null;
  timeline: StopRainbowBarDataEntity | null = null;
  private hasLeft = false;

  constructor(
    route: Route,
    readonly home: DeviceHome,
  ) {
    super(route);
  }

  protected override get macIds() {
    return [this.home.macId ?? ''];
  }

  /** On the other tabs a stop may have ended, or a task begun. */
  override didPushNext() {
    // Noted when another page is opened on top and used when it closes again, so that coming back
    // to this tab from a page opened on it does not by itself cause a reload.
    this.hasLeft = this.home.currentPageId !== '3';
  }
  override didPopNext() {
    if (this.hasLeft) this.callRefresh();
  }

  /**
   * The header and the bar are not waited for. The promise handed back is that of the list alone,
   * so a slow bar does not hold up the list's refresh.
   */
  override onRefresh() {
    void this.getHeaderStopItemDetail();
    void this.getRainbowData();
    return super.onRefresh();
  }

  override addStop() {
    return super.addStop(this.home);
  }

  async endStop() {
    // Kept in a constant, because a refresh may replace ongoing while the questions below are
    // being answered. The stop that is sent is the one that was there at the tap.
    const stop = this.ongoing;
    if (!stop) return;
    const unfinished = await this.findUnfinishedStep();
    const { noteaftertheshutdowntheproductionprocesswillnotchange: note, confirm_stop_mac_text } = S.loaded;
    // An unfinished step turns its question into the title with the note below it; otherwise the
    // plain question names the machine.
    const isSure = unfinished
      ? await DvDialog.showConfirmDialog(note, { title: unfinished })
      : await DvDialog.showConfirmDialog(confirm_stop_mac_text(this.home.macName ?? ''));
    if (!isSure) return;
    const { code } = await this.send(StopRecordApi.stopEndRecord(stop));
    if (code !== '1') return;
    DvToast.showSuccess(S.loaded.do_ok);
    // Cleared at once, so the section of the ongoing stop goes with the next redraw and does not
    // wait for the header to be read again.
    this.ongoing = null;
    this.callRefresh();
  }

  /** Asks whether the stop shall end though a step of the tasks in production is not done; nothing when all are. */
  private async findUnfinishedStep() {
    // Each early return here gives undefined, which leads endStop to its plain question. A failed
    // lookup therefore does not keep the user from ending the stop.
    if (!AccountUtils.isImmMode()) return;
    const detail = await this.send(MacDetailApi.getHomeMacDetail(this.home.macId), { showLoading: true, showErrorMsg: false });
    // Tasks without a number are dropped: 'A1', null and 'B2' become 'A1,B2'. With no numbers at
    // all the text is empty and the search ends.
    const taskNos = detail.data?.[0]?.tasks?.flatMap(({ taskNo }) => taskNo || []).join();
    if (!taskNos) return;
    const { code, data } = await this.send(MacDetailApi.getDeviceFlowStatus(taskNos), { showLoading: true, showErrorMsg: true });
    if (code !== '1' || !data) return;
    // The order matters, as only the first step with status '0' is asked about. If debugStatus and
    // firstCheckStatus are both '0', the question is the one about debugging.
    const questions: [keyof DeviceFlowStatusEntity, string][] = [
      ['changeMoldStatus', S.loaded.endshutdown],
      ['debugStatus', S.loaded.ifthedebuggingofthecurrenttaskisnotcompletedistheshutdownover],
      ['firstCheckStatus', S.loaded.the_current_task_fails_the_first_inspection_end_the_shutdown],
    ];
    return questions.find(([step]) => data[step] === '0')?.[1];
  }

  private async getHeaderStopItemDetail() {
    const { code, data } = await this.send(StopRecordApi.getStopRecordList(this.home.macId));
    // A failed read keeps the stop shown so far, whereas an empty list clears it.
    if (code !== '1') return;
    this.ongoing = data?.[0] ?? null;
    this.update();
  }

  private async getRainbowData() {
    // The same period goes out under other names than in the list's request, hence the renaming.
    // Before a period is chosen, '0' is sent as its type.
    const { startTime: customStartTime, endTime: customEndTime } = this.ownPeriod;
    const { code, data } = await this.send(
      StopRecordApi.stopRainbowBarData({
        machineId: this.macIds[0]!,
        timeType: this.timeType ?? '0',
        customStartTime,
        customEndTime,
      }),
    );
    if (code !== '1') return;
    this.timeline = data;
    this.update();
  }
}
