/*
 * Reads the task behind a scanned code and offers what the user may do with it. A read first turns
 * a record into its task number if need be, then fetches the task, its pictures and the user's
 * functions; the operations getter derives the list from these and from the granted rights. It
 * stays empty until both task and functions are there. Each operation then opens its page, and
 * those that depend on where the task stands now ask the server again at the tap. Coming back from
 * such a page reads the task anew.
 */
import scissors from 'assets/images/home/cutOrder.svg';
import defects from 'assets/images/home/defects.svg';
import detail from 'assets/images/home/details.svg';
import inspection from 'assets/images/home/inspection.svg';
import workReport from 'assets/images/home/reportWork.svg';
import { UserChoices } from '@/account/UserChoices';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { WorkFunction } from '@/entity/home/functionIds';
import type { TransferOrderEntity } from '@/entity/scan/TransferOrderEntity';
import type { TaskModel } from '@/entity/task/TaskModel';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import { TaskApi } from '@/network/api/TaskApi';
import { Rights } from '@/page_kit/action/Rights';
import { lookUp } from '@/page_kit/lookUp';
import { Questions } from '@/page_kit/Questions';
import { TaskStatus } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import { goHomeQualityPage } from '@/router/DefectRoute';
import { goHomeDetailPage } from '@/router/HomeRoute';
import { goQualityCheckHomePage } from '@/router/InspectionRoute';
import { goReportWorkListPage, goReportWorkNoRecordPage } from '@/router/ReportWorkRoute';
import { goTaskDetailPage } from '@/router/TaskRoute';
import { type Functions, readFunctions } from '../Operation/functions';
import type { OperationEntity } from '../Operation/OperationEntity';

const { WAIT_CHECK, CHECK_DONE, IN_PRODUCTION, PRODUCED } = TaskStatus;
// What the pages that open call the task's state.
const detailStates: Record<string, number> = { [WAIT_CHECK]: 0, [PRODUCED]: 2 };
/**
 * States missing from these tables get a default where they are looked up. CHECK_DONE and
 * IN_PRODUCTION both become 1 for the details, WAIT_CHECK and CHECK_DONE both become '0' for the
 * inspection.
 */
const inspectionStates: Record<string, string> = { [IN_PRODUCTION]: '1', [PRODUCED]: '2' };

/**
 * Works by exclusion, so a task whose state is null or unknown counts as begun: it cannot be cut,
 * but its defects can be opened.
 */
const hasBegun = ({ taskStatus }: TaskModel) => taskStatus !== WAIT_CHECK && taskStatus !== CHECK_DONE;

export class TaskOperationController extends DvPageController<{ data: TransferOrderEntity }> {
  task: TaskModel | null = null;
  pictures: ImageUrl[] = [];
  /** Why the task could not be read, if so. */
  failure?: string | null;
  /** What the user may see, once the server has said it. */
  private functions?: Functions;
  private readonly questions = new Questions(this);
  private readonly rights = new Rights(this, 'taskOrder');

  override onInit() {
    void this.load();
  }

  /** On the pages to which this one leads, the task may have begun or ended. */
  override didPopNext() {
    // Without a task there is nothing to refresh, and the user has the retry. This calls read
    // rather than load, so no loading indicator is held while the old data stays in view.
    if (this.task) void this.read();
  }

  /**
   * An arrow function in a field, because the page hands it over as onRetry without binding it.
   * Loading.hold() is called at once, and what it returns runs when the read settles, whether it
   * succeeded or not.
   */
  readonly load = () => this.read().finally(Loading.hold());

  private async read() {
    const quietly = { showErrorMsg: false };
    // Not awaited, so the task need not wait for the rights; the operations that take one join
    // later.
    void this.rights.areKnown();
    const order = this.getArg('data');
    let taskNo = order?.objectId ?? null;
    // For a record, objectId is exchanged for the number of its task. For other types it is used
    // as the task number itself.
    if (order?.objectType === 'recordId') {
      const { code, data } = await this.send(TaskApi.scanCodeGetTaskNo(taskNo), quietly);
      if (code !== '1' || !data?.taskNo) return this.tellFailure(code);
      taskNo = data.taskNo;
    }
    const { code, data: task } = await this.send(TaskApi.scanCodeGetTask(taskNo), quietly);
    if (code !== '1' || !task) return this.tellFailure(code);

    // An empty allProductPic falls back to productPic as well, since || is used rather than ??.
    // The keys are separated by commas: 'a,b' gives two pictures.
    const keys = (task.allProductPic || task.productPic || '').split(',');
    this.pictures = keys.map((imgKey) => ({ type: 'oss', imgKey }));
    await readFunctions(this.questions, (functions) => {
      this.functions = functions;
      this.update();
    });
    // Set after readFunctions has resolved, so at the first read the head does not appear before
    // that. Code that waits for the task, as the test does, relies on this order.
    this.task = task;
    this.update();
  }

  /** "6" says that there is no such task any more, and so does a success without one. The user knows of "2", an expired login. */
  private tellFailure(code: string | null) {
    // Callers come here with '1' only if the answer lacked its data, which is why a success counts
    // as deleted.
    const isDeleted = code === '1' || code === '6';
    // A failed refresh keeps the task on the page, but a deleted one is reported even if it was
    // shown before.
    if (this.task && !isDeleted) return; // it shows as it was
    const failure = isDeleted ? S.loaded.task_order_deleted_hint : S.loaded.response_error_hint;
    if (code !== '2') DvToast.showError(failure);
    this.failure = failure;
    this.update();
  }

  /** What the user may do with the task. What takes a right joins the rest once the server has granted it. */
  get operations(): OperationEntity[] {
    const { task, functions, rights } = this;
    if (!task || !functions) return [];
    const { workIds } = functions;
    const { detail_label, cut_order, produce_and_report, bad_goods_record, quality_check } = S.loaded;
    // The order of these rows is the order of the buttons. Each row closes over the task of this
    // call, so a tap acts on the task that was shown.
    const operations: [isOffered: boolean, name: string, icon: string, onTap: () => void][] = [
      [rights.granted.has('see'), detail_label, detail, () => this.openDetail(task)],
      [rights.granted.has('cut') && !hasBegun(task), cut_order, scissors, () => this.cutOrder(task)],
      [workIds.includes(WorkFunction.workReports), produce_and_report, workReport, () => this.reportWork(task)],
      [workIds.includes(WorkFunction.defects), bad_goods_record, defects, () => this.openDefects(task)],
      [workIds.includes(WorkFunction.inspections), quality_check, inspection, () => this.openInspection(task)],
    ];
    return operations.filter(([isOffered]) => isOffered).map(([, name, icon, onTap]) => ({ name, icon, onTap }));
  }

  private openDetail({ taskNo, taskStatus }: TaskModel) {
    void goTaskDetailPage(taskNo, true, detailStates[taskStatus ?? ''] ?? 1, true);
  }

  /** Opens the machine's home, where the user switches it to the task. */
  private async cutOrder({ taskNo }: TaskModel) {
    // Both checks come before the request, so a user without the task function gets the hint and
    // the server is not asked.
    if (!this.functions?.workIds.includes(WorkFunction.tasks) || !UserChoices.isTaskFunctionEnable()) {
      return DvToast.showNormal(S.loaded.home_task_not_open_hint);
    }
    // The task may stand on another machine than when it was scanned, so the machine comes from
    // this answer and not from the task.
    const place = await this.getTaskNavigate(taskNo);
    if (!place) return;
    const { machineId, machineName, machineType, taskState } = place;
    void goHomeDetailPage(machineId, machineName, machineType, { isTaskScan: true, taskNo, taskState });
  }

  private async reportWork({ taskNo, productName }: TaskModel) {
    const place = await this.getTaskNavigate(taskNo);
    if (!place) return;
    // Judges by the state just fetched, and stops only WAIT_CHECK. A task in CHECK_DONE may be
    // reported on, whereas openDefects, which uses hasBegun, turns it away.
    if (place.taskState === WAIT_CHECK) return DvToast.showNormal(S.loaded.task_order_not_started);
    const args = { taskNo, isTaskScan: true, productName, tour: place.tourId };
    if (place.productionRecord) return void goReportWorkListPage({ ...args, chosenRecords: [place.productionRecord] });
    const mode = await this.getReportMode();
    // Null means that the modes could not be read, and nothing opens. The mode '0' passes, being a
    // non-empty string.
    if (mode) void goReportWorkNoRecordPage({ ...args, mode });
  }

  private openDefects(task: TaskModel) {
    if (!hasBegun(task)) return DvToast.showNormal(S.loaded.task_order_not_started);
    const { machineId, machineName, taskNo, planNo, productName } = task;
    void goHomeQualityPage({
      pushType: '2',
      machineId,
      machineName,
      taskNo,
      qualityTaskData: { machineId, taskNo, planNo, productName },
    });
  }

  private openInspection({ machineId, machineName, productName, taskNo, planNo, taskStatus: state }: TaskModel) {
    const taskStatus = inspectionStates[state ?? ''] ?? '0';
    void goQualityCheckHomePage({ openFromScanTask: true, taskStatus, machineId, machineName, productName, taskNo, planNo });
  }

  private async getTaskNavigate(taskNo: string | null) {
    return (await lookUp(this, TaskApi.taskNavigateDynamic(taskNo)))?.data;
  }

  /** The user's last way of counting, if the plant still offers it. */
  private async getReportMode() {
    const answer = await lookUp(this, ReportWorkApi.getProduceReportEntryMode());
    if (!answer) return null;
    const { data: modes } = answer;
    const last = UserChoices.getReportMode();
    // With '1' and '2' on offer, a last mode '2' is kept, while '3' gives way to '1'. An empty or
    // missing list gives '0'.
    return modes?.length ? (modes.find((mode) => mode === last) ?? modes[0]) : '0';
  }
}
