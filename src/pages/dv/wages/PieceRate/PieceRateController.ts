import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { ShowPersonaEntity } from '@/entity/wages/WageEntities';
import { WagesApi } from '@/network/api/WagesApi';
import type { Filter, Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { Period } from '@/page_kit/list/Period';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import type { DateRange } from '@/ui_kit/DvDatePicker/DvDateRangePicker';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';

/** Who holds one of them may see what others earn. */
const managers = ['0002', '0005'];
const longest = 31;
const day = 24 * 60 * 60 * 1000;

/** All days together: above them in their list. */
export class Summary {
  constructor(
    readonly days: ShowPersonaEntity[],
    /** The only day that was asked for: the chart shows it even without wages. */
    readonly single?: string | null,
  ) {}
}

/** What somebody has earned by the piece, day by day. */
export class PieceRateController extends ListController<Summary | ShowPersonaEntity> {
  readonly title = S.loaded.cal_salary;
  private readonly self: DropDownOption = { titleId: AccountUtils.getUserId() ?? '', title: null };
  private isManager = false;
  private others: DropDownOption[] = [];
  private readonly person = new OneOf('userId', () => [this.self, ...this.others]);
  private readonly period = new Period(['startDate', 'endDate'], {
    since: 7,
    sheet: () => ({ maxDateTime: new Date(), wrongOrder: S.loaded.start_date_end_date, accept: this.isShort }),
  });
  /** The user only sees his own wages until it is known that he may see more. */
  override filters: Filter[] = [this.period];
  readonly lists = new RecordLists<Summary | ShowPersonaEntity>(this, (_, __, query) => this.ask(query));
  /** All that have been read. */
  private readonly known = new Map<string, ShowPersonaEntity>();

  private readonly isShort = ({ start, end }: DateRange) => {
    const isShort = Math.round((end.getTime() - start.getTime()) / day) <= longest;
    if (!isShort) DvToast.showNormal(S.loaded.up_to_days);
    return isShort;
  };

  private async ask({ startDate, endDate }: Query) {
    const userId = this.person.value!.titleId;
    const { data, ...answer } = await this.send(WagesApi.showPersonalSalaryStatistic({ startDate, endDate, userId }));
    const days = (data?.rows ?? []).map((day) => this.keep({ ...day, userId }));
    for (const day of days) if (day.isOpen) void this.readProducts(day);
    const single = startDate === endDate ? startDate : null;
    return { ...answer, data: [new Summary(days, single), ...[...days].reverse()] };
  }

  /** A day that is read anew stays the record that its row shows, and open if it was. */
  private keep(day: ShowPersonaEntity) {
    const key = `${day.userId} ${day.day}`;
    const kept = this.known.get(key) ?? day;
    kept.piecePay = day.piecePay;
    this.known.set(key, kept);
    return kept;
  }

  override readAround() {
    if (this.isManager) return this.readOthers();
    return this.questions.ask('role', WagesApi.getRoles(this.self.titleId), ({ name, role }) => {
      this.isManager = Boolean(role?.some(({ roleCode }) => managers.includes(roleCode ?? '')));
      if (!this.isManager) return undefined;
      this.self.title = name;
      this.filters = [this.person, this.period];
      this.update();
      return this.readOthers();
    });
  }
  private readOthers() {
    return this.questions.ask('operators', WagesApi.showOperator(this.period.query), (operators) => {
      this.others = operators.filter(({ titleId }) => titleId !== this.self.titleId);
      this.update();
    });
  }

  /** Its products are read each time: more may have been made. */
  open(day: ShowPersonaEntity, isOpen: boolean) {
    day.isOpen = isOpen;
    if (isOpen) void this.readProducts(day);
  }
  async readProducts(day: ShowPersonaEntity) {
    const request = WagesApi.showProductStatisticData(day.userId, day.day);
    const { code, msg, data } = await this.send(request, { showLoading: !day.products });
    if (code === '1') day.products = data ?? [];
    day.failure = code === '1' || day.products ? undefined : msg;
    this.update();
  }
}
