/*
 * Shows output as a table with a total and a chart, for one thing or all of them. The mode from
 * the route settles the title, the list to choose from and the request; the summary is worked out
 * from the table that ask has brought.
 */
import type { OutputReport } from '@/entity/report/OutputReport';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ProductionReportsApi } from '@/network/api/ProductionReportsApi';
import { Day } from '@/page_kit/list/Day';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { S } from '@/resources/S';
import type { OutputArgs, QtyChartPageMode } from '@/router/ReportsRoute';
import { type Summary, TableController } from './TableController';

const modes = {
  byProduct: { of: 'Product', dropType: DropType.products, title: 'output_report_by_product', all: 'all_product' },
  byMold: { of: 'Mold', dropType: DropType.usedMoulds, title: 'output_report_by_mold', all: 'all_mold' },
  byDevice: { of: 'Device', dropType: DropType.stoppableMachines, title: 'output_report_by_device', all: 'all_devices' },
} as const;

/** How many pieces were made in a month or a year, by product, mould or machine. */
export class OutputController extends TableController<OutputArgs> {
  /**
   * An unknown or missing mode counts as byProduct. This field comes first because the title and
   * the filter read it.
   */
  private readonly mode = modes[this.getArgOrParams('mode') as QtyChartPageMode] ?? modes.byProduct;
  readonly title = S.loaded[this.mode.title];

  private readonly thing = new OneOf(
    'rId',
    optionsOf(this, DropDownApi.getNumberedOptions(this.mode.dropType), S.loaded[this.mode.all]),
  );
  private readonly date = new Day('date', ['month', 'year']);
  override readonly filters = [this.thing, this.date];

  override get summary(): Summary | undefined {
    // Before a table is there, both lists are missing and there is no summary.
    const { chartXList, chartYList } = (this.table ?? {}) as Partial<OutputReport>;
    const values = chartYList ?? [];
    if (!values.length) return undefined;
    // A missing value adds nothing: 5, null and 7 make 12.
    const total = values.reduce((sum, { value }) => sum + (value ?? 0), 0);
    return {
      figure: { label: `${this.date.text} ${S.loaded.total_produce_qty}`, value: total.toLocaleString('en') },
      points: (chartXList ?? []).slice(0, values.length).map(({ title }, i) => ({ label: title, value: values[i]!.value ?? 0 })),
    };
  }

  protected ask() {
    const { date, text } = this.date;
    // Months count from 0, so March, 2, is sent as '3'. For a whole year no month is sent.
    const month = this.date.unit === 'month' ? String(date.getMonth() + 1) : undefined;
    return ProductionReportsApi.getOutput(this.mode.of, { year: text.slice(0, 4), month, rId: this.thing.value?.titleId });
  }
}
