/*
 * Loads the stations of a production line, picks the one that the page was opened for, and reads
 * the parameters of the chosen station. The first read waits for the stations, and later ones
 * follow when another station is chosen.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { MachineEntity } from '@/entity/device/MachineEntity';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';
import { Questions } from '@/page_kit/Questions';
import { OneRecord } from '@/page_kit/record/OneRecord';
import type { AssemblyParamArgs } from '@/router/MacParamRoute';

export class AssemblyParamDetailController extends DvPageController<AssemblyParamArgs> {
  stations: MachineEntity[] = [];
  chosen?: MachineEntity;
  private readonly questions = new Questions(this);
  private readonly dataId = this.getArgOrParams('dataId');
  /** Those of the chosen station. */
  readonly params = new OneRecord(this, () =>
    MachineParamsApi.getMachineAssyData(this.chosen?.machineId ?? this.dataId, this.getArgOrParams('taskNo')),
  );

  override onInit() {
    const request = MachineParamsApi.getWorkMachineList(this.getArgOrParams('productLineId'));
    const take = (stations: MachineEntity[]) => {
      this.stations = stations;
      // The truthiness test keeps a station without an id from matching a missing dataId. When
      // none matches, chosen is undefined and params asks with dataId itself.
      this.chosen = stations.find(({ machineId }) => machineId && machineId === this.dataId);
      if (this.params.data) this.update();
      else void this.params.read();
    };
    void this.questions.ask('stations', request, take, { otherwise: [], showLoading: true });
  }

  choose(station: MachineEntity) {
    if (this.chosen?.machineId === station.machineId) return;
    // Has to be set before the read, because the request of params takes the machineId from it.
    this.chosen = station;
    void this.params.read();
  }
}
