import type { SystemType } from '@/account/AccountUtils';
import { entity, text } from '@/core_kit/json/entity';
import { DeviceEntity, DeviceListEntity } from '@/entity/choose/DeviceListEntity';
import { Api } from '../Api';

/** For each plant type: its server's path, and what the id of the related item is called there. */
const operations: Record<SystemType, [path: string, id: string]> = {
  IMM: ['v2', 'moldId'],
  CNC: ['nimbra_cnc_info_manage/v1/cnc', 'procedureId'],
  ASSEMBLY: ['nimbra_cnc_info_manage/v1/assembly', 'workCenterId'],
};

export const ChooseDeviceApi = {
  getDeviceListChoose(systemType: SystemType, relDataId?: string | null) {
    const [path, id] = operations[systemType] ?? operations.IMM;
    return Api.get(`${path}/GET/getDeviceListChoose`, DeviceListEntity, { query: { [id]: relDataId ?? null } });
  },

  /** The machines that a program can be sent to. */
  getDevicesForProgram: (programId: string | null) =>
    Api.get('nimbra_cnc_info_manage/v1/cnc/GET/getDeviceListChoose', DeviceListEntity, { query: { programId } }),

  /** The assembly lines that a process route can run on. */
  getProductionLineByQuery: (workCenterId: string | null, tdDocRouteId: string) =>
    Api.get('nimbra_cnc_info_manage/v1/assembly/GET/getProductionLineByQuery', DeviceEntity.list, {
      query: { workCenterId, tdDocRouteId },
    }),

  /** Begins to send a program to a machine. */
  distributeProgram: (form: { programId: string; machineId: string }) =>
    Api.post('nimbra_cnc_info_manage/v1/cnc/POST/distributeProgram', undefined, { form, showLoading: true }),
  /** How that goes: `state` is "continue", "success" or "error". */
  getDistributeResult: (machineId: string) =>
    Api.get('nimbra_cnc_info_manage/v1/cnc/GET/getDistributeResult', entity({ state: text, message: text }), {
      query: { machineId },
    }),
};
