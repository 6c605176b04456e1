/*
 * Binds `UseRateTableController` to the shared table layout, with `SummaryChart` above the rows.
 */
import { SummaryChart } from './SummaryChart';
import { tablePage } from './tablePage';
import { UseRateTableController } from './UseRateTableController';

export const UseRateTablePage = tablePage(UseRateTableController, SummaryChart);
