/*
 * Lists the repairs behind a report's figures, narrowed by a subject and a period. The route tells
 * whether machines or moulds are meant, and the arguments tell the kind, which decides the title,
 * the choices in the filter and the request. The fields build on one another from the top down, so
 * target and kind must stay first.
 */
import { toDay } from '@/core_kit/dates';
import type { DropDownItem } from '@/entity/DropDownItem';
import type { Target } from '@/entity/Target';
import type { ApiRequest } from '@/network/Api';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { RepairApi } from '@/network/api/RepairApi';
import { UpkeepReportsApi } from '@/network/api/UpkeepReportsApi';
import { convert } from '@/network/convert';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { Period } from '@/page_kit/list/Period';
import { S } from '@/resources/S';
import type { DeviceFixDetailArgs, MoldFixCountArgs } from '@/router/ReportsRoute';
import { TableController } from './TableController';

/** How many days before today each tag of the report begins: today is the last of them. */
const tags = [0, 6, 29];

/** The repairs behind a report: of machines or of moulds, of one of them, or of one kind of problem. */
export class RepairListController extends TableController<DeviceFixDetailArgs & MoldFixCountArgs> {
  private readonly target: Target = this.route.name.startsWith('/Mold') ? 'mold' : 'device';
  /** What the report is about: 0 how many, 1 how long, 2 which problems, 3 where. */
  private readonly kind = String(this.getArg('reportType') ?? this.getArg('fixType') ?? this.getParams('reportType') ?? '0');
  readonly title = this.getArgOrParams('title') ?? this.usualTitle;

  private readonly subject = new OneOf('fixId', optionsOf(this, this.subjects, this.allTitle));
  private readonly period = new Period(['startTime', 'endTime'], {
    since: this.since,
    sheet: () => ({ maxDateTime: new Date() }),
  });
  override readonly filters = [this.subject, this.period];

  override onInit() {
    super.onInit();
    // Only a full pair of named days replaces the period that since has set.
    const [start, end] = [this.getArg('startDateTime'), this.getArg('endDateTime')];
    if (start && end) this.period.choose({ start, end });
  }

  /**
   * A kind outside 0 to 3 falls back to the number of repairs.
   */
  private get usualTitle() {
    const { fix_num_count, fix_time_count, problem_type_count, fault_type_count } = S.loaded;
    return [fix_num_count, fix_time_count, problem_type_count, fault_type_count][Number(this.kind)] ?? fix_num_count;
  }
  private get allTitle() {
    const { all_devices, all_mold, all_problem, all_part } = S.loaded;
    // Compared as text, which is enough for kinds of one digit: '0' and '1' choose a machine or
    // mould, '2' and '3' an entry of the dictionary.
    if (this.kind < '2') return this.target === 'device' ? all_devices : all_mold;
    return this.kind === '2' ? all_problem : all_part;
  }
  private get subjects(): ApiRequest<DropDownItem[]> {
    if (this.kind < '2') {
      return DropDownApi.getNumberedOptions(this.target === 'device' ? DropType.stoppableMachines : DropType.usedMoulds);
    }
    // Problems, kind '2', are dataType '1', and places are '0'. The entries are then renamed to
    // fit the filter.
    const entries = RepairApi.getDictionaryData(this.target, { dataType: this.kind === '2' ? '1' : '0' });
    return convert(entries, ({ data, ...rest }) => ({
      ...rest,
      data: data && data.map(({ id, name }) => ({ titleId: id, title: name })),
    }));
  }
  /**
   * Tag 1 gives 6, so today and the six days before it. A missing tag, or one beyond the list,
   * gives 29.
   */
  private get since() {
    const tag = this.getArg('selectTime') ?? Number(this.getArg('timeType') ?? 2);
    return tags[tag] ?? 29;
  }

  protected ask() {
    const { start, end } = this.period;
    // fixType is '0' for kind '0' of machines and kind '3' of moulds, otherwise '1'.
    return UpkeepReportsApi.getFixReportList(this.target, {
      fixId: this.subject.value?.titleId,
      startTime: start && toDay(start),
      endTime: end && toDay(end),
      fixType: this.kind === (this.target === 'device' ? '0' : '3') ? '0' : '1', // as the server pairs the two
      reportType: this.kind,
    });
  }
}
