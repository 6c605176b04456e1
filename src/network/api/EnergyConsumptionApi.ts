/*
 * Asks for the energy statistics of one machine, by a path that ignores the plant type.
 */
import { EnergyConsumptionEntity } from '@/entity/energy/EnergyConsumptionEntity';
import { Api } from '../Api';

export const EnergyConsumptionApi = {
  getStatMachineEnergy: (machineId: string | null) =>
    Api.get('v1/GET/getStatMachineEnergy', EnergyConsumptionEntity, { query: { machineId } }),
};
