import { InfoModuleEntity } from '@/entity/record/InfoModuleEntity';
import { MonitoredMachine } from '@/entity/record/MonitoredMachine';
import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { Api, type RequestOptions } from '../Api';

interface ShotsQuery {
  machineId: string;
  /** Whole hours: the last one is included. */
  start: Date;
  end: Date;
  pageIndex: number;
}

const hourOf = (date: Date) => `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()} ${date.getHours()}`;

const showLoading = true;

/** What machines record with every shot, as a table whose columns the user chooses. */
export const InfoModuleApi = {
  equipmentNameInfo: (options?: RequestOptions) =>
    Api.get('v2/GET/equipmentNameInfo', MonitoredMachine.list, { showLoading, ...options }),

  getMonitorDataInfo: ({ start, end, ...query }: ShotsQuery, options?: RequestOptions) =>
    Api.get('v2/GET/monitorDataInfo', LmtReportEntity, {
      query: { ...query, startTime: `${hourOf(start)}:00`, endTime: `${hourOf(end)}:59` },
      ...options,
    }),

  getMonitorDataSort: (options?: RequestOptions) =>
    Api.get('v2/GET/getMonitorDataSort', InfoModuleEntity.list, { showLoading, ...options }),

  saveMonitorDataTitleSort: (titles: InfoModuleEntity[], options?: RequestOptions) => {
    const sort = JSON.stringify(titles.map(({ titleId, enable }) => ({ titleId, enable })));
    return Api.post('v2/POST/saveMonitorDataTitleSort', undefined, { form: { sort }, showLoading, ...options });
  },

  resetMonitorDataTitleSort: (options?: RequestOptions) =>
    Api.post('v2/POST/resetMonitorDataTitleSort', undefined, { showLoading, ...options }),
};
