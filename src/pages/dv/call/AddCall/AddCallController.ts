import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { GetDeviceCallStatusEntity } from '@/entity/call/GetDeviceCallStatusEntity';
import { CallApi } from '@/network/api/CallApi';
import { S } from '@/resources/S';
import type { AddCallArgs } from '@/router/CallRoute';
import { goChooseDevicePage } from '@/router/ChooseRoute';

class AddCallState {
  machineId: string | null = null;
  machineName: string | null = null;
  callTypes: GetDeviceCallStatusEntity[] = [];
  /** The name of the chosen one. */
  callType: string | null = null;
  remarks: string | null = null;
}

export class AddCallController extends DvPageController<AddCallArgs> {
  readonly state = new AddCallState();

  override onInit() {
    const id = this.getArgOrParams('id');
    if (id) void this.setMachine(id, this.getArgOrParams('name') ?? null);
  }

  async chooseMachine() {
    const [chosen] =
      (await goChooseDevicePage({
        title: S.loaded.choose_device,
        isSingleChoose: true,
        isOnlyChooseMonitor: false,
        isShowUnderRepair: false,
      })) ?? [];
    if (chosen) await this.setMachine(chosen.id, chosen.name);
  }

  chooseType(name: string | null) {
    this.state.callType = name;
    this.update();
  }

  async submit() {
    const { machineId, callType, remarks } = this.state;
    if (!machineId) return DvToast.showNormal(S.loaded.please_choose_device);
    if (!callType) return DvToast.showNormal(S.loaded.please_choose_call_type);
    const form = { machineId, callTypeId: callType, remarks };
    const { code } = await this.send(CallApi.callMaintenance(form));
    if (code !== '1') return;
    DvToast.showSuccess(S.loaded.do_ok);
    this.route.close(true);
  }

  /** Each machine has its own kinds of calls. */
  private async setMachine(machineId: string | null, machineName: string | null) {
    const { state } = this;
    Object.assign(state, { machineId, machineName, callTypes: [], callType: null });
    this.update();
    const { data } = await this.send(CallApi.getDeviceCallStatus(machineId));
    state.callTypes = data ?? [];
    this.update();
  }
}
