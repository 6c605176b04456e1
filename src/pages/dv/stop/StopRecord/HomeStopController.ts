import { AccountUtils } from '@/account/AccountUtils';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DeviceFlowStatusEntity } from '@/entity/device/DeviceFlowEntity';
import type { GetStopRecordListEntity } from '@/entity/stop/StopEntities';
import type { StopRainbowBarDataEntity } from '@/entity/stop/StopRainbowBarDataEntity';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import { StopApi } from '@/network/api/StopApi';
import { convert, orNone } from '@/network/convert';
import type { Action } from '@/page_kit/action/Action';
import type { Query } from '@/page_kit/list/Filter';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { StopRecordController } from './StopRecordController';

/** The stops of one machine, a tab of its page. */
export class HomeStopController extends StopRecordController {
  /** The stop that somebody has entered, and that goes on. */
  ongoing: GetStopRecordListEntity | null = null;
  timeline: StopRainbowBarDataEntity | null = null;
  private ongoingRead?: Promise<boolean>;
  private hasLeft = false;

  private get machineId() {
    return this.outer!.machineId ?? '';
  }
  override get query(): Query {
    return { ...super.query, macId: this.machineId };
  }

  /** On the other tabs a stop may have ended, or a task begun. */
  override didPushNext() {
    this.hasLeft = this.outer!.currentPageId !== '3';
  }
  override didPopNext() {
    if (this.hasLeft) this.catchUp();
  }

  /** Whoever ends a stop sees another one, or none, before he can end it again. */
  override async reload(tabs?: string[]) {
    const isRead = await super.reload(tabs);
    return (await this.ongoingRead) && isRead;
  }
  override async readAround() {
    this.ongoingRead = this.readOngoing();
    await Promise.all([this.ongoingRead, this.readTimeline()]);
  }

  readonly endStop: Action = {
    text: S.loaded.stop_end_label,
    run: async () => {
      const stop = this.ongoing;
      if (!stop) return undefined; // it has ended meanwhile
      const question = await untilBack(this.questionOfSteps());
      if (question === undefined) return undefined;
      const { noteaftertheshutdowntheproductionprocesswillnotchange: note, confirm_stop_mac_text } = S.loaded;
      const isSure = question
        ? await DvDialog.showConfirmDialog(note, { title: question })
        : await DvDialog.showConfirmDialog(confirm_stop_mac_text(this.outer!.machineName ?? ''));
      return isSure ? this.send(StopApi.stopEndRecord(stop)) : undefined;
    },
  };

  /** Asks whether the stop shall end though a step of the tasks in production is not done. Null when all are, nothing when nobody knows. */
  private async questionOfSteps() {
    if (!AccountUtils.isImmMode()) return null;
    const detail = await this.send(MacDetailApi.getHomeMacDetail(this.machineId));
    if (detail.code !== '1') return undefined;
    const taskNos = detail.data?.[0]?.tasks?.flatMap(({ taskNo }) => taskNo || []).join();
    if (!taskNos) return null;
    const flow = MacDetailApi.getDeviceFlowStatus(taskNos);
    const { code, data, isUnanswered } = await this.send(flow, { showErrorMsg: true });
    if (isUnanswered) return undefined;
    if (code !== '1' || !data) return null;
    const questions: [keyof DeviceFlowStatusEntity, string][] = [
      ['changeMoldStatus', S.loaded.endshutdown],
      ['debugStatus', S.loaded.ifthedebuggingofthecurrenttaskisnotcompletedistheshutdownover],
      ['firstCheckStatus', S.loaded.the_current_task_fails_the_first_inspection_end_the_shutdown],
    ];
    return questions.find(([step]) => data[step] === '0')?.[1] ?? null;
  }

  private async readOngoing() {
    const request = orNone(StopApi.getStopRecordList(this.machineId));
    const { code } = await this.questions.ask('ongoing', request, ([stop]) => {
      this.ongoing = stop ?? null;
      this.update();
    });
    return code === '1';
  }

  private async readTimeline() {
    const { timeType = '0', startTime: customStartTime, endTime: customEndTime } = this.query;
    const period = { machineId: this.machineId, timeType, customStartTime, customEndTime };
    // That there is no timeline is an answer, too.
    const request = convert(StopApi.stopRainbowBarData(period), ({ data, ...answer }) => ({ ...answer, data: [data] }));
    await this.questions.ask('timeline', request, ([timeline]) => {
      this.timeline = timeline ?? null;
      this.update();
    });
  }
}
