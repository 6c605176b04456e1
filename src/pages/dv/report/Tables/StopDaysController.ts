/*
 * Asks the server for machine standstill figures as one table, narrowed by a machine filter and a
 * date filter. One choice, `selectType`, is made at construction and then sets the title, the
 * precision of the date and the request, so it is declared before the fields that read it.
 * Whatever the filters hold reaches the request through the inherited `query`.
 */
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ProductionReportsApi } from '@/network/api/ProductionReportsApi';
import { Day } from '@/page_kit/list/Day';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { S } from '@/resources/S';
import type { StopStatArgs } from '@/router/ReportsRoute';
import { TableController } from './TableController';

/** How long each machine stood still: on the days of a month, or in the months of a year. */
export class StopDaysController extends TableController<StopStatArgs> {
  /**
   * An argument or parameter given by the caller wins over the route name.
   */
  private readonly selectType = this.getArgOrParams('selectType') ?? (this.route.name.startsWith('/Month') ? '1' : '0');
  readonly title = this.selectType === '1' ? S.loaded.count_by_month : S.loaded.count_by_day;
  private readonly machine = new OneOf(
    'machineId',
    optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.stoppableMachines), S.loaded.all_devices),
  );
  private readonly date = new Day('date', [this.selectType === '1' ? 'year' : 'month']);
  override readonly filters = [this.machine, this.date];

  /**
   * Page and tab are ignored: each request differs only by `selectType` and the query.
   */
  protected ask() {
    return ProductionReportsApi.getMachineStopReportDetails({ selectType: this.selectType, ...this.query });
  }
}
