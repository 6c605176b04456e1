import type { SystemType } from '@/account/AccountUtils';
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
    const query = { [id]: relDataId ?? null };
    return Api.get(`${path}/GET/getDeviceListChoose`, DeviceListEntity, { query, showLoading: true });
  },

  /** The assembly lines that a process route can run on. */
  getProductionLineByQuery: (workCenterId: string | null, tdDocRouteId: string) =>
    Api.get('nimbra_cnc_info_manage/v1/assembly/GET/getProductionLineByQuery', DeviceEntity.list, {
      query: { workCenterId, tdDocRouteId },
      showLoading: true,
    }),
};
