/*
 * Feeds a tabbed list of inspections and opens the pages that follow from it. Where the page was
 * opened from decides the filters: a scan locks machine and task, a surrounding machine page
 * supplies the machine itself, and otherwise the user chooses. Those filters make up one query,
 * which both the lists and the counts on the tabs use. Both wait for the tasks of newly chosen
 * machines, since until then the query may name a task that these machines don't have. The tab of
 * ended inspections adds a filter of its own, set in a bottom sheet.
 */
import filterIcon from 'assets/images/common/filter.svg';
import { AccountUtils } from '@/account/AccountUtils';
import type { InspectionEntity } from '@/entity/inspection/InspectionEntity';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { GetInspectionTaskQtyEntity, InspectionApi } from '@/network/api/InspectionApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { allMachines } from '@/page_kit/list/machineOptions';
import { OneOf } from '@/page_kit/list/OneOf';
import { onlyOption } from '@/page_kit/list/onlyOption';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Search } from '@/page_kit/list/Search';
import { SomeOf } from '@/page_kit/list/SomeOf';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { executorChoice } from '@/page_kit/record/executorChoice';
import { whoseRecords } from '@/page_kit/record/whoseRecords';
import { S } from '@/resources/S';
import {
  goChooseDeviceAndTaskPage,
  goQualityCheckDetailPage,
  inspectionTabs as tabs,
  type QualityCheckHomeArgs,
} from '@/router/InspectionRoute';
import { openLater } from '@/ui_kit/openLater';
import { InspectedFilter } from './InspectedFilter';
import { TasksOfMachine } from './TasksOfMachine';

/**
 * Maps a tab id to the name that ask hands to InspectionApi.getSheets. The lookup there is
 * asserted to succeed, so a tab added to the tabs getter needs an entry here as well.
 */
const operations: Record<string, string> = {
  [tabs.first]: 'getQualityFirstInspectionListPre',
  [tabs.patrol]: 'getQualityInspectionListPre',
  [tabs.last]: 'getEndInspectionList',
  [tabs.checking]: 'getQualityInspectionListIng',
  [tabs.inspected]: 'getQualityInspectionListEnd',
  [tabs.craft]: 'getWorkmanshipInspectionList',
  [tabs.other]: 'getQualityOtherInspectionList',
};

/** Inspections that wait, are on the way, or have ended: of the whole plant, of the machine whose page this is a part of, or of a scanned task. */
export class InspectionHomeController extends ListController<InspectionEntity, QualityCheckHomeArgs, MachinePage> {
  readonly title = S.loaded.quality_check;
  override readonly rights = new Rights(this, 'qualityCheck');
  override readonly search = new Search('searchContent');
  private counts = GetInspectionTaskQtyEntity.read({});
  /**
   * Codes of the inspection kinds that are switched on. It starts empty, so tabs with a needs code
   * stay hidden until the settings have been answered.
   */
  private enabled = new Set<string | null>();
  private ended = new InspectedFilter();

  /**
   * Fields are initialised from top to bottom, and machine, tasks, task and whose read this one,
   * so it has to stay above them.
   */
  private readonly isScanned = this.getArgOrParams('openFromScanTask') === '1';
  private readonly machine = this.outer ? undefined : this.machines();
  /**
   * The machine is passed as a function because the choice changes later; read asks for the
   * current one each time. After a scan the task is fixed, so there is nothing to offer.
   */
  private readonly tasks = this.isScanned ? undefined : new TasksOfMachine(this, () => this.machineId);
  private readonly task = this.tasks?.filter ?? this.scannedTask();
  private readonly whose = new OneOf(
    'myFlag',
    whoseRecords,
    this.isScanned ? { locked: () => true } : { saveKey: 'quality_check_flag_id' },
  );
  /**
   * On a machine page there is no machine filter, because the surrounding page already says which
   * machine is meant.
   */
  override readonly filters = [...(this.machine ? [this.machine] : []), this.task, this.whose];
  readonly lists = new RecordLists<InspectionEntity>(
    this,
    (pageIndex, tab) => this.ask(pageIndex, tab),
    () => this.tabs,
  );

  /**
   * A single locked option: the scanned task, shown by its product name, or by its number if no
   * name was passed.
   */
  private scannedTask() {
    const titleId = this.getArgOrParams('taskNo') ?? null;
    return new OneOf('taskNo', () => [{ titleId, title: this.getArg('productName') ?? titleId }], { locked: () => true });
  }
  private machines() {
    if (this.isScanned) {
      const scanned = onlyOption(this, 'device', this.getArgOrParams('machineId'), this.getArg('machineName'));
      return new OneOf('macId', scanned, { locked: () => true });
    }
    const options = optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.stoppableMachines));
    return new SomeOf('macId', allMachines(), options, { saveKey: 'sp_key_mac_ids_quality_check_2' });
  }
  /**
   * The surrounding page wins over the filter. Several chosen machines come as one string with
   * commas, such as 'M1,M2', and null means that none is chosen.
   */
  private get machineId(): string | null {
    return this.outer?.machineId ?? this.machine?.query.macId ?? null;
  }

  private get tabs() {
    const t = S.loaded;
    const { preFirstCheckQty, preCheckQty, endCheckQty, checkingQty, workmanshipCheckQty, otherCheckQty } = this.counts;
    const all = [
      { id: tabs.first, title: t.wait_first_quality_inspection, count: preFirstCheckQty },
      { id: tabs.patrol, title: t.wait_inspection_label, count: preCheckQty },
      { id: tabs.last, title: t.wait_end_inspection_label, count: endCheckQty, needs: 'EndInspectionFlow' },
      { id: tabs.checking, title: t.quality_inspection_ing, count: checkingQty },
      { id: tabs.inspected, title: t.end_quality_inspection },
      { id: tabs.craft, title: t.work_art_check, count: workmanshipCheckQty, needs: 'WorkmanshipInspection' },
      { id: tabs.other, title: t.other_label, count: otherCheckQty },
    ];
    // A tab without needs is shown in any case; the others must have their code in enabled.
    return all.filter(({ needs }) => !needs || this.enabled.has(needs));
  }

  override onInit() {
    const { outer } = this;
    // The task is chosen before super.onInit runs, so that what the base class starts there
    // already finds it in the query. Only the number is known here, so it serves as title too.
    if (outer?.taskNo) this.task.choose({ titleId: outer.taskNo, title: outer.taskNo });
    outer?.onJump((tab) => tab && this.lists.show(tab));
    this.askWhatThereIs();
    super.onInit();
  }

  /** A plant may do without some kinds of inspections; only one that moulds inspects its workmanship. */
  private askWhatThereIs() {
    void this.questions.ask('settings', InspectionApi.gainInspectionSettingsInfo(), (settings) => {
      const enabled = settings.filter((setting) => setting.enabled).map(({ dictCode }) => dictCode);
      this.enabled = new Set(enabled.filter((code) => AccountUtils.isImmMode() || code !== 'WorkmanshipInspection'));
      this.update();
    });
  }

  override get query(): Query {
    // Overrides macId, since on a machine page no filter would supply it.
    return { ...super.query, macId: this.machineId };
  }

  override async readAround() {
    // This must come before the await: read is what sets whenKnown when the machines have changed.
    this.tasks?.read();
    await this.tasks?.whenKnown;
    // The search text is taken out, so the counts follow the filters but not what is typed in the
    // search field.
    const { searchContent: _text, ...query } = this.query;
    await this.questions.ask('counts', InspectionApi.getInspectionTaskQty(query), (counts) => {
      this.counts = counts;
      this.update();
    });
  }

  private async ask(pageIndex: number, tab: string) {
    await this.tasks?.whenKnown;
    // The list of this tab is asked for without a page index.
    const page = tab === tabs.other ? {} : { pageIndex };
    const ended = tab === tabs.inspected ? this.ended.query : {};
    // Later spreads win, so the fields of the ended filter come on top of the common query, and on
    // its own tab only.
    const query = { ...this.query, searchContent: this.search.query.searchContent ?? '', ...ended, ...page };
    return this.send(InspectionApi.getSheets(operations[tab]!, query));
  }

  override get menu(): Action[] {
    // The extra filter concerns ended inspections alone, and it is not offered inside a machine
    // page.
    const isEnded = this.lists.shown === tabs.inspected && !this.outer;
    return isEnded ? [{ text: S.loaded.screen, icon: filterIcon, does: () => this.narrow() }] : [];
  }
  private async narrow() {
    const filter = await openLater(
      () => import('./showInspectedFilter'),
      (sheet) => sheet.showInspectedFilter(this.questions, this.ended),
    );
    // Leaving the sheet gives nothing, and the earlier filter stays in force. Otherwise only the
    // list of ended inspections is restarted, because no other request uses this filter.
    if (!filter) return;
    this.ended = filter;
    this.lists.restart([tabs.inspected]);
  }

  override readonly add: Action = {
    text: S.loaded.add_now,
    right: 'add',
    // Inspections that are on the way or have ended are not a place to begin a new one from.
    fits: () => ![tabs.checking, tabs.inspected].some((tab) => tab === this.lists.shown),
    open: () => this.begin(),
  };
  /** With several machines chosen, the user first says which one is meant. */
  private begin() {
    // A comma shows that several machines are chosen: 'M1' is passed on with its name, while
    // 'M1,M2' becomes null for both. The filter's value can be one option or an array of them,
    // which flat evens out before the title is taken.
    const { machineId } = this;
    const isOne = machineId && !machineId.includes(',');
    return goChooseDeviceAndTaskPage({
      checkStatus: Number(this.lists.shown),
      isOpenFromScanTask: this.isScanned,
      machineId: isOne ? machineId : null,
      machineName: isOne ? (this.outer?.machineName ?? [this.machine?.value].flat()[0]?.title) : null,
      taskNo: this.isScanned ? this.getArgOrParams('taskNo') : null,
      planNo: this.getArgOrParams('planNo'),
      productName: this.getArg('productName') ?? this.getArgOrParams('taskNo'),
      taskStatus: this.getArgOrParams('taskStatus'),
    });
  }

  /** A tap on a card reads the sheet in plants that mould, and fills it in elsewhere: only for that has the user to have the right. */
  readonly open = (tab: string): Action<InspectionEntity> => ({
    text: S.loaded.detail_label,
    open: async ({ templateIdId }) => {
      // The right is asked for only when a sheet that has not ended would be filled in. The answer
      // undefined opens nothing, whereas false still opens the page, without permission to edit.
      // In a plant that moulds, a waiting sheet gets readMode true and skips the question; an
      // ended one gets readMode false and skips it too.
      const hasEnded = tab === tabs.inspected;
      const readMode = AccountUtils.isImmMode() && !hasEnded;
      const hasEditPermission = readMode || hasEnded || (await this.rights.allows('edit'));
      if (hasEditPermission === undefined) return undefined;
      return goQualityCheckDetailPage({ checkId: templateIdId, checkStatus: Number(tab), readMode, hasEditPermission });
    },
  });
  readonly fill = (tab: string): Action<InspectionEntity> => ({
    text: S.loaded.fill,
    right: 'edit',
    // Leaves out readMode and hasEditPermission, which open works out itself; here the right is
    // named on the action.
    open: ({ templateIdId }) => goQualityCheckDetailPage({ checkId: templateIdId, checkStatus: Number(tab) }),
  });
  readonly chooseExecutors = (tab: string) =>
    executorChoice<InspectionEntity>(tab, {
      isAllowed: () => this.rights.allows('edit'),
      // The chooser is given the id of the sheet, and save sends the chosen ids for that same
      // sheet.
      from: ({ templateIdId: id }) => ({ chooseMode: 'QUALITY_CHECK_EXECUTOR', id }),
      save: ({ templateIdId }, { ids }) => this.send(InspectionApi.setInspectionExecutor(templateIdId, ids)),
    });
}
