import { DvToast } from '@/core_kit/DvToast';
import { showOverlay } from '@/core_kit/overlay/overlay';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { CraftSheetApi } from '@/network/api/CraftSheetApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { SyncDialog } from './SyncDialog';

/** No transfer is under way: none has begun, or it has ended well or badly. */
const resting = new Set(['0', '5', '6', '7']);
/** By a serial line or by signals alone, a machine can't send its parameters. */
const mute = new Set(['1', '2']);

/** Has a machine send its parameters to the server. That takes a while, and goes on when nobody looks. */
export class MachineSync {
  /** As the server last said; null when nothing is under way. */
  step: string | null = null;
  /** Whether the server has taken the order for it. */
  isOrdered = Promise.resolve(true);

  private isHidden = false;

  constructor(
    private readonly page: DvPageController,
    private readonly machineId: string,
    private readonly onDone: () => unknown,
  ) {}

  readonly readStep = async () => {
    const { code, data } = await this.page.send(CraftSheetApi.getMachineDataStep(this.machineId));
    return code === '1' ? (data?.flowStatus ?? null) : null;
  };

  /** Shows a transfer that somebody has begun before the page was opened. */
  async takeUp() {
    const step = this.machineId && (await this.readStep());
    if (!step || resting.has(step) || this.step !== null) return;
    this.step = step;
    if (!this.isHidden) await this.follow();
  }
  /** Another page lies over the sheet, where nobody wants to hear of a transfer. */
  hide(isHidden: boolean) {
    this.isHidden = isHidden;
  }

  /** Begins a transfer, or shows the one that is under way. */
  async begin(connectWay: string | null | undefined) {
    const t = S.loaded;
    if (this.step === null) {
      if (mute.has(connectWay ?? '')) return DvToast.showNormal(t.device_not_support_sync_current_process_hint);
      if (!(await DvDialog.showConfirmDialog(t.process_clould_sync_to_local_hint))) return;
      if (!this.machineId) return DvToast.showError(t.device_disconnect_can_not_upload_cur_work);
      if (this.step === null) this.isOrdered = this.order();
    }
    return this.follow();
  }

  private async order() {
    this.step = '0';
    const { code } = await this.page.send(CraftSheetApi.requestMachineData(this.machineId, '0'));
    if (code !== '1') this.step = null; // also when nobody looks any more
    return code === '1';
  }

  private async follow() {
    const isDone = await showOverlay<boolean>((close) => <SyncDialog sync={this} onEnd={close} onCancel={this.cancel} />, {
      label: S.loaded.start_connect_server,
    });
    if (this.page.cancelToken.aborted) return;
    if (isDone === undefined) return DvToast.showNormal(S.loaded.switch_to_back_hint);
    this.step = null;
    if (isDone) await this.onDone();
  }

  /** Arrives whatever the user does next. */
  private readonly cancel = () => void CraftSheetApi.requestMachineData(this.machineId, '1').send();
}
