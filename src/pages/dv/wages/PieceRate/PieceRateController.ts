import { AccountUtils } from '@/account/AccountUtils';
import { daysAgo } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import type { ShowPersonaEntity } from '@/entity/wages/WageEntities';
import { WagesApi } from '@/network/api/WagesApi';
import type { Filter } from '@/page_kit/list/Filter';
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
    since: daysAgo(7),
    sheet: () => ({ maxDateTime: new Date(), wrongOrder: S.loaded.start_date_end_date, accept: this.isShort }),
  });
  /** The user only sees his own wages until it is known that he may see more. */
  override filters: Filter[] = [this.period];
  readonly lists = new RecordLists<Summary | ShowPersonaEntity>(this, () => this.ask());

  private readonly isShort = ({ start, end }: DateRange) => {
    const isShort = Math.round((end.getTime() - start.getTime()) / day) <= longest;
    if (!isShort) DvToast.showNormal(S.loaded.up_to_days);
    return isShort;
  };

  private async ask() {
    const { startDate, endDate } = this.period.query;
    const { data, ...answer } = await this.send(
      WagesApi.showPersonalSalaryStatistic({ startDate, endDate, ...this.person.query }),
    );
    const days = data?.rows ?? [];
    const single = startDate === endDate ? startDate : null;
    return { ...answer, data: [new Summary(days, single), ...[...days].reverse()] };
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

  /** Each time that the user opens the day: more may have been made. */
  async readProducts(shown: ShowPersonaEntity) {
    const { code, msg, data } = await this.send(WagesApi.showProductStatisticData(this.person.value!.titleId, shown.day));
    if (code === '1') shown.products = data ?? [];
    shown.failure = code === '1' || shown.products ? undefined : msg;
    this.update();
  }
}
