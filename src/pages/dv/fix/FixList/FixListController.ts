/*
 * Runs the tabbed lists of repair orders and the filters above them. The server's answer in
 * readAround sets process, from which the tabs are derived; a new process restarts the lists, and
 * they fetch their pages through ask. Both requests are built from the same filter state:
 * workshop, chosen object and whose orders. turnTo has to run before anything uses whose, rights
 * or filters, which onInit takes care of. Subclasses adapt the page by overriding object, isLost,
 * newFilters and readAround.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { DropDownItem } from '@/entity/DropDownItem';
import type { FixListEntity } from '@/entity/fix/FixListEntity';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { FixApi, type FixCounts, type FixStage, processChange } from '@/network/api/FixApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Filter } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import {
  allWorkshops,
  getMachines,
  ownWorkshop,
  seesAllWorkshops,
  workshopOptions,
  workshopType,
} from '@/page_kit/list/workshops';
import type { DeviceHome } from '@/pages/dv/device/HomeDetail/DeviceHome';
import { S } from '@/resources/S';
import {
  type FixListArgs,
  type FixType,
  goFixApplyPage,
  goFixDetailPage,
  goFixRecordPage,
  goSparePartsRecordPage,
} from '@/router/DeviceFixRoute';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';
import { followProcess } from '../followProcess';
import { fixActions } from './fixActions';
import { firstStage, isProcess, Process, stagesOf } from './fixStages';
import { WhoseOrders } from './WhoseOrders';

/** The orders to repair machines or moulds, with a tab for each stage of the plant's own process. */
export class FixListController extends ListController<FixListEntity, FixListArgs, DeviceHome> {
  /**
   * The page argument wins over the parameter. There '0' means moulds, and anything else, even a
   * missing value, means machines.
   */
  of: FixType = this.getArg('fixType') ?? (this.getParams('fixType') === '0' ? 'mold' : 'device');
  /** Nobody knows it before the server has answered. */
  process: Process | null = null;
  /** Why not, when it could not be read. */
  failure?: string | null;
  /**
   * Keeps the last counts when an answer brings none.
   */
  private counts: FixCounts | null = null;
  override rights?: Rights = undefined;
  override filters: Filter[] = [];
  protected whose!: WhoseOrders;
  /**
   * Runs while the controller is still being constructed: fields declared further down, such as
   * lists and detail, are not set yet, so fixActions can reach them only later, when an action is
   * used.
   */
  readonly actions = fixActions(this);

  /** The machine or mould that was scanned before the page opened. */
  private readonly isScanned = this.getArgOrParams('fromScan') === '1';
  private readonly scanned = { titleId: this.getArgOrParams('objId') ?? null, title: this.getArgOrParams('objName') ?? null };
  /** The machines of each workshop, or the moulds; those that could not be read are asked for again with the next list. */
  private readonly objects = new Map<string, DropDownItem[]>();
  /**
   * Offers "all" with an empty id first, then what readObjects has stored for the current
   * workshop; until that arrives, "all" stands alone. After a scan the scanned object is the
   * single option and the choice is locked.
   */
  private readonly chosenObject = new OneOf(
    'objId',
    () => {
      const { all_devices, all_mold } = S.loaded;
      const all = { title: this.of === 'mold' ? all_mold : all_devices, titleId: '' };
      return this.isScanned ? [this.scanned] : [all, ...(this.objects.get(this.workshop) ?? [])];
    },
    { locked: () => this.isScanned },
  );
  /**
   * A machine chosen in one workshop may be missing from another, so chosenObject is named for
   * clearing unless the workshop is allWorkshops, which leaves the choice valid.
   */
  private readonly chosenWorkshop: OneOf = new OneOf('searchType', workshopOptions, {
    locked: () => this.isScanned,
    clears: () => (this.workshop === allWorkshops ? [] : [this.chosenObject]),
  });

  readonly lists = new RecordLists<FixListEntity>(
    this,
    (pageIndex, stage) => this.ask(pageIndex, stage as FixStage),
    () => this.tabs,
  );

  override onInit() {
    // The workshop comes first, because the options of chosenObject and the queries depend on it.
    this.chosenWorkshop.choose(ownWorkshop());
    this.turnTo(this.of);
    super.onInit();
  }

  /** Begins with the repairs of machines, or with those of moulds. */
  protected turnTo(of: FixType) {
    this.of = of;
    // Forgetting the process empties the tabs and makes readAround accept the next one as new,
    // even if both kinds share the same process.
    this.process = null;
    this.whose = new WhoseOrders(of);
    this.rights = new Rights(this, `${of}Fix`);
    // Comes after whose has been replaced, since newFilters puts that very object into the row of
    // filters.
    this.filters = this.newFilters();
  }
  /** What can be chosen above the lists. */
  protected newFilters(): Filter[] {
    // Moulds get no workshop filter. Machines get one if the user sees all workshops, or after a
    // scan, when it is locked.
    const { of, chosenWorkshop, chosenObject, whose, isScanned } = this;
    return of === 'device' && (isScanned || seesAllWorkshops()) ? [chosenWorkshop, chosenObject, whose] : [chosenObject, whose];
  }

  get title() {
    return this.of === 'device' ? S.loaded.fix_device : S.loaded.fix_mold;
  }
  override get menu(): Action[] {
    return [{ text: S.loaded.spare_parts_inquiry, open: goSparePartsRecordPage }];
  }
  private get workshop() {
    return this.chosenWorkshop.value?.titleId ?? allWorkshops;
  }
  /** The only machine or mould whose orders show; without an id, all of them do. */
  protected get object(): Choice {
    // Some options carry a name besides their title; the scanned object and "all" have just the
    // title, which then serves as the name.
    const { titleId: id, title, name }: DropDownItem = this.chosenObject.value!;
    return { id, name: name ?? title };
  }
  /** The page is about a single machine or mould, and nobody knows which. */
  get isLost() {
    return this.isScanned && !this.object.id;
  }

  private get tabs(): Tab[] {
    const { process, counts, isLost } = this;
    // No tabs until the process is known, and none when the object is missing, so no stage is
    // offered that could not be asked for.
    if (!process || isLost) return [];
    return stagesOf[process].map(({ id, title, count }) => ({
      id,
      title: S.loaded[title],
      count: count && counts?.[count],
    }));
  }

  private async ask(pageIndex: number, stage: FixStage) {
    // The id travels as deviceId or moldId, depending on the kind; the empty id of "all" becomes
    // null. The workshop is sent for machines alone.
    const { of, process: processType, object, whose, workshop } = this;
    const response = await this.send(
      FixApi.getFixList(of, stage, {
        ...whose.query,
        pageIndex,
        processType,
        [`${of}Id`]: object.id || null,
        searchType: of === 'device' ? workshop : null,
      }),
    );
    // The plant's process is no longer the one that was asked with. followProcess is started
    // without waiting for it, and gets readAround to fetch the new process; the response goes back
    // to the list meanwhile.
    if (response.code === processChange) void this.once(() => followProcess(response, () => this.readAround()));
    return response;
  }

  /** Which stages there are, and how many orders wait in each. */
  override async readAround() {
    const { of, process: processType, object, whose, workshop: searchType } = this;
    // Not awaited: the options of the filter may arrive later than the process and must not hold
    // up the tabs.
    void this.readObjects();
    const query = { ...whose.query, [`${of}Id`]: object.id, searchType, processType };
    const request = this.send(FixApi.getFixProcess(of, query));
    await this.lookUps.ask('process', request, ({ processType: process, fixTotalCount }) => {
      this.counts = fixTotalCount ?? this.counts;
      // Unknown codes are ignored, and an unchanged process leaves the lists as they are. The
      // process is set before the restart because the tabs are computed from it.
      if (isProcess(process) && process !== this.process) {
        this.process = process;
        this.lists.restart();
      }
    });
    // Awaits the same promise again, so no second request is sent; it yields the code and message
    // for failure, and success clears an earlier failure.
    const { code, msg } = await request;
    this.failure = code === '1' ? undefined : msg;
    this.update();
  }

  private async readObjects() {
    // Taken before the request, so that an answer arriving after a change of workshop is still
    // stored under the workshop it was asked for.
    const { workshop, of } = this;
    if (this.home || this.isScanned || this.objects.has(workshop)) return;
    const request = of === 'mold' ? DropDownApi.getNumberedOptions(DropType.moulds) : getMachines(workshop);
    const { data } = await this.send(request);
    if (data) this.objects.set(workshop, data);
    this.update();
  }

  override readonly add: Action = {
    text: S.loaded.public_add,
    right: 'add',
    changes: ['BackAssign', 'PreCheck', 'Pre', 'End'],
    open: async () => {
      const { of, process, object } = this;
      // Without a process the right form is unknown, so a message is shown and the process is read
      // again; the user can then tap once more.
      if (!process) {
        DvToast.showNormal(S.loaded.un_know_process);
        return this.readAround();
      }
      // Code '1' gives 'IMM'. The code '0' for all workshops matches no type, so the user's own
      // system type is used.
      const sysType = workshopType(this.workshop) ?? AccountUtils.getSystemType();
      const args = {
        processType: process,
        ...(of === 'device' && { sysType }),
        ...(object.id && { objId: object.id, objName: object.name }),
      };
      return process === Process.none ? goFixRecordPage(of, args) : this.showNew(goFixApplyPage(of, args));
    },
  };
  /** Leads to an application that has been handed in. */
  async showNew(applying: Promise<unknown>) {
    // Waits for the form to close. A falsy result, as when nothing was handed in, leaves the shown
    // tab alone.
    const isApplied = await applying;
    if (isApplied && this.process) this.lists.show(firstStage(this.process));
    return isApplied;
  }

  /** Repairs that were entered in one step have a page of their own. */
  readonly detail: Action<FixListEntity> = {
    text: S.loaded.detail_label,
    open: ({ recordId, objId, objName, processAtCreationTime, couldCancel, isCnacel: isCancel }) => {
      const { of, process: processType } = this;
      // The process at the order's creation outranks the present one: an order created under
      // Process.none opens the record page even if the plant has since introduced stages.
      const wasEntered = (processAtCreationTime || processType) === Process.none;
      if (wasEntered) return goFixRecordPage(of, { recordId, objId, objName, processType });
      return goFixDetailPage(of, { fixRecordId: recordId, processType, couldCancel, isCancel, fixPage: this.lists.shown });
    },
  };
}
