/*
 * Fetches production records for whole days and loads or saves the column arrangement of their
 * table; a separate request gives the years.
 */
import { int, listOf } from '@/core_kit/json/entity';
import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { ProductionReportSortEntity } from '@/entity/report/ProductionReportSortEntity';
import { Api } from '../Api';
import { producePath } from './producePath';

/**
 * Reads the date in local time; `getMonth` counts from 0, hence the 1 added. Nothing is padded: 5
 * March 2024 becomes "2024-3-5".
 */
const dayOf = (date: Date) => `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;

interface RecordsQuery {
  machineId: string | null;
  shiftId?: string | null;
  /** The first and the last day. */
  startDate: Date;
  endDate: Date;
  productNameOrNoOrSpec?: string;
  currentPage: number;
}

/** What the machines have produced, as a table whose columns the user arranges. */
export const ProductionRecordApi = {
  // The dates are taken out of `query` so that only their texts are sent. Equal dates cover one
  // day, from 00:00 to 23:59.
  getProductionRecords: ({ startDate, endDate, ...query }: RecordsQuery) =>
    Api.get(producePath('GET/getProductionRecords'), LmtReportEntity, {
      query: { ...query, startTime: `${dayOf(startDate)} 00:00`, endTime: `${dayOf(endDate)} 23:59` },
    }),

  getProductionReportSort: () => Api.get(producePath('GET/getProductionReportSort'), listOf(ProductionReportSortEntity)),

  // `write` turns the columns into their JSON form, and the whole list travels as one text in
  // `sort`.
  saveProductionReportTitleSort: (columns: ProductionReportSortEntity[]) =>
    Api.post(producePath('POST/saveProductionReportTitleSort'), undefined, {
      form: { sort: JSON.stringify(ProductionReportSortEntity.list.write(columns)) },
      showLoading: true,
    }),

  /** The years that have records, the first one first. */
  getNormalDropdownOptionOfYear: () =>
    Api.get(
      {
        imm: 'v2/GET/getMacUseRateReportYearRange',
        other: 'nimbra_cnc_report_handle/v1/{type}/GET/getMacUseRateReportYearRange',
      },
      listOf(int),
    ),
};
