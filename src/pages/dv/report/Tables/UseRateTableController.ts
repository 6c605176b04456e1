/*
 * Serves three use-rate tables from one controller, with the route deciding which. The kind found
 * there fixes the title, the filters, the precision of the date and the request that `ask` sends.
 * Sorting is stored in `sorting`, which `ask` reads on the reload that follows. Once rows are
 * there, `summary` turns the last one into the figure and chart above the table.
 */
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { UseRateApi } from '@/network/api/UseRateApi';
import { sumTo } from '@/page_kit/amount/decimals';
import { byRoute } from '@/page_kit/byRoute';
import { Day } from '@/page_kit/list/Day';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import type { Sorting } from '@/page_kit/record/LmtTable';
import { S } from '@/resources/S';
import type { UseRateArgs } from '@/router/ReportsRoute';
import { numberIn } from '../lines';
import { useRateName } from '../useRateName';
import { type Summary, TableController } from './TableController';

type Kind = 'year' | 'month' | 'shift';
const kinds: Record<string, Kind> = {
  '/UseRateYearCountReportPage': 'year',
  '/UseRateMonthCountReportPage': 'month',
  '/UseRateShiftCountReportPage': 'shift',
};

/** How much of the time each machine was in use: the months of a year, the days of a month, or those of one shift. */
export class UseRateTableController extends TableController<UseRateArgs> {
  /**
   * Stands first because the fields below read it while they are being initialised.
   */
  private readonly kind = byRoute(this.route, kinds);
  /**
   * Anything other than '1', a missing value included, counts as '0'.
   */
  private readonly selectType = this.getArgOrParams('selectType') === '1' ? '1' : '0';
  protected override readonly isWide = this.kind !== 'shift';
  readonly title = { year: S.loaded.count_by_year, month: S.loaded.count_by_month, shift: S.loaded.count_by_shift }[this.kind];

  private readonly machine = new OneOf(
    'machineId',
    optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.stoppableMachines), S.loaded.all_devices),
  );
  /**
   * Exists for the shift kind alone; `ask` relies on that when it reads `shift!`.
   */
  private readonly shift?: OneOf =
    this.kind === 'shift'
      ? new OneOf('shiftId', optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.shifts), S.loaded.all_shifts))
      : undefined;
  private readonly date = new Day('date', [this.kind === 'year' ? 'year' : 'month']);
  override readonly filters = [this.machine, ...(this.shift ? [this.shift] : []), this.date];

  /**
   * An arrow field, because the page takes it off the controller and passes it on without its
   * `this`. The new sorting is set before the reload, since `ask` reads it from there.
   */
  override readonly onSort = async (sorting: Sorting) => {
    const before = this.sorting;
    this.sorting = sorting;
    this.update();
    const isRead = await this.lists.reload();
    // After a failed reload the old sorting comes back only if no newer one was chosen meanwhile;
    // otherwise this call would overwrite the later choice.
    if (isRead || this.sorting !== sorting) return;
    this.sorting = before; // the rows still stand as they did
    this.update();
  };

  /** The last row is the whole plant. */
  override get summary(): Summary | undefined {
    const { reportCate, reportData } = this.table ?? {};
    // Without a table or rows there is no summary, and the page then leaves out the chart.
    const plant = reportData?.at(-1);
    if (!plant) return undefined;
    const average = Number(sumTo(2, [String(plant.avgValue ?? 0)]));
    // Column titles are one ahead of the values, as the first title heads no value: `data[0]` is
    // labelled by `reportCate[1]`. A null average shows as a dash, though the chart's average line
    // still gets 0.
    return {
      figure: {
        label: `${this.date.text} ${useRateName(this.selectType)}`,
        value: plant.avgValue === null ? '-' : `${average}%`,
      },
      points: (plant.data ?? []).map(({ value }, i) => ({ label: reportCate?.[i + 1]?.title ?? '', value: numberIn(value) })),
      average,
      unit: `${S.loaded.unit}:%`,
    };
  }

  /**
   * The date goes in by hand rather than with the machine's query, because the yearly request
   * calls it `year` and the others `date`. Until the user sorts, `titleId` is undefined and `sort`
   * is '1'.
   */
  protected ask() {
    const { sorting, date } = this;
    const query = {
      ...this.machine.query,
      selectType: this.selectType,
      titleId: sorting?.titleId,
      sort: sorting?.isDescending ? ('0' as const) : ('1' as const),
    };
    if (this.kind === 'month') return UseRateApi.listMachineUseRateByMonthOfDay({ ...query, date: date.text });
    if (this.kind === 'shift') {
      return UseRateApi.listMachineUseRateByShift({ ...query, date: date.text, ...this.shift!.query });
    }
    const isPresent = date.date.getFullYear() === new Date().getFullYear(); // which the server takes by itself
    return UseRateApi.listMachineUseRateByYearOfMonth({ ...query, year: isPresent ? undefined : date.text });
  }
}
