import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { GetStopRecordListEntity } from '@/entity/stop/GetStopRecordListEntity';
import { StopRecordApi } from '@/network/api/StopRecordApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** The stops that go on, each of which can be ended. */
export class AddStopEndController extends DvPageController {
  stopList: GetStopRecordListEntity[] = [];
  /** The list reads itself anew with each of them. */
  revision = 0;

  async requestData() {
    const { code, data } = await this.send(StopRecordApi.getStopRecordList(null));
    if (code !== '1') return;
    this.stopList = data ?? [];
    this.update();
  }

  async endStop(stop: GetStopRecordListEntity) {
    if (!(await DvDialog.showConfirmDialog(S.loaded.confirm_stop_mac_text(stop.machineName ?? '')))) return;
    const { code } = await this.send(StopRecordApi.stopEndRecord(stop));
    if (code !== '1') return;
    DvToast.showSuccess(S.loaded.do_ok);
    this.revision++;
    this.update();
  }
}
