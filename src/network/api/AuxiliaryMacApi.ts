import { AuxiliaryEntity } from '@/entity/auxiliary/AuxiliaryEntity';
import { Api } from '../Api';

/** What the remote control can tell an auxiliary machine. */
export interface RemoteCommand {
  paramsKey: 'WorkSta' | 'LQSta' | 'Silencers' | 'Reposition' | 'SetTemp' | 'AlarmTemp' | 'SetTime';
  paramsValue: string;
}

/** The remote control of auxiliary machines. */
export const AuxiliaryMacApi = {
  /** Those beside a machine, or a single one. */
  getAuxiliaryMachineList: (of: { machineId: string | null } | { auxiliaryMachineId: string | null }) =>
    Api.get('v1/GET/getAuxiliaryMachineList', AuxiliaryEntity.list, { query: of }),
  setControlAuxiliaryMachine: (equipmentId: string | null, command: RemoteCommand) =>
    Api.post('v1/POST/remoteControl', undefined, { form: { equipmentId, ...command } }),
};
