/*
 * Shows the moulds of the chosen days as a table, those maintained on one tab and those not on the
 * other. An answer's moulds go through tableOf, which builds the entity that the table page draws.
 */
import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import type { MouldUpkeep } from '@/entity/report/UpkeepEntities';
import { UpkeepReportsApi } from '@/network/api/UpkeepReportsApi';
import { convert } from '@/network/convert';
import { S } from '@/resources/S';
import { tabsOf, upkeepDays } from '../Report/ReportKind';
import { ownDays } from '../ReportController';
import { TableController } from './TableController';

/** Each mould with all that is known of its maintenance. */
function tableOf(moulds: MouldUpkeep[], countTitle: string) {
  // The order of the titles is that of the cells: the name comes first, then the four values in
  // data.
  const { mold_name, mold_no, completion_rate, fix_num } = S.loaded;
  return LmtReportEntity.read({
    reportCate: [mold_name, mold_no, countTitle, completion_rate, fix_num].map((title) => ({ title })),
    reportData: moulds.map(({ mouldName, mouldNo, count, timely, fixNum, color }) => ({
      name: mouldName,
      data: [mouldNo, count, timely, fixNum].map((value) => ({ value, color })),
    })),
  });
}

/** How often each mould was maintained, or was not. */
export class MouldUpkeepController extends TableController<{ sortType: string }> {
  readonly title = S.loaded.mold_count;
  override readonly days = upkeepDays();

  protected override get tabs() {
    return tabsOf([S.loaded.upkeep_times, S.loaded.un_upkeep_times]);
  }

  protected ask(page: number, tab: string) {
    // Tab '0' asks for maintainType '1', and tab '1' for '0'.
    const moulds = UpkeepReportsApi.getMoldProReport({
      reportType: String(this.days.chosen),
      sortType: this.getArgOrParams('sortType') ?? '0',
      sort: '1',
      maintainType: tab === '0' ? '1' : '0',
      page,
      ...ownDays(this.days),
    });
    // Missing data stay missing instead of becoming an empty table. The column of counts is titled
    // like the tab.
    return convert(moulds, ({ data, ...rest }) => ({
      ...rest,
      data: data && tableOf(data.result ?? [], this.tabs[Number(tab)]!.title),
    }));
  }
}
