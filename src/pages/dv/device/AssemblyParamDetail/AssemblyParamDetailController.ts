import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { MachineEntity } from '@/entity/device/MachineEntity';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import type { AssemblyParamArgs } from '@/router/MacParamRoute';

export class AssemblyParamDetailController extends DvPageController<AssemblyParamArgs> {
  stations: MachineEntity[] = [];
  chosen?: MachineEntity;
  private readonly dataId = this.getArgOrParams('dataId');
  /** Those of the chosen station. */
  readonly params = new OneRecord(this, () =>
    MachineParamsApi.getMachineAssyData(this.chosen?.machineId ?? this.dataId, this.getArgOrParams('taskNo')),
  );

  override async onInit() {
    const request = MachineParamsApi.getWorkMachineList(this.getArgOrParams('productLineId'));
    const { data } = await this.send(request, { showLoading: true });
    this.stations = data ?? [];
    this.chosen = this.stations.find(({ machineId }) => machineId && machineId === this.dataId);
    void this.params.read();
  }

  choose(station: MachineEntity) {
    if (this.chosen?.machineId === station.machineId) return;
    this.chosen = station;
    void this.params.read();
  }
}
