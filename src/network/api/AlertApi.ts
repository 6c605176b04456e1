import { AlertRecordEntity } from '@/entity/record/AlertRecordEntity';
import { Api } from '../Api';

interface AlertQuery {
  /** A machine or a group of them; empty for all. */
  machineId: string;
  /** As yyyy-MM-dd HH:mm */
  startTime: string;
  endTime: string;
  page: number;
}

export const AlertApi = {
  getMachineAlertList: (query: AlertQuery) =>
    Api.get(
      { cnc: 'nimbra_cnc_device_data_handle/v1/cnc/GET/listMachineAlarm', other: 'v2/GET/listMachineAlert' },
      AlertRecordEntity.list,
      { query: { ...query } },
    ),
};
