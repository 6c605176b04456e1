/*
 * Reads pages of recorded shots for one machine and a span of hours, and keeps the order of the
 * table's titles on the server. The same entity parses the titles when they are fetched and writes
 * them when they are saved.
 */
import { MonitoredMachine } from '@/entity/record/MonitoredMachine';
import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { ProductionReportSortEntity } from '@/entity/report/ProductionReportSortEntity';
import { Api } from '../Api';

interface ShotsQuery {
  machineId: string;
  /** Whole hours: the last one is included. */
  start: Date;
  /**
   * Its minutes don't count: 14:05 and 14:50 both ask for shots up to 14:59.
   */
  end: Date;
  pageIndex: number;
}

/**
 * Local time without padding: 5 March 2024, 09:30 becomes "2024-3-5 9". `getMonth` counts from 0,
 * hence the 1 added.
 */
const hourOf = (date: Date) => `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()} ${date.getHours()}`;

/** What machines record with every shot, as a table whose columns the user chooses. */
export const InfoModuleApi = {
  equipmentNameInfo: () => Api.get('v2/GET/equipmentNameInfo', MonitoredMachine.list, { showLoading: true }),

  getMonitorDataInfo: ({ start, end, ...query }: ShotsQuery) =>
    Api.get('v2/GET/monitorDataInfo', LmtReportEntity, {
      query: { ...query, startTime: `${hourOf(start)}:00`, endTime: `${hourOf(end)}:59` },
    }),

  getMonitorDataSort: () => Api.get('v2/GET/getMonitorDataSort', ProductionReportSortEntity.list, { showLoading: true }),

  // The whole list travels as JSON text in the single field `sort`.
  saveMonitorDataTitleSort: (titles: ProductionReportSortEntity[]) =>
    Api.post('v2/POST/saveMonitorDataTitleSort', undefined, {
      form: { sort: JSON.stringify(ProductionReportSortEntity.list.write(titles)) },
      showLoading: true,
    }),

  resetMonitorDataTitleSort: () => Api.post('v2/POST/resetMonitorDataTitleSort', undefined, { showLoading: true }),
};
