import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { MachineEntity } from '@/entity/device/MachineEntity';
import type { ParamDetailEntity } from '@/entity/device/ParamDetailEntity';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';
import type { AssemblyParamArgs } from '@/router/MacParamRoute';

class AssemblyParamDetailState {
  stations: MachineEntity[] = [];
  chosen?: MachineEntity;
  params: ParamDetailEntity[] = [];
  isLoading = true;
}

export class AssemblyParamDetailController extends DvPageController<AssemblyParamArgs> {
  readonly state = new AssemblyParamDetailState();
  private readonly dataId = this.getArgOrParams('dataId');

  override onInit() {
    void this.requestData().finally(Loading.hold());
  }

  async choose(station: MachineEntity) {
    const { state } = this;
    if (state.chosen?.machineId === station.machineId) return;
    state.chosen = station;
    this.update();
    await this.requestParams().finally(Loading.hold());
  }

  private async requestData() {
    const { state, dataId } = this;
    const { code, data } = await this.send(MachineParamsApi.getWorkMachineList(this.getArgOrParams('productLineId')));
    if (code === '1') state.stations = data ?? [];
    state.chosen = state.stations.find(({ machineId }) => machineId && machineId === dataId);
    await this.requestParams();
  }

  private async requestParams() {
    const { state } = this;
    const station = state.chosen?.machineId ?? this.dataId;
    const { code, data } = await this.send(MachineParamsApi.getMachineAssyData(station, this.getArgOrParams('taskNo')));
    if (code === '1') state.params = data ?? [];
    state.isLoading = false;
    this.update();
  }
}
