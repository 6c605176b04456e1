/*
 * Runs the repair lists: readAround asks the server for the plant's process and the order counts,
 * the process decides which tabs there are, and each tab's list fetches its pages through ask.
 * What the lists are about comes from a scope, taken from an outer machine page or chosen by the
 * user. begin resets what depends on machines or moulds. When a list's response says that the
 * process has changed, the page can read it again and start the lists anew.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { FixListEntity } from '@/entity/repair/FixListEntity';
import { RepairApi, type FixCounts, type FixStage, processChange } from '@/network/api/RepairApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Filter } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import { workshopType } from '@/page_kit/list/workshops';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { S } from '@/resources/S';
import { type FixListArgs, goFixApplyPage, goFixDetailPage, goFixRecordPage, goSparePartsRecordPage } from '@/router/RepairRoute';
import { followProcess } from '../followProcess';
import { chosenScope } from './chosenScope';
import { fixActions } from './fixActions';
import { titleOf } from './FixScope';
import { firstStage, isProcess, Process, stagesOf } from './fixStages';
import { scopeOfMachine } from './scopeOfMachine';
import { WhoseOrders } from './WhoseOrders';

/** The orders to repair machines or moulds, with a tab for each stage of the plant's own process. */
export class FixListController extends ListController<FixListEntity, FixListArgs, MachinePage> {
  /**
   * The scope is made while the controller is still being built, so the fields below have no
   * values yet when either maker runs. scopeOfMachine passes begin on inside a callback for later.
   */
  private readonly scope = this.outer ? scopeOfMachine(this, this.outer) : chosenScope(this);
  /** Nobody knows it before the server has answered. */
  process: Process | null = null;
  /** Why not, when it could not be read. */
  failure?: string | null;
  /**
   * Kept when a later answer brings no totals, so the tabs go on showing the last known numbers.
   */
  private counts: FixCounts | null = null;
  private whose!: WhoseOrders;
  override rights?: Rights = undefined;
  override filters: Filter[] = [];
  readonly actions = fixActions(this);
  readonly lists = new RecordLists<FixListEntity>(
    this,
    (pageIndex, stage) => this.ask(pageIndex, stage as FixStage),
    () => this.tabs,
  );

  override onInit() {
    // whose has no value before this call, and both ask and readAround read it, so it has to come
    // before the base class starts its work.
    this.begin();
    super.onInit();
  }
  /** With the repairs of machines, or with those of moulds: each have a process and rights of their own. */
  begin() {
    // Without a process there are no tabs. It also makes the comparison in readAround succeed for
    // the new target, so the lists restart even if machines and moulds share one process.
    this.process = null;
    this.questions.drop('process');
    // Made anew because the filter reads its stored choice in the constructor, under a key that
    // contains the target.
    this.whose = new WhoseOrders(this.target);
    this.rights = new Rights(this, `${this.target}Fix`);
    this.filters = [...this.scope.columns, this.whose];
  }

  get target() {
    return this.scope.target;
  }
  get title() {
    return titleOf(this.target);
  }
  override get menu(): Action[] {
    return this.outer ? [] : [{ text: S.loaded.spare_parts_inquiry, open: goSparePartsRecordPage }];
  }
  /** The page is about a single machine or mould, and nobody knows which. */
  get isLost() {
    const { isForOne, object } = this.scope;
    // While the process is unknown this is false, which lets NoLists show why reading failed.
    return this.process !== null && isForOne && !object.id;
  }

  private get tabs(): Tab[] {
    const { process, counts, isLost } = this;
    // With process '1' this gives four tabs: Pre, Ing, Check and End. End names no count, so its
    // tab has no number.
    if (!process || isLost) return [];
    return stagesOf[process].map(({ id, title, count }) => ({
      id,
      title: S.loaded[title],
      count: count && counts?.[count],
    }));
  }

  private async ask(pageIndex: number, stage: FixStage) {
    const { target, process: processType, whose } = this;
    const { object, workshop } = this.scope;
    const query = { ...whose.query, [`${target}Id`]: object.id || null, processType, pageIndex };
    const searchType = target === 'device' ? workshop : null;
    const response = await this.send(RepairApi.getFixList(target, stage, { ...query, searchType }));
    // Not awaited: the list gets its response at once, while the new process is followed beside
    // it.
    if (response.code === processChange) void this.once(() => followProcess(response, () => this.readAround()));
    return response;
  }

  /** Which stages there are, and how many orders wait in each. */
  override async readAround() {
    // Compared with false because chosenScope has no read, and the resulting undefined must go on.
    // The failure set here is not undefined, which is what NoLists checks before it offers a
    // retry.
    if ((await this.scope.read?.()) === false) {
      this.failure = '';
      return this.update();
    }
    // Taken after scope.read, which sets the object on a machine's page; earlier, the query would
    // carry the previous one.
    const { target, process: processType, whose } = this;
    const { object, workshop: searchType } = this.scope;
    const query = { ...whose.query, [`${target}Id`]: object.id, searchType, processType };
    const request = RepairApi.getFixProcess(target, query);
    // An unknown code leaves the process as it is, and the same code refreshes just the counts. A
    // change from '1' to '2' restarts the lists with seven tabs instead of four.
    const { code, msg } = await this.questions.ask('process', request, ({ processType: process, fixTotalCount }) => {
      this.failure = undefined;
      this.counts = fixTotalCount ?? this.counts;
      if (isProcess(process) && process !== this.process) {
        this.process = process;
        this.lists.restart();
      }
      this.update();
    });
    // Process and counts stay, so lists that are already open remain.
    if (code !== '1') this.failure = msg;
    return this.update();
  }

  override readonly add: Action = {
    text: S.loaded.public_add,
    right: 'add',
    changes: ['BackAssign', 'PreCheck', 'Pre', 'End'],
    open: async () => {
      const { target, process } = this;
      const { object, workshop } = this.scope;
      if (!process) {
        DvToast.showNormal(S.loaded.un_know_process);
        return this.readAround();
      }
      const sysType = workshopType(workshop) ?? AccountUtils.getSystemType();
      const args = {
        processType: process,
        ...(target === 'device' && { sysType }),
        ...(object.id && { objId: object.id, objName: object.name }),
      };
      // Process '0' has no applications, so a finished repair is entered; otherwise showNew waits
      // for the application.
      return process === Process.none ? goFixRecordPage(target, args) : this.showNew(goFixApplyPage(target, args));
    },
  };
  override nameOf({ objName }: FixListEntity) {
    return objName;
  }
  /** Leads to an application that has been handed in. */
  async showNew(applying: Promise<unknown>) {
    const isApplied = await applying;
    if (isApplied && this.process) this.lists.turnTo(firstStage(this.process));
    return isApplied;
  }

  /** Repairs that were entered in one step have a page of their own. */
  readonly detail: Action<FixListEntity> = {
    text: S.loaded.detail_label,
    open: ({ recordId, objId, objName, processAtCreationTime, couldCancel, isCnacel: isCancel }) => {
      const { target, process: processType } = this;
      // The process at the order's creation goes before today's: an order made under '0' opens its
      // record page even if the plant now works under '2'.
      const wasEntered = (processAtCreationTime || processType) === Process.none;
      if (wasEntered) return goFixRecordPage(target, { recordId, objId, objName, processType });
      return goFixDetailPage(target, { fixRecordId: recordId, processType, couldCancel, isCancel, fixPage: this.lists.shown });
    },
  };
}
