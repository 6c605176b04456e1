import { AccountUtils } from '@/account/AccountUtils';
import { SpUtil } from '@/account/SpUtil';
import { afterPaint } from '@/core_kit/afterPaint';
import { DataCacheUtils } from '@/core_kit/DataCacheUtils';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { whenIdle } from '@/core_kit/whenIdle';
import type { HelpMacEntity } from '@/entity/auxiliary/HelpMacEntity';
import { ProductionInfoSortEntity } from '@/entity/device/ProductionInfoSortEntity';
import { isNoWorkTask, TempState } from '@/entity/device/TempState';
import { HelpMacApi } from '@/network/api/HelpMacApi';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import { type Acting, renew } from '@/page_kit/action/Action';
import type { FunctionEntity, Right } from '@/page_kit/action/permissions/definitions';
import type { Rights } from '@/page_kit/action/Rights';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import type { HomeDetailArgs } from '@/router/HomeRoute';
import { mainStep } from './actions/mainStep';
import { flowSteps } from './flowSteps';
import { keepPlace } from './keepPlace';
import { likelyMachine } from './likelyMachine';
import { machineLights } from './machineLights';
import { arrangeProductionInfo, findMouldAndProduct, listProductionInfo } from './ProductionInfo';

/** The user ends tasks here, and what comes before them. */
const rightsHere = ({ taskOrder, stop }: FunctionEntity) => ({
  see: taskOrder?.see,
  end: taskOrder?.end,
  hangup: taskOrder?.hangup,
  moldDebugEnd: stop?.moldDebugEnd,
  changeMoldEnd: stop?.changeMoldEnd,
});

const hour = 3_600_000;
/** In place of a text with which nothing will be compared. */
const onlyMachine = '{}';
/** Most fields of most rows are: null, or a flag that isn't set. */
const withoutEmpty = (_: string, value: unknown) => (value === 0 ? undefined : (value ?? undefined));

/** A machine's detail, the first tab of its page. */
export class HomeMacDetailController extends DvPageController<HomeDetailArgs> implements Acting {
  readonly machineId: string | null;
  readonly machineType = this.getArgOrParams('machineType') ?? null;
  /** What shows of the machine. */
  tempState = TempState.read({});
  /** Not everything has come yet, neither from the last visit nor from the server. */
  isFirstLoad = true;
  /** Why nothing has come, if so. */
  failure?: string | null;
  /** The user follows this machine. */
  isAttention = false;
  auxiliaries: HelpMacEntity[] | null = null;
  /** How the user has arranged the rows of production information, if he has. */
  private savedProductionInfoSort: ProductionInfoSortEntity[] | null = null;
  /** What the user may do: asked for once the page shows, and with every reading. */
  rights?: Rights;
  /**
   * Shows a made-up machine, unseen, while this one's first answer is on its way. With most of the page laid out, a slow phone then shows the
   * first machine a twentieth of a second sooner, and the next ones a little.
   */
  standIn?: HomeMacDetailController;
  private readonly sortKey: string;
  /** What shows, as text: most answers say the same as the one before. */
  private shown = '';
  private isLoading = false;
  private release = () => {};
  private stopTimer?: () => void;

  constructor(
    route: Route,
    readonly outer: MachinePage,
  ) {
    super(route);
    this.machineId = outer.machineId;
    const { getFactoryId, getUserId, getServerIp, getSystemType } = AccountUtils;
    this.sortKey = DataCacheUtils.createCacheKey(getFactoryId(), getUserId(), getServerIp(), getSystemType());
  }

  /** The rows of production information, as they are arranged now. */
  get productionInfoSorts() {
    return listProductionInfo(this.tempState.detail, this.savedProductionInfoSort);
  }

  get isNoWorkTask() {
    return isNoWorkTask(this.tempState);
  }

  get tasks() {
    return this.tempState.detail?.tasks ?? [];
  }

  /** Which of the tasks shows. */
  get currentIndex() {
    return Math.max(0, this.tasks.indexOf(this.tempState.currentTask!));
  }

  override onInit() {
    this.release = Loading.hold();
    this.savedProductionInfoSort = readSorts(DvSpUtil.getString(this.sortKey));
    const lastVisit = DataCacheUtils.recall(this.outer.detailKey);
    if (lastVisit) {
      this.showLastVisit(lastVisit);
      whenIdle(() => void this.resume()); // the user sees the machine first
    } else {
      void this.resume().finally(this.release);
      void this.layOutAhead();
      void DataCacheUtils.get(this.outer.detailKey).then((text) => text && this.showLastVisit(text));
    }
  }

  override didPopNext() {
    if (!this.isFirstLoad) void this.resume();
  }

  /** The user has chosen a task, or moved to its page. */
  onPageChange(index: number) {
    const task = this.tasks[index];
    if (!task || task === this.tempState.currentTask) return;
    this.tempState.currentTask = task;
    this.update();
  }

  /** This page lies in memory before anybody opens it: what it can do without comes later. */
  private async askRights() {
    const file = await import('@/page_kit/action/Rights');
    this.rights ??= new file.Rights(this, rightsHere);
    return this.rights;
  }
  /** For a tap. */
  async may(right: Right) {
    return (this.rights ?? (await this.askRights())).may(right);
  }

  /** What the buttons are about: the task that shows, and the step that is to end. A tap holds for these alone. */
  get subject() {
    return [this.tempState.currentTask?.taskNo, mainStep(this.tempState)].join();
  }
  stillOffers(_text: string, subject: unknown) {
    return subject === this.subject;
  }

  /** Reads all that shows anew. Holds false when its tasks or their steps could not be read. */
  async reload() {
    const loaded = this.loadDetail();
    await afterPaint(); // what only adds to the detail is asked for once the page shows
    void this.getAttentionInfo();
    void this.getHelpMacList();
    if (this.rights) this.rights.renew();
    else void this.askRights();
    return loaded;
  }

  /** The rows of production information as they are before the user arranges them. */
  getProductionInfoDefaultSort() {
    return listProductionInfo(this.tempState.detail, null);
  }

  /** Arranges the rows of production information, here and on all other machines. */
  saveSortInfo(sorts: ProductionInfoSortEntity[]) {
    this.savedProductionInfoSort = sorts;
    arrangeProductionInfo(this.tempState.detail, sorts);
    this.update();
    DvSpUtil.setString(this.sortKey, JSON.stringify(ProductionInfoSortEntity.list.write(sorts)));
  }

  private async layOutAhead() {
    await afterPaint();
    if (this.shown) return;
    this.standIn = new HomeMacDetailController(this.route, this.outer);
    this.standIn.tempState = likelyMachine();
    this.update();
  }

  /** Until the machine has been read, the page may show an old one, with which nothing begins. */
  private async resume() {
    await renew(this, this.reload());
    this.stopTimer?.();
    this.stopTimer = this.every(10_000, () => {
      if (!this.isLoading && SpUtil.getAutoRefresh()) void this.reload();
    });
  }

  /** Shows the machine as it was within the last hour, unless the server is faster. */
  private showLastVisit(text: string) {
    if (!this.shown) this.show(TempState.read(JSON.parse(text)), text);
  }

  private async loadDetail() {
    this.isLoading = true;
    try {
      let isRead = true;
      const { code, msg, data } = await (this.outer.takeDetail() ?? this.send(MacDetailApi.getHomeMacDetail(this.machineId)));
      if (code === '1') {
        const snapshot = TempState.read({});
        snapshot.detail = data?.[0] ?? null;
        const hasWork = !isNoWorkTask(snapshot);
        if (hasWork && AccountUtils.isImmMode()) {
          if (!this.shown) {
            this.show(snapshot, onlyMachine, true);
            // A moment later comes what to do next.
            await afterPaint();
          }
          isRead = await this.loadFlows(snapshot);
        }
        this.show(snapshot);
        void DataCacheUtils.save(this.outer.detailKey, hasWork ? this.shown : '', hour); // a task that has ended shows no more
      } else if (this.isFirstLoad) {
        this.isFirstLoad = false;
        this.failure = msg;
        this.update();
      }
      return isRead && code === '1';
    } finally {
      this.isLoading = false;
    }
  }

  /** How far the tasks have come in the plant's quality control. */
  private async loadFlows(snapshot: TempState) {
    const taskNos = snapshot.detail!.tasks!.flatMap(({ taskNo }) => taskNo || []).join();
    const [flow, status] = await Promise.all([
      this.send(MacDetailApi.getDeviceFlow()),
      this.send(MacDetailApi.getDeviceFlowStatus(taskNos)),
    ]);
    if (flow.code === '1') snapshot.deviceFlow = flow.data;
    snapshot.deviceFlowStatus =
      status.code === '1' && status.data ? flowSteps(snapshot.deviceFlow, status.data) : this.tempState.deviceFlowStatus;
    return !flow.isUnanswered && !status.isUnanswered; // a server that refuses them would refuse them again
  }

  /** `known` is the snapshot as text, if there is one. */
  private show(snapshot: TempState, known?: string, isFirstLoad = false) {
    this.release();
    this.outer.learnName(snapshot.detail?.machineName);
    findMouldAndProduct(snapshot);
    Object.assign(snapshot, machineLights(snapshot.detail));
    const text = known ?? JSON.stringify(TempState.write(snapshot), withoutEmpty);
    if (text === this.shown && isFirstLoad === this.isFirstLoad) return;
    this.shown = text;
    arrangeProductionInfo(snapshot.detail, this.savedProductionInfoSort);
    keepPlace(snapshot, this.tempState);
    this.tempState = snapshot;
    this.failure = undefined;
    this.standIn = undefined;
    this.isFirstLoad = isFirstLoad;
    this.update();
  }

  async getAttentionInfo() {
    const { code, data } = await this.send(MacDetailApi.isMacSpecialAttention(this.machineId));
    if (code === '1') this.change({ isAttention: data?.isAttention === '1' });
  }

  private async getHelpMacList() {
    const options = { cancelToken: this.cancelToken, showErrorMsg: false };
    const { code, data } = await this.send(HelpMacApi.getAuxiliariesAndStatus(this.machineId), options);
    if (code === '1') this.change({ auxiliaries: data });
  }

  /** Takes what is mostly the same as ten seconds ago, and draws only if it is not. */
  private change(values: Partial<Pick<HomeMacDetailController, 'isAttention' | 'auxiliaries'>>) {
    const { isAttention, auxiliaries } = this;
    const before = { isAttention, auxiliaries };
    if (JSON.stringify({ ...before, ...values }) === JSON.stringify(before)) return;
    Object.assign(this, values);
    this.update();
  }
}

/** The user's arrangement as it is stored; one that cannot be read counts as none. */
function readSorts(text: string | null) {
  try {
    return text ? ProductionInfoSortEntity.list.read(JSON.parse(text)) : null;
  } catch {
    return null;
  }
}
