/*
 * Lists reports of work in three forms: the full history, the general list, and the list of a
 * single machine. The route's name and the routeType argument decide the form once, while the
 * fields are set up, and filters, days, menu and request all depend on it. The chosen filters
 * arrive as a query in ask, which adds the task and the page number and picks the matching
 * request.
 */
import batch from 'assets/images/common/batch.svg';
import entry from 'assets/images/common/history.svg';
import wages from 'assets/images/common/wages.svg';
import noRecord from 'assets/images/common/withoutRecord.svg';
import { UserChoices } from '@/account/UserChoices';
import { daysAgo } from '@/core_kit/dates';
import { int } from '@/core_kit/json/entity';
import type { ReportRecordEntity } from '@/entity/reportWork/ReportEntities';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { machineOptions } from '@/page_kit/list/machineOptions';
import { OneOf } from '@/page_kit/list/OneOf';
import { Period } from '@/page_kit/list/Period';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Search } from '@/page_kit/list/Search';
import { S } from '@/resources/S';
import {
  goPieceRatePage,
  goReportWorkBatchPage,
  goReportWorkListPage,
  goReportWorkNoRecordPage,
  type ReportRecordArgs,
} from '@/router/ReportWorkRoute';
import { ReportDays } from './ReportDays';

/** The server's name of days that the user chooses. */
const ownDays = '3';

/** Reports of work: all that were ever made, as the history; or those of moulding plants by their state. */
export class ReportListController extends ListController<ReportRecordEntity, ReportRecordArgs> {
  /**
   * Has to stay above the fields below, whose initial values read it; fields are set in the order
   * they are written.
   */
  private readonly isHistory = this.route.name.startsWith('/ReportWorkHistoryPage');
  /** The page was opened for one machine. */
  private readonly isOfMachine = Number(this.getArgOrParams('routeType', int) ?? 0) === 1;
  readonly title = this.isHistory ? S.loaded.history_report : S.loaded.report_record_label;
  override readonly rights = new Rights(this, 'reportWork');

  private readonly machine = new OneOf('machineId', machineOptions(this));
  // "Me" is "0" in the history, and "1" in the other list.
  private readonly whose = this.isHistory
    ? new OneOf('reportingType', () => [
        { title: S.loaded.my, titleId: '0' },
        { title: S.loaded.all, titleId: '1' },
      ])
    : new OneOf('isMineReport', () => [
        { title: S.loaded.all, titleId: '0' },
        { title: S.loaded.my, titleId: '1' },
      ]);
  /**
   * The codes are those that the card's tag shows: "0" waiting, "1" checked. All is null, not a
   * code of its own.
   */
  private readonly state = new OneOf('reportAuditStatus', () => [
    { title: S.loaded.all, titleId: null },
    { title: S.loaded.wait_check_label, titleId: '0' },
    { title: S.loaded.check_done_label, titleId: '1' },
    { title: S.loaded.fix_no_pass, titleId: '2' },
  ]);
  private readonly period = new Period(['startTime', 'endTime'], {
    hint: S.loaded.produce_date,
    proposal: daysAgo(1),
    since: this.isHistory ? undefined : 1,
  });
  /**
   * The history cannot be narrowed by state. The list of one machine has no period filter, because
   * its day tags already choose the time.
   */
  override readonly filters = this.isHistory
    ? [this.whose, this.machine, this.period]
    : [this.machine, this.whose, ...(this.isOfMachine ? [] : [this.period]), this.state];
  override readonly days = this.isOfMachine ? new ReportDays() : undefined;
  override readonly search = new Search('searchContent');
  readonly lists = new RecordLists<ReportRecordEntity>(this, (pageIndex, _, query) => this.ask(pageIndex, query));

  override onInit() {
    // The inherited start runs first, and the choices from the arguments are made after it.
    super.onInit();
    const machineId = this.getArgOrParams('machineId');
    // Only the id is known from the arguments, so the title is left empty.
    if (machineId) this.machine.choose({ titleId: machineId, title: '' });
    // One machine's list begins with the user's own reports. The value "1" is that of
    // isMineReport, where the history would use "0".
    if (this.isOfMachine) this.whose.choose({ titleId: '1', title: S.loaded.my });
  }

  override get menu(): Action[] {
    // Only the general list offers ways to report; the history and the list of one machine have no
    // menu.
    if (this.isHistory || this.isOfMachine) return [];
    const { new_reporting_worker, bat_report_work, no_record_report_label, cal_salary } = S.loaded;
    // The mode is read when the entry is tapped, so a way of counting chosen in the meantime is
    // used. If none is remembered, "0" is passed.
    const reportWithoutRecord = () => goReportWorkNoRecordPage({ mode: UserChoices.getReportMode() ?? '0' });
    return [
      { text: new_reporting_worker, icon: entry, right: 'add', open: () => goReportWorkListPage({ showMoreBtn: false }) },
      { text: bat_report_work, icon: batch, right: 'add', open: () => goReportWorkBatchPage() },
      { text: no_record_report_label, icon: noRecord, right: 'add', open: reportWithoutRecord },
      { text: cal_salary, icon: wages, open: goPieceRatePage },
    ];
  }

  private ask(pageIndex: number, asked: Query) {
    // Task and page number come after the spread, so they win over filters of the same name.
    const query = { ...asked, taskNo: this.getArgOrParams('taskNo'), pageIndex };
    if (this.isHistory) return this.send(ReportWorkApi.getEmploymentRecords(query));
    // The general list has a free period, so the time is always marked as the user's own days. For
    // one machine the query is passed on untouched, since a fixed value here would override the
    // timeType that ReportDays gives for the chosen tag.
    return this.send(ReportWorkApi.getReportRecordList(this.isOfMachine ? query : { ...query, timeType: ownDays }));
  }
}
