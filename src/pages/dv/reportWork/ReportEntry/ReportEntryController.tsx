/*
 * Reports production against one or more production records, in parts that each carry their own
 * figures. The record comes from the page's arguments, from the user's choice or from a regular
 * look at the latest one, and all three ways end in setRecords, which fills the derived rows and
 * has the task read. The touched mark on the record row separates a choice from a proposal, so a
 * proposal cannot replace a choice. The way of counting decides how parts are built, and changing
 * it starts them afresh. Submitting asks about excess quantities first and sends the report only
 * on a yes.
 */
import batch from 'assets/images/common/batch.svg';
import historyIcon from 'assets/images/common/history.svg';
import wages from 'assets/images/common/wages.svg';
import noRecord from 'assets/images/common/withoutRecord.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import { daysAgo, toDay } from '@/core_kit/dates';
import type { Route } from '@/core_kit/pages/DvPageController';
import { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';
import type { ReportRecordEntity } from '@/entity/reportWork/ReportEntities';
import type { ApiRequest } from '@/network/Api';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { sumOf } from '@/page_kit/amount/decimals';
import { FormController } from '@/page_kit/form/FormController';
import { lookUp } from '@/page_kit/lookUp';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { listed } from '@/resources/punctuation';
import { S } from '@/resources/S';
import {
  goChooseProductionRecordPage,
  goPieceRatePage,
  goReportWorkBatchPage,
  goReportWorkHistoryPage,
  goReportWorkNoRecordPage,
  type ReportWorkListArgs,
} from '@/router/ReportWorkRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { detail, type DvFormEntity, groups, own, radio, type Rows, select } from '@/ui_kit/DvForm/DvFormEntity';
import { agreesToReport } from '../agreesToReport';
import { ReportedTask } from '../ReportedTask';
import { byPackage, byQuantity, byWeight, partName, type ReportPart, reportPart, writePart } from '../reportPart';
import { RecentReports } from './RecentReports';

type ChosenRecords = { id: string; name: string; all: ProductionRecordEntity[] };

/** Reports what was made: as a page, or as a part of a machine's page, which begins with what the machine has made last. */
export class ReportEntryController extends FormController<ReportWorkListArgs> {
  override readonly rights = new Rights(this, 'reportWork');
  readonly title: string;
  /** How the plant counts, once it has said so. */
  private modes?: string[];
  /**
   * The parts are passed as a function because the row that holds them is a field initialised
   * further down; read directly, it would still be undefined here.
   */
  private readonly task = new ReportedTask(this, () => this.reports.value);
  recent: ReportRecordEntity[] = [];

  private readonly mode = radio(S.loaded.remake_inputMode, [], {
    value: UserChoices.getReportMode() ?? byQuantity,
    // Hidden as well until the plant has answered, since an unknown list counts as 0 ways. With a
    // single way there is nothing to choose.
    hidden: () => (this.modes?.length ?? 0) < 2,
    onChange: (mode) => this.changeMode(mode),
  });
  private readonly record = select<ChosenRecords>(S.loaded.production_record, () => this.chooseRecords(), {
    required: true,
    missing: S.loaded.choose_production_record_hint,
    hint: S.loaded.select_production_records,
  });
  private readonly reports = groups(S.loaded.report_work_detail, [] as ReportPart[], {
    required: true,
    nameOf: (part): string => this.nameOf(part),
    make: () => this.newPart(),
    send: (parts) => ({ reportData: parts.map(writePart) }),
  });
  /**
   * These rows describe the chosen record, so they stay away until there is one.
   */
  private readonly onceChosen = { hidden: () => !this.record.value };
  /**
   * Stricter than the other rows: the shift is also hidden when several records are chosen,
   * because setRecords then leaves it null.
   */
  private readonly shift = detail(S.loaded.shift_label, null, { hidden: () => !this.shift.value });
  private readonly product = detail(S.loaded.product_name, null, this.onceChosen);
  private readonly made = detail(S.loaded.production_qty_label, null, this.onceChosen);
  private readonly reported = detail(S.loaded.report_work_qualified_number, null, this.onceChosen);
  /**
   * The last way that was really accepted. changeMode needs it to put the choice back when the
   * user declines.
   */
  private enteredMode = this.mode.value;

  readonly form: Rows = {
    mode: this.mode,
    record: this.record,
    shift: this.shift,
    product: this.product,
    made: this.made,
    reported: this.reported,
    reports: this.reports,
    recent: own(() => <RecentReports controller={this} />),
  };

  readonly actions: Action[] = [{ text: S.loaded.renovate_submit, right: 'add', run: () => this.report() }];

  constructor(
    route: Route,
    readonly outer?: MachinePage,
  ) {
    super(route);
    this.title = outer ? '' : S.loaded.report_work_product_text;
  }

  override get menu(): Action[] {
    // Both cases leave the page without a menu: when it is part of a machine's page, and when the
    // caller passes false for the button. A missing argument shows the menu.
    const { taskNo, isTaskScan, productName, tour, showMoreBtn } = (this.route.args ?? {}) as Partial<ReportWorkListArgs>;
    if (this.outer || showMoreBtn === false) return [];
    const isImm = AccountUtils.isImmMode();
    const { cal_salary, history_report, bat_report_work, no_record_report_label } = S.loaded;
    /** What is reported elsewhere leaves alone what the user has typed here. */
    const visit = (go: () => Promise<unknown>) => async () => {
      if (await go()) this.reloadRecent();
    };
    const actions: (Action | false)[] = [
      !AccountUtils.isCncMode() && { text: cal_salary, icon: wages, open: visit(goPieceRatePage) },
      {
        text: history_report,
        icon: historyIcon,
        right: 'history',
        open: visit(() => goReportWorkHistoryPage(isTaskScan ? taskNo : null)),
      },
      isImm && { text: bat_report_work, icon: batch, right: 'add', open: visit(goReportWorkBatchPage) },
      {
        text: no_record_report_label,
        icon: noRecord,
        right: 'addNoRecord',
        open: visit(() =>
          goReportWorkNoRecordPage({ mode: this.mode.value ?? byQuantity, taskNo, isTaskScan, productName, tour }),
        ),
      },
    ];
    // Entries that do not fit the kind of plant are false in the list and drop out here.
    return actions.filter((action) => action !== false);
  }

  override onInit() {
    // The first part has to exist before a record is set, because reading the task goes through
    // the parts to fill them.
    this.reports.value = [this.newPart()];
    const given = this.getArg('chosenRecords');
    if (given?.length) {
      // Choosing marks the row as touched, so readLatest will not replace a record that was handed
      // over, and no timer is needed in this branch.
      this.choose(ProductionRecordEntity.list.read(given));
      void this.refreshRecord(); // a scanned task knows little more than its id
    } else {
      void this.readLatest();
      this.every(60_000, () => void this.readLatest()); // until another shift has begun
    }
    void this.readRecent();
    this.readModes();
  }

  /** It has been reported. What then only stands beside the form may fail to come, without a word. */
  override async reload() {
    // Only the parts begin anew. The chosen record stays, so that the next report on it can follow
    // at once, and its reported quantity is read again.
    this.reports.value = [this.newPart()];
    this.reports.shown = 0;
    this.reloadRecent();
    return super.reload();
  }
  override didPopNext() {
    // After coming back from another page a newer record may be there. readLatest returns at once
    // if the user has chosen one.
    void this.readLatest();
  }
  /** What has been reported says whether the last report has arrived. */
  override lookAgain() {
    this.reloadRecent();
    return super.lookAgain();
  }

  get machineId() {
    return this.outer?.machineId ?? null;
  }
  /** The one that all chosen records are about: what is known of a task holds for no other. */
  private get taskNo() {
    // Two records of task T1 give T1, while T1 and T2 together give null. With no record, or one
    // record without a task number, the argument of the page is used.
    const [taskNo, ...others] = new Set(this.record.value?.all.map(({ taskNumber }) => taskNumber));
    return others.length ? null : (taskNo ?? this.getArg('taskNo') ?? null);
  }
  private newPart() {
    const part: ReportPart = reportPart(this, {
      mode: this.mode.value,
      taskNo: () => this.taskNo,
      // Asked for when needed, since a part's name depends on its present position and changes
      // when a part before it is removed.
      name: () => this.nameOf(part),
    });
    // A new part gets what is already known of the task from the answers at hand, with no need to
    // ask for the figures again.
    this.task.add(part);
    return part;
  }
  private nameOf(part: Rows) {
    return partName(this.reports.value.indexOf(part as ReportPart));
  }

  private readModes() {
    void this.questions.ask('modes', ReportWorkApi.getProduceReportEntryMode(), (modes) => this.offer(modes ?? []));
  }
  /** A way that the plant no longer offers gives way to its first one. */
  private offer(modes: (string | null)[]) {
    const { report_word_qty_mode, report_word_weight_mode, report_word_box_mode } = S.loaded;
    const names: Record<string, string> = {
      [byQuantity]: report_word_qty_mode,
      [byWeight]: report_word_weight_mode,
      [byPackage]: report_word_box_mode,
    };
    // Null and ways without a name here are dropped, so the later lookup of a name finds one for
    // each id.
    const offered = modes.flatMap((mode) => (mode && names[mode] ? mode : []));
    this.modes = offered;
    this.mode.options = offered.map((id) => ({ id, name: names[id]! }));
    const { value } = this.mode;
    const [first = byQuantity] = offered;
    // Setting the mode throws away the parts, so it is done only if it must be. With weight
    // remembered and quantity and box offered, quantity is set; if box was remembered, it stays.
    // With nothing offered, quantity is the first one.
    if (value !== first && !offered.includes(value ?? '')) this.setMode(first);
    this.update();
  }
  /** The user has begun to fill in a report. */
  private get isBegun() {
    return this.reports.value.some((part) => (Object.values(part) as DvFormEntity[]).some(({ touched }) => touched));
  }
  private async changeMode(mode: string | null) {
    const before = this.enteredMode;
    // The question comes up only if something was filled in, because the change discards it. Going
    // from quantity to weight and declining puts quantity back and leaves the parts as they are.
    const isSure = !this.isBegun || (await DvDialog.showConfirmDialog(S.loaded.report_work_mode_change_hint));
    if (isSure) this.setMode(mode ?? byQuantity);
    else this.mode.value = before;
    this.update();
  }
  private setMode(mode: string) {
    // This must come before newPart, which builds the part for the mode it finds here.
    this.mode.value = mode;
    this.enteredMode = mode;
    // Remembered for the user, and taken as the starting value when this form is opened again.
    UserChoices.setReportMode(mode);
    this.reports.value = [this.newPart()];
    // The typed values are gone with the old parts, so the form has no edits left.
    this.hasEdits = false;
  }

  private async chooseRecords() {
    const { machineId } = this;
    // Only moulding plants may report on several records at once.
    const isMultiChoose = AccountUtils.isImmMode();
    const records = await goChooseProductionRecordPage({
      machineId,
      taskNo: this.getArg('taskNo'),
      isMultiChoose,
      defaultChosenReportStatus: machineId && isMultiChoose ? 1 : 0, // what nobody has reported on comes first
    });
    if (records?.length) this.choose(records);
    // The choice has already been written to the row by choose, and cancelling changes nothing, so
    // no value is handed back.
    return undefined;
  }
  private choose(records: ProductionRecordEntity[]) {
    // Marked first: from here on, answers about the latest record that are still under way are
    // turned down in readLatest.
    this.record.touched = true;
    this.setRecords(records);
  }
  private setRecords(all: ProductionRecordEntity[]) {
    const [first] = all;
    // Ids 7 and 8 become "7,8", and this text is what the report is sent with. A single record
    // shows its machine as the name, several show their count.
    const id = all.map(({ productionRecordId }) => productionRecordId).join();
    const name = all.length > 1 ? S.loaded.total_count_tiao_format.replace('%s', String(all.length)) : (first?.machineName ?? '');
    // A new object is set each time. refreshRecord compares it by identity to notice another
    // choice, so it must not be changed in place.
    this.record.value = { id, name, all };
    // Shift and finishing time belong to one record; several have none in common.
    this.shift.value = all.length === 1 ? [first?.shift, first?.productionFinishTime].filter(Boolean).join(' ') : null;
    // Each product is named once, however many records share it. The quantities below are added up
    // over all records, so 100 and 50 made show as 150.
    this.product.value = listed([...new Set(all.map(({ productName }) => productName))]);
    this.made.value = sumOf(all.map(({ productionQty }) => productionQty));
    this.reported.value = sumOf(all.map(({ recentQualifiedQty }) => recentQualifiedQty));
    // Must follow the new record value, because the task number is worked out from it.
    void this.task.read(this.taskNo);
    this.update();
  }

  /** What a machine has made last is what is mostly reported: as long as the user has not chosen, nor begun to report on it. */
  private readLatest() {
    const taskNo = this.getArg('taskNo');
    // Without a machine or a task there is nothing to ask by, and after a choice there is nothing
    // to propose.
    if (this.record.touched || (!this.machineId && !taskNo)) return Promise.resolve();
    const request = ReportWorkApi.getReportProductionRecords({
      machineId: this.machineId,
      taskNo,
      isReport: '0',
      // Only moulding plants have a name for the last seven days.
      ...(AccountUtils.isImmMode()
        ? { timeType: '5' }
        : { timeType: '3', startTime: toDay(daysAgo(7)), endTime: toDay(new Date()) }),
      pageIndex: 1,
    });
    // The conditions are tested again on arrival, as the user may have acted meanwhile. With
    // record 7 shown and a part begun, an answer with 7 refreshes its quantities, while an answer
    // with 8 is dropped so that the figures typed for 7 are not reported on 8.
    const take = ([latest]: ProductionRecordEntity[]) => {
      const isSame = latest?.productionRecordId === this.record.value?.id;
      if (latest && !this.record.touched && (isSame || !this.record.value || !this.isBegun)) this.setRecords([latest]);
    };
    // A record that is there already will do.
    const isNeeded = () => !this.record.value;
    // A failure is shown only while the form has no record. Later rounds of the timer fail
    // silently.
    return this.questions.propose('latest', request, take, { showErrorMsg: isNeeded(), isNeeded });
  }
  /** How much has been reported on the chosen records by now. */
  private refreshRecord() {
    const chosen = this.record.value;
    if (!chosen) return;
    // Bundles one question per record into a single request. A record whose answer has no data
    // keeps what was known of it, and the order stays that of the choice. The first answer with a
    // code other than "1" gives the result its code, so a partial failure is not reported as
    // success.
    const request: ApiRequest<ProductionRecordEntity[]> = {
      send: async (options) => {
        const asked = chosen.all.map(({ productionRecordId: id }) => ReportWorkApi.getJobDetailsProductionInfo(id).send(options));
        const answers = await Promise.all(asked);
        const failed = answers.find(({ code }) => code !== '1');
        const all = chosen.all.map((record, i) => answers[i]!.data ?? record);
        return { ...(failed ?? answers[0]!), data: all };
      },
    };
    const take = (all: ProductionRecordEntity[]) => {
      if (this.record.value === chosen) this.setRecords(all); // the user may have chosen another one meanwhile
    };
    void this.questions.propose('record', request, take, { showErrorMsg: false });
  }
  /**
   * Renews what stands around the form and replaces no part, so it may run while the user is
   * typing.
   */
  readonly reloadRecent = () => {
    void this.refreshRecord();
    void this.readRecent();
  };
  private async readRecent() {
    // Elsewhere the list stays empty, and RecentReports then draws nothing.
    if (!AccountUtils.isImmMode() || !this.machineId) return;
    const query = { machineId: this.machineId, isMineReport: '0', timeType: '5', pageIndex: 1 };
    // It only stands beside the form: whoever has reported is not to read of a failure.
    const { code, data } = await this.send(ReportWorkApi.getReportRecordList(query), { showErrorMsg: false });
    // The first three rows are kept. After a failure the old ones stay, while a good answer
    // without data empties the list.
    if (code === '1') this.recent = data?.slice(0, 3) ?? [];
    this.update();
  }

  private report() {
    return this.submit(async (values) => {
      const { reportData } = values;
      // Relies on the record row being required: without a chosen record there would be no id to
      // report on.
      const ids = this.record.value!.id;
      const entryMode = this.mode.value;
      // Moulding plants ask the server about excess here, other plants go through agreesToReport.
      // Without consent nothing is sent and the form keeps its figures.
      const isSure = AccountUtils.isImmMode()
        ? await this.agreesToMore({ productionRecordIds: ids, reportData })
        : await agreesToReport(this, { productionRecordId: ids, reportData, entryMode, taskNo: this.taskNo });
      return isSure ? this.send(ReportWorkApi.addReportingWork({ productionRecordId: ids, entryMode, reportData })) : undefined;
    });
  }
  /** The task may then have more than it wants. */
  private async agreesToMore(form: Record<string, string | null | undefined>) {
    const answer = await lookUp(this, ReportWorkApi.checkReportNum(form));
    // No answer counts as a no, so nothing is reported without the check having been made.
    if (!answer) return false;
    const { data } = answer;
    // A missing excess, 0 or a negative one needs no question.
    if (!data?.overQty || data.overQty <= 0) return true;
    const hint = S.loaded.report_work_number_over_hint;
    // Each replace fills just the first placeholder left: the task's quantity goes into the first,
    // the excess into the second. With 1000 wanted and 20 too many, the text gets 1000 and then
    // 20.
    return DvDialog.showConfirmDialog(hint.replace('%s', data.taskQty ?? '').replace('%s', String(data.overQty)));
  }
}
