/*
 * Lists production records by machine, report state and time, and closes the page with an array of
 * those chosen. At the start the state filter is set and the machines are asked for; only when
 * that is settled does the list get its one tab, so that the records are read for the right
 * machine. Later changes of time restart the list with a new query. A tap either closes the page
 * at once or toggles a tick, and the confirm action then hands over what is ticked.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { daysAgo, toDay } from '@/core_kit/dates';
import type { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';
import type { ApiRequest } from '@/network/Api';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { allMachines } from '@/page_kit/list/machineOptions';
import { OneOf } from '@/page_kit/list/OneOf';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { type ChooseProductionRecordArgs, goReportWorkDetailForRecordPage } from '@/router/ReportWorkRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';

/** The server's names of the times that can be chosen, and the one of the days that the user names himself. */
const timeTypes = { IMM: ['2', '4', '5', '3'], other: ['0', '1', '2', '3'] };
const ownTime = '3';

/** Lets the user choose the production records on which he wants to report. */
export class ChooseProductionRecordController extends ListController<ProductionRecordEntity, ChooseProductionRecordArgs> {
  readonly title = S.loaded.production_record;
  private readonly isMultiChoose = this.getArg('isMultiChoose') ?? false;
  override readonly ticks = this.isMultiChoose
    ? new Ticks<ProductionRecordEntity>(this, ({ productionRecordId }) => productionRecordId)
    : undefined;

  /**
   * The entry for all machines must stay first: readMachines takes it from there and puts the
   * machines of the server behind it.
   */
  private machines: DropDownOption[] = [{ title: allMachines(), titleId: null }];
  /**
   * The options are read through a function, because readMachines replaces the array later.
   */
  private readonly machine = new OneOf('machineId', () => this.machines);
  /**
   * The order matters: defaultChosenReportStatus is a place in this array, not a titleId. A value
   * of 1 picks the second entry, which is sent as '2'.
   */
  private readonly states: DropDownOption[] = [
    { title: S.loaded.all, titleId: '0' },
    { title: S.loaded.not_report_for_work, titleId: '2' },
    { title: S.loaded.report_for_work, titleId: '1' },
    { title: S.loaded.some_report_for_work, titleId: '3' },
  ];
  private readonly state = new OneOf('isReport', () => this.states);
  override readonly filters = [this.machine, this.state];

  /**
   * Runs parallel to times, so both must change together. Place 2 sends '5' in IMM mode, for the
   * recent seven days, and '2' otherwise, for yesterday.
   */
  private readonly timeTypes = timeTypes[AccountUtils.isImmMode() ? 'IMM' : 'other'];
  readonly times = AccountUtils.isImmMode()
    ? [S.loaded.yesterday, S.loaded.today, S.loaded.recent_seven_days, S.loaded.custom]
    : [S.loaded.current_shift_label, S.loaded.pre_shift_label, S.loaded.yesterday, S.loaded.custom];
  /**
   * A place in times: the recent seven days in IMM mode, else the current shift.
   */
  time = AccountUtils.isImmMode() ? 2 : 0;
  /**
   * Unset until the user first taps the custom time, and kept when he goes back to another one.
   */
  private range?: { start: Date; end: Date };

  /** There is no list until it is known whether it is about one machine. */
  private tabs: Tab[] = [];
  readonly lists = new RecordLists<ProductionRecordEntity>(
    this,
    (pageIndex, _, query) => this.send(ReportWorkApi.getReportProductionRecords({ ...query, pageIndex })),
    () => this.tabs,
  );

  override onInit() {
    const state = this.states[this.getArg('defaultChosenReportStatus') ?? 0];
    // A place outside the array finds no state, and the filter is left as it was.
    if (state) this.state.choose(state);
    super.onInit();
    this.readMachines();
  }

  override get query() {
    const { time, range } = this;
    return {
      ...super.query,
      timeType: this.timeTypes[time],
      startTime: range && toDay(range.start),
      endTime: range && toDay(range.end),
      taskNo: this.getArg('taskNo'),
    };
  }

  /** Without an answer, the page is still about the machine that it was opened for. */
  private readMachines() {
    const [all] = this.machines;
    const machineId = this.getArg('machineId');
    const take = (machines: DropDownOption[]) => {
      const own = machines.find(({ titleId }) => titleId === machineId);
      this.machines = [all!, ...machines];
      // Only the first run, while there are no tabs, chooses the machine. A later one leaves the
      // user's own choice alone.
      if (own && !this.tabs.length) this.machine.choose(own);
      // This is the tab that the list waits for. Its id is the key by which the menu finds the
      // rows.
      this.tabs = [{ id: '', title: '' }];
      this.update();
    };
    // The fallback goes through take like a real answer, so the machine is found in it and chosen,
    // though without a title.
    const otherwise = machineId ? [{ titleId: machineId, title: '' }] : [];
    const request: ApiRequest<DropDownOption[]> = DropDownApi.getNumberedOptions(DropType.stoppableMachines);
    void this.questions.ask('machines', request, take, { otherwise, showLoading: true });
  }

  async chooseTime(time: number) {
    // The tag changes before the picker opens, so the query already asks for the user's own days
    // while he is still choosing.
    this.time = time;
    this.update();
    if (this.timeTypes[time] === ownTime) {
      this.range ??= { start: daysAgo(30), end: new Date() }; // the list may be read anew before the user has chosen
      const bounds = { minDateTime: daysAgo(365), maxDateTime: new Date() };
      const range = await DvBottomSheetManager.showDateRangePicker({ ...this.range, ...bounds });
      // Leaving the picker keeps the earlier range and does not restart the list.
      if (!range) return;
      this.range = range;
    }
    this.restart();
  }

  override get menu(): Action[] {
    const { ticks } = this;
    if (!ticks) return [];
    // Worked out anew at each call, so the refusal and the closing go by the ticks and rows of
    // that moment.
    const chosen = () => ticks.among(this.lists.get('')?.rows); // what another filter has taken away is not meant
    // Null means no refusal. An empty choice is therefore held back only if the caller gave a hint
    // for it.
    const refusal = () => (chosen().length ? null : (this.getArg('emptyChosenHint') ?? null));
    return [{ text: S.loaded.confirm, refusal, does: () => this.route.close(chosen()) }];
  }

  /**
   * A single record is wrapped, so the caller gets an array either way.
   */
  tap(record: ProductionRecordEntity) {
    if (this.ticks) this.ticks.toggle(record);
    else this.route.close([record]);
  }

  async showReports(record: ProductionRecordEntity) {
    // The list catches up only if the detail page came back with a truthy answer.
    if (await goReportWorkDetailForRecordPage(record)) this.catchUp();
  }
}
