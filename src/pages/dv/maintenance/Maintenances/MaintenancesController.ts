/*
 * Lists the maintenance tasks of machines or of moulds in three tabs, with filters above them and
 * ways to open a task or add one. onInit() chooses the workshop, then turnTo() sets the target and
 * builds the rights and filters that belong to it. Rows and tab counts both get their query from
 * asked(), so they go by the same filters, and a subclass narrows both by overriding that one
 * method. The workshop filter outlives a turn to the other target; the filters made in
 * newFilters() do not.
 */
import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import { type DropDownItem, thingOf } from '@/entity/DropDownItem';
import type { MaintenancePlanEntity } from '@/entity/maintenance/MaintenancePlanEntity';
import type { MaintenanceTaskEntity } from '@/entity/maintenance/MaintenanceTaskEntity';
import type { Target } from '@/entity/Target';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { MaintenanceApi } from '@/network/api/MaintenanceApi';
import { failure, readResponse } from '@/network/ApiResponse';
import { convert } from '@/network/convert';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Filter, Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { onlyOption } from '@/page_kit/list/onlyOption';
import { optionsBy, optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import { SomeOf } from '@/page_kit/list/SomeOf';
import {
  allWorkshops,
  machinesOf,
  ownWorkshop,
  seesAllWorkshops,
  workshopFor,
  workshopOptions,
  workshopType,
} from '@/page_kit/list/workshops';
import type { MachinePage } from '@/page_kit/machine/MachinePage';
import { S } from '@/resources/S';
import {
  type AddMaintenanceArgs,
  goAddMaintenancePage,
  goMaintenancePage,
  type MacMaintainHomeArgs,
} from '@/router/DeviceMaintainRoute';
import type { MoldMaintainHomeArgs } from '@/router/MoldMaintainRoute';
import { goSparePartsRecordPage } from '@/router/RepairRoute';
import { maintenanceTwins } from '../maintenanceTwins';

const waiting = '0';
/**
 * A successful answer without data, given by read() when there is nothing to ask the server for.
 */
const nothing = readResponse<MaintenanceTaskEntity[]>({ code: '1' });
const optionFor = ({ id, name }: MaintenancePlanEntity): DropDownItem => ({ titleId: id, title: name });

/** The maintenance of machines or of moulds: what is due, what somebody works on, and what was done. */
export class MaintenancesController extends ListController<
  MaintenanceTaskEntity,
  MacMaintainHomeArgs & MoldMaintainHomeArgs,
  MachinePage
> {
  /**
   * Only the beginning: turnTo() can change it later, so the twin, the title and the filters are
   * derived from it anew and not kept from here.
   */
  target: Target = this.route.name.startsWith('/Mold') ? 'mold' : 'device';
  override rights?: Rights = undefined;
  override filters: Filter[] = [];
  private counts = { totalWaitMaintenance: 0, totalMaintenanceIng: 0 };

  readonly isScanned = this.getArgOrParams('isScan') === '1';
  /**
   * Going to a single workshop clears the machine and plan filters. Going to all workshops clears
   * nothing, as a machine or plan chosen before still belongs there.
   */
  private readonly workshops = new OneOf('searchType', workshopOptions, {
    locked: () => this.isScanned,
    clears: () => (this.workshop === allWorkshops ? [] : this.inWorkshop),
  });
  private objects?: OneOf;
  /** Filters that mean nothing in another workshop; none before the user's own has been chosen. */
  private inWorkshop: (OneOf | SomeOf)[] = [];

  readonly lists = new RecordLists<MaintenanceTaskEntity>(
    this,
    (pageIndex, state) => this.read(pageIndex, state),
    () => this.tabs,
    { isRestless: true },
  );

  override readonly add: Action = {
    text: S.loaded.public_add,
    right: 'add',
    fits: () => this.lists.shown === waiting,
    // The arguments are worked out at the tap, so the form begins with the filters as they are
    // then.
    open: async () => goAddMaintenancePage(this.target, await this.addArgs()),
  };
  readonly open: Action<MaintenanceTaskEntity> = {
    text: '',
    open: ({ id }) =>
      goMaintenancePage(this.target, {
        maintenanceId: id,
        checkStatus: Number(this.lists.shown),
        isScanned: this.isScanned,
      }),
  };

  override onInit() {
    const type = this.getArgOrParams('scanSystemType') as SystemType | undefined;
    // The workshop is chosen before turnTo() builds the filters, because the machine and plan
    // options depend on it. A scan that names no type counts as 'IMM'.
    this.workshops.choose(this.isScanned ? workshopFor(type ?? 'IMM') : ownWorkshop());
    this.turnTo(this.target);
    super.onInit();
  }

  /** Begins with the machines, or with the moulds. */
  protected turnTo(target: Target) {
    // The order matters: twin and newFilters() read the target, so it has to change before rights
    // and filters are made.
    this.target = target;
    this.rights = new Rights(this, this.twin.area);
    this.filters = this.newFilters();
  }

  protected get twin() {
    return maintenanceTwins[this.target];
  }
  get title() {
    return S.loaded[this.twin.title];
  }
  override get menu(): Action[] {
    return [{ text: S.loaded.spare_parts_inquiry, open: goSparePartsRecordPage }];
  }
  private get tabs(): Tab[] {
    const { pre_maintain, ing_maintain, end_maintain } = S.loaded;
    return [
      { id: waiting, title: pre_maintain, count: this.counts.totalWaitMaintenance },
      { id: '1', title: ing_maintain, count: this.counts.totalMaintenanceIng },
      { id: '2', title: end_maintain },
    ];
  }
  private get workshop() {
    // No choice counts as all workshops.
    return this.workshops.value?.titleId ?? allWorkshops;
  }

  /** What can be chosen above the lists. */
  protected newFilters(): Filter[] {
    const { target, twin, workshops, isScanned } = this;
    const { all_case, all_data, my_handle } = S.loaded;
    const locked = () => isScanned;
    const whose = [
      { title: all_data, titleId: null },
      { title: my_handle, titleId: '0' },
    ];
    // Kept in a field because addArgs() takes the chosen object from it. After a scan it is
    // locked, and its only option is the scanned object.
    this.objects = new OneOf(twin.idKey, this.objectOptions(), { locked });
    const plans = new SomeOf('planId', all_case, this.planOptions(), { saveKey: `${twin.saveKey}_case` });
    // Replaced along with the filters: the workshop filter clears what stands here, and an old
    // list would have it clear filters that are no longer shown.
    this.inWorkshop = [this.objects, plans];
    const common = [this.objects, plans, new OneOf('dataType', () => whose, { saveKey: `${twin.saveKey}_owner` })];
    // Moulds have no workshop filter, and neither do users who do not see all workshops; their
    // machine lists go by the workshop chosen in onInit().
    return target === 'device' && seesAllWorkshops() ? [workshops, ...common] : common;
  }
  private objectOptions() {
    const [id, name] = this.target === 'device' ? (['machineId', 'machineName'] as const) : (['mouldId', 'mouldName'] as const);
    if (this.isScanned) return onlyOption(this, this.target, this.getArgOrParams(id), this.getArg(name));
    // The workshop is passed as a function, so that the machines can follow a later change of it.
    if (this.target === 'device') return machinesOf(this, () => this.workshop);
    return optionsOf(this, DropDownApi.getNumberedOptions(DropType.moulds), S.loaded.all_mold);
  }
  private planOptions() {
    return optionsBy(
      () => this.workshop,
      (workshop) => {
        const request = MaintenanceApi.getPlans(this.target, workshopType(workshop));
        // Makes options of the plans in templateList: { id: '7', name: 'Weekly' } becomes {
        // titleId: '7', title: 'Weekly' }. An answer without the list gives no options, while its
        // code and the rest are kept.
        const options = convert(request, ({ data, ...rest }) => ({ ...rest, data: data?.templateList?.map(optionFor) ?? [] }));
        return optionsOf(this, options);
      },
    );
  }

  /** What the server is asked for. Null: there is nothing that could be maintained; undefined: nobody knows whether there is. */
  protected async asked(): Promise<Query | null | undefined> {
    // The workshop goes out even where its filter is not shown. The query is spread last, so a
    // searchType of its own would win.
    return this.target === 'device' ? { searchType: this.workshop, ...this.query } : this.query;
  }
  private async read(pageIndex: number, state: string) {
    const asked = await this.asked();
    // Undefined makes the load fail, as nobody knows whether there are tasks; null succeeds
    // without rows and without a request. An empty query is neither, and does ask the server.
    if (asked === undefined) return failure('');
    return asked ? this.send(MaintenanceApi.getTasks(this.target, state, { ...asked, pageIndex })) : nothing;
  }
  override async readAround() {
    const asked = await this.asked();
    // In both cases no counts are asked for, and the tabs keep those they had, 0 at the beginning.
    if (!asked) return;
    const request = MaintenanceApi.getCounts(this.target, asked);
    await this.questions.ask('count', request, (counts) => {
      this.counts = counts;
      this.update();
    });
  }

  /** The form begins with the machine or mould that the list is about; a group of machines is none. */
  protected async addArgs(): Promise<AddMaintenanceArgs> {
    const object: DropDownItem | undefined = this.objects?.value;
    // The first that is known counts: the type of the workshop, that of the chosen object, the
    // user's own. If the workshop gives none and the chosen machine has dropType 'IMM', the form
    // gets 'IMM'.
    const type = workshopType(this.workshop) ?? object?.dropType ?? AccountUtils.getSystemType();
    // For a mould neither the workshop nor the object matters here; the user's own type is taken.
    const workshopId = this.target === 'device' ? type : AccountUtils.getSystemType();
    return { workshopId, chosen: object && thingOf(object) };
  }
}
