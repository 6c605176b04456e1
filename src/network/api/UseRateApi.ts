import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { ColorBand, MachineUseRate, ShiftUseRate, UseRateHeader, UseRateSettings } from '@/entity/report/UseRateEntities';
import { Api } from '../Api';
import { atOnce } from './atOnce';
import { reportPath } from './reportPath';

/** "0" how long machines or lines were in use, "1" how long they were switched on. */
export type UseRateType = '0' | '1';

interface Days {
  startDate?: string;
  endDate?: string;
}
interface TableQuery {
  selectType: string;
  machineId?: string | null;
  titleId?: string;
  /** "0" the highest first */
  sort: '0' | '1';
}

/** How much of the time machines are in use. */
export const UseRateApi = {
  getReportHeader: (query: { timeType: string } & Days) =>
    Api.get(
      {
        imm: 'v2/GET/getReportHeader',
        cnc: 'nimbra_cnc_report_handle/v1/cnc/GET/getReportHeader',
        assembly: 'nimbra_cnc_report_handle/v1/assmebly/GET/getReportHeader', // as the server spells it
      },
      UseRateHeader,
      { query: { ...query } },
    ),
  listMachineUseRateByDays: (query: { dayCount: string; sort: string; selectType: string } & Days) =>
    Api.get(reportPath('GET/listMachineUseRateByDays'), MachineUseRate.list, { query: { ...query } }),
  listMacShiftUseRate: (query: { selectType: string; sort: string }) =>
    Api.get(reportPath('GET/listMacShiftUseRate'), ShiftUseRate.list, { query }),

  /** The months of a year, the days of a month, or of one shift in it. The last row is the whole plant. */
  listMachineUseRateByYearOfMonth: (query: { year?: string } & TableQuery) =>
    Api.get(reportPath('GET/listMachineUseRateByYearOfMonth'), LmtReportEntity, { query: { ...query } }),
  listMachineUseRateByMonthOfDay: (query: { date: string } & TableQuery) =>
    Api.get(reportPath('GET/listMachineUseRateByMonthOfDay'), LmtReportEntity, { query: { ...query } }),
  listMachineUseRateByShift: (query: { date: string; shiftId?: string | null } & TableQuery) =>
    Api.get(
      {
        imm: 'v3/GET/listMachineUseRateByShift',
        cnc: 'nimbra_cnc_report_handle/v2/cnc/GET/listMachineUseRateByShift',
        assembly: 'nimbra_cnc_report_handle/v1/assembly/GET/listMachineUseRateByShift',
      },
      LmtReportEntity,
      { query: { ...query } },
    ),

  getMacUseRateSetting: (selectType: string) =>
    Api.get(reportPath('GET/getMacUseRateSetting'), UseRateSettings, { query: { selectType } }),
  machineUseRateSetting: (selectType: string, valueColors: ColorBand[]) =>
    Api.post(reportPath('POST/machineUseRateSetting'), undefined, {
      form: { valueColors: JSON.stringify(ColorBand.list.write(valueColors)), selectType },
      ...atOnce,
    }),
};
