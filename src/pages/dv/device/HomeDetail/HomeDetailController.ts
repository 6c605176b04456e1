import type { ComponentChild } from 'preact';
import { UserChoices, type FunctionEntity } from '@/account/UserChoices';
import { afterPaint } from '@/core_kit/afterPaint';
import { DataCacheUtils } from '@/core_kit/DataCacheUtils';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { MachineTab } from '@/entity/home/functionIds';
import type { RequestOptions } from '@/network/Api';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import { WorkApi } from '@/network/api/WorkApi';
import { patience } from '@/network/ApiResponse';
import { detailKeyOf, takeEarly } from '@/page_kit/machine/earlyDetail';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { DataCacheUtilsEx } from '@/page_kit/phone/DataCacheUtilsEx';
import { S } from '@/resources/S';
import type { HomeDetailArgs } from '@/router/HomeRoute';
import { showSortDrawer } from '@/ui_kit/DvSortDrawer/showSortDrawer';
import { HomeFunctions } from './HomeFunctions';

const ONE_HOUR = 3_600_000;
/** The tabs of the machine's page that was open last: nearly always, the next one has them too. */
let lastTabs: { key: string; functions: FunctionEntity[] } | undefined;

export class HomeDetailController extends DvPageController<HomeDetailArgs> {
  machineId: string | null = null;
  machineName: string | null = null;
  taskNo: string | null = null;
  /** The functions of the tabs, the machine's detail first. */
  tabs = [MachineTab.detail];
  currentPageId = MachineTab.detail;
  /** What the head bar shows for each tab. */
  readonly actions = new Map<string, ComponentChild>();
  /** What the server grants, by its own ids. */
  private workIds: string[] = [];
  /** The user's order of it, with what he has switched off. */
  private functions: FunctionEntity[] = [];
  private readonly jumps = new Map<string, (place?: string) => void>();
  /** Where a jump has led to whose tab was not there yet. */
  private jumpAhead?: { tab: string; place?: string };
  /** Under which the phone keeps what the server grants this user here. */
  private key = '';
  private detailKey = '';
  private functionsRead?: Promise<void>;
  private detail?: ReturnType<MachinePage['takeDetail']>;
  /** Draws what the head bar shows, set by the view. */
  drawActions = () => {};

  override onInit() {
    this.machineId = this.getArgOrParams('machineId') ?? null;
    this.machineName = this.getArg('machineName') ?? null; // a link could give a machine another one's name: the server names it
    if (this.getArgOrParams('isTaskScan') === '1') {
      this.taskNo = this.getArgOrParams('taskNo') ?? null;
      this.currentPageId = MachineTab.tasks;
      this.tabs = []; // the detail need not load when the tasks show
    }
    this.detailKey = detailKeyOf(this.machineId);
    // What was seen within the last hour shows at once, and is asked for later.
    if (this.currentPageId === MachineTab.detail && !DataCacheUtils.recall(this.detailKey)) {
      this.detail = takeEarly(this.machineId, this.cancelToken) ?? this.send(MacDetailApi.getHomeMacDetail(this.machineId));
    }
    this.key = DataCacheUtilsEx.newCacheKey('v2/GET/getTableAppSort');
    if (lastTabs?.key === this.key) this.showFunctions(lastTabs.functions);
    this.functionsRead = this.getFunctions();
  }

  selectTab(id: string) {
    this.currentPageId = id;
    this.update();
  }

  /** "-1" is an old name of the machine's detail. */
  jumpFunction(id: string, place?: string) {
    const tab = id === '-1' ? MachineTab.detail : id;
    if (!this.tabs.includes(tab)) return false;
    this.selectTab(tab);
    const arrive = this.jumps.get(tab);
    if (arrive) arrive(place);
    else this.jumpAhead = { tab, place };
    return true;
  }

  /** Lets the user arrange the tabs. */
  async arrange() {
    if (!this.functions.length) await untilBack(this.functionsRead!);
    if (!this.functions.length) return; // Back has given up the wait
    const withName = (one: FunctionEntity) => ({ ...one, name: HomeFunctions.nameOf(one.id) });
    const order = await showSortDrawer({
      title: S.loaded.navigation_sort,
      hint: S.loaded.home_detail_function_drag_sort_hint,
      items: this.functions.map(withName),
      defaults: () => HomeFunctions.defaults(this.workIds).map(withName),
    });
    if (!order?.length) return;
    const functions = order.map(({ id, enable }) => ({ id, enable }));
    HomeFunctions.save(functions);
    this.showFunctions(functions);
  }

  /** The page, as the tab of this function sees it. */
  outerOf(tab: string): MachinePage {
    const page = this;
    const { machineId, taskNo } = page;
    return {
      machineId,
      get machineName() {
        return page.machineName;
      },
      learnName: (machineName) => {
        if (this.machineName || !machineName) return;
        this.machineName = machineName;
        this.update();
      },
      taskNo,
      detailKey: this.detailKey,
      takeDetail: () => {
        const { detail } = this;
        this.detail = undefined;
        return detail;
      },
      get currentPageId() {
        return page.currentPageId;
      },
      jumpFunction: (id, place) => this.jumpFunction(id, place),
      onJump: (callback) => {
        this.jumps.set(tab, callback);
        if (this.jumpAhead?.tab === tab) callback(this.jumpAhead.place);
      },
      setActions: (view) => {
        this.actions.set(tab, view);
        this.drawActions();
      },
    };
  }

  /**
   * What the server granted within the last hour shows at once; its answer then counts from the next opening on. What a weak network has kept
   * away is asked for again, until it is there.
   */
  private async getFunctions() {
    const { key } = this;
    const ask = async (options?: RequestOptions) => {
      const { code, data } = await this.send(WorkApi.getTableAppSort(), options);
      const ids = code === '1' ? (data?.workAppIdSort ?? '') : null;
      if (ids !== null) void DataCacheUtils.save(key, ids, ONE_HOUR);
      return ids;
    };
    const known = DataCacheUtils.recall(key) ?? (await DataCacheUtils.get(key));
    if (known) void afterPaint().then(() => ask());
    const ids = known || (await ask({ showLoading: true }));
    if (ids !== null) return this.grant(ids);
    this.showFunctions(this.functions);
    const stop = this.every(patience, async () => {
      const late = await ask({ showErrorMsg: false });
      if (late === null) return;
      stop();
      await this.grant(late);
    });
  }
  private async grant(ids: string) {
    this.workIds = ids.split(',');
    UserChoices.setWorkFunctions(ids);
    this.showFunctions(await HomeFunctions.load(this.workIds));
  }

  /** Where the current tab goes, the one that takes its place shows. */
  private showFunctions(functions: FunctionEntity[]) {
    const isSame = JSON.stringify(functions) === JSON.stringify(this.functions);
    lastTabs = { key: this.key, functions };
    if (isSame && this.tabs.length) return;
    const index = Math.max(0, this.tabs.indexOf(this.currentPageId));
    this.functions = functions;
    this.tabs = [MachineTab.detail, ...functions.filter(({ enable }) => enable).map(({ id }) => id)];
    if (!this.tabs.includes(this.currentPageId)) this.currentPageId = this.tabs[index] ?? this.tabs.at(-1)!;
    this.update();
  }
}
