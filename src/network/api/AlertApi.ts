import { AlertRecordEntity } from '@/entity/record/AlertRecordEntity';
import { Api, type Values } from '../Api';

export const AlertApi = {
  /** `machineId` is a machine or a group of them. */
  getMachineAlertList: (query: Values) =>
    Api.get(
      { cnc: 'nimbra_cnc_device_data_handle/v1/cnc/GET/listMachineAlarm', other: 'v2/GET/listMachineAlert' },
      AlertRecordEntity.list,
      { query },
    ),
};
