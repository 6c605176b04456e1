/*
 * Lists records of defective products and opens their details or the entry of new ones. It works
 * alone or as a part of a machine's page, which is then `outer` and fixes the machine; that choice
 * also decides the first filter. Each page of the list goes through `ask`, which turns the filters
 * into a query. Before a page is opened, the plant's entry mode may have to be looked up, since
 * counting and weighing have different pages.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { daysAgo } from '@/core_kit/dates';
import type { DefectRecordEntity } from '@/entity/defect/DefectRecordEntity';
import { DefectApi } from '@/network/api/DefectApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { MacActionApi } from '@/network/api/MacActionApi';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Days } from '@/page_kit/list/Days';
import type { Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { machineOptions } from '@/page_kit/list/machineOptions';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { lookUp } from '@/page_kit/lookUp';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { S } from '@/resources/S';
import {
  type AddDefectiveArgs,
  goAddDefectiveNumberPage,
  goAddDefectiveWeightPage,
  goAssemblyAddDefectivePage,
  goCncDysDetailsPage,
  goDefectiveDetailViewPage,
  type HomeQualityArgs,
} from '@/router/DefectRoute';

/**
 * Stands for the tasks now on the machine and is not a task number; `ask` replaces it before
 * anything reaches the server.
 */
const current = 'current';

/** Defective products: of all machines, of the one whose task was scanned, or of the one whose page this is a part of. */
export class DefectListController extends ListController<DefectRecordEntity, HomeQualityArgs, MachinePage> {
  readonly title = S.loaded.bad_goods_record;
  override readonly rights = new Rights(this, 'quality');
  /**
   * A scanned task counts only when the list stands alone; inside a machine's page it is ignored.
   */
  private readonly scanned = this.outer ? undefined : this.getArg('qualityTaskData');
  /**
   * The surrounding page comes first, then the scanned task, then the route. Null means no
   * particular machine.
   */
  private readonly machineId = this.outer?.machineId ?? this.scanned?.machineId ?? this.getArgOrParams('machineId') ?? null;

  /**
   * A function, like `tasks`, so that only the filter in use is created. After a scan the machine
   * cannot be changed; one from the route is merely chosen beforehand.
   */
  private readonly machine = () => {
    const filter = new OneOf('macId', machineOptions(this), { locked: () => Boolean(this.scanned) });
    if (this.machineId) filter.choose({ titleId: this.machineId, title: this.getArg('machineName') ?? '' });
    return filter;
  };
  private readonly tasks = () =>
    new OneOf('taskNo', () => [
      { title: S.loaded.all_task, titleId: '' },
      { title: S.loaded.current_task, titleId: current },
    ]);
  private readonly reason = new OneOf(
    'rejectsReasonId',
    optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.defectReasons), S.loaded.all_reason_label),
  );
  private readonly number = new OneOf(
    'defectiveNumber',
    optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.defectNumbers), S.loaded.all_number),
  );
  override readonly filters = [this.outer ? this.tasks() : this.machine(), this.reason, this.number];
  /**
   * Begins with the last 30 days.
   */
  override readonly days = new Days({
    shifts: optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.shifts), S.loaded.shift_label),
    start: daysAgo(30),
    sheet: () => ({ wrongOrder: S.loaded.select_time_msg }),
  });
  readonly lists = new RecordLists<DefectRecordEntity>(this, (page, _, query) => this.ask(page, query));

  private hasLeft = false;

  override readonly add: Action = { text: S.loaded.defective_product_entry, right: 'add', open: () => this.openEntry() };
  readonly open: Action<DefectRecordEntity> = { text: S.loaded.reject_detail, open: (defect) => this.openDetail(defect) };

  /** Others may have entered something while another tab showed. */
  override didPushNext() {
    // Notes at the moment of leaving whether the machine's page showed another tab. Standing
    // alone, the list never sets this, so didPopNext does nothing.
    this.hasLeft = Boolean(this.outer && this.outer.currentPageId !== '4');
  }
  override didPopNext() {
    if (this.hasLeft) this.catchUp();
  }

  /**
   * Inside a machine's page there is no machine filter, so its own id is used; otherwise the
   * filter decides, with '' for no machine.
   */
  private get chosenMachineId() {
    return this.outer ? this.machineId : (this.query.macId ?? '');
  }

  private async ask(page: number, { taskNo, ...query }: Query) {
    // Only the choice of the current tasks costs this extra request; for all tasks `machine` stays
    // undefined.
    const machine = taskNo === current ? await this.send(MacDetailApi.getHomeMacDetail(this.machineId)) : undefined;
    // Tasks without a number are dropped and the rest joined by commas: 'A1' and 'A2' become
    // 'A1,A2'.
    const taskNos = machine?.data?.[0]?.tasks?.flatMap((task) => task.taskNo || []).join();
    // Without them, the server would name the defects of all tasks.
    if (machine && !taskNos) return { ...machine, data: null };
    // Filters without a choice are sent as empty text, not left out.
    const { timeType, rejectsReasonId, defectiveNumber } = query;
    return this.send(
      DefectApi.getQualityList({
        ...query,
        macId: this.outer ? this.machineId : (query.macId ?? ''),
        timeType: timeType ?? '',
        rejectsReasonId: rejectsReasonId ?? '',
        defectiveNumber: defectiveNumber ?? '',
        taskNo: this.outer && (taskNos ?? ''),
        page,
      }),
    );
  }

  /**
   * An empty list and a failure differ: standing alone gives [], and the entry opens without
   * tasks, while a failed lookup gives a falsy result and openEntry stops.
   */
  private async findTasks() {
    if (this.scanned) return [this.scanned];
    const answer = this.outer ? await lookUp(this, DefectApi.getAListTasksOnMac(this.machineId)) : { data: [] };
    return answer && (answer.data ?? []);
  }

  /** Whether the plant counts its defective products, "0", or weighs them, "1". */
  private async findEntryMode() {
    return (await lookUp(this, MacActionApi.getProduceDefectiveEntryMode()))?.data;
  }

  private async openEntry() {
    const tasks = await this.findTasks();
    if (!tasks) return undefined;
    // Only these three fields of a task travel on to the entry page.
    const args: AddDefectiveArgs = {
      machineId: this.chosenMachineId ?? '',
      taskJson: tasks.map(({ taskNo, planNo, productName }) => ({ taskNo, planNo, productName })),
    };
    if (AccountUtils.isAssembleMode()) return goAssemblyAddDefectivePage(args);
    if (AccountUtils.isCncMode()) return goAddDefectiveNumberPage(args);
    // Asked only now, because assembly lines and CNC plants have a page of their own whatever the
    // mode. If the answer is missing or neither '0' nor '1', nothing opens.
    const mode = (await this.findEntryMode())?.mode;
    if (mode === '0') return goAddDefectiveNumberPage(args);
    return mode === '1' ? goAddDefectiveWeightPage(args) : undefined;
  }

  /**
   * For an IMM plant the detail page must know whether to show weights, so it does not open
   * without the entry mode. Mode '1' gives isNumber false, and the page then shows them.
   */
  private async openDetail({ rejectsId }: DefectRecordEntity) {
    if (!AccountUtils.isImmMode()) return goCncDysDetailsPage({ rejectsId, isDeleteAndEdit: false });
    const entry = await this.findEntryMode();
    return entry ? goDefectiveDetailViewPage({ rejectsId, isNumber: entry.mode === '0' }) : undefined;
  }
}
