/*
 * Reads the energy figures of one machine as soon as the page starts, and keeps them in a record
 * for the page to draw.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { EnergyConsumptionApi } from '@/network/api/EnergyConsumptionApi';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class MachineEnergyController extends DvPageController<{ machineId: string }> {
  readonly energy = new OneRecord(this, () =>
    EnergyConsumptionApi.getStatMachineEnergy(this.getArgOrParams('machineId') ?? null),
  );

  override onInit() {
    void this.energy.read();
  }
}
