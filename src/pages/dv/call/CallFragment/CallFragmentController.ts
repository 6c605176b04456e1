/*
 * Keeps the state behind the tabbed calls page: the open tab, counts, filters, options and granted
 * rights. On start it opens the first list and asks for rights, options and counts side by side,
 * each updating the view when it arrives. A changed filter goes into the state, then reload counts
 * again and raises the revision of the lists, which read the shared query when they ask for a
 * page. Given a home, the controller keeps to that machine.
 */
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { CallQtyEntity } from '@/entity/call/CallQtyEntity';
import { withNumber, type DropDownItem } from '@/entity/DropDownItem';
import { CallApi, type CallQuery } from '@/network/api/CallApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { PermissionUtil } from '@/page_kit/action/PermissionUtil';
import { ChosenOptions } from '@/page_kit/list/ChosenOptions';
import type { DeviceHome } from '@/pages/dv/device/HomeDetail/DeviceHome';
import { goAddCall } from '@/router/CallRoute';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import { CallListController, CallTab } from './CallListController';

/**
 * The type CallRight is derived from this list, so a right added here is both asked for and
 * accepted by the type.
 */
const rights = ['startCall', 'startHandle', 'endHandle', 'confirm'] as const;
export type CallRight = (typeof rights)[number];

const TYPES = 'call_fragment';
const MINE = 'call_fragment_my_type';

/** Everybody's calls, those that the user handles, and those that he made. */
export const mineIds = ['0', '2', '1'] as const;

class CallFragmentState {
  tab: CallTab = CallTab.pending;
  counts = CallQtyEntity.read({});
  machines: DropDownItem[] = [];
  callTypes: DropDownItem[] = [];
  /** The filters. */
  machineId: string | null = null;
  /** None stands for all. */
  chosenTypes: DropDownOption[] = ChosenOptions.get(TYPES);
  /**
   * A saved choice counts only if it is one of mineIds; anything else, or nothing saved, falls
   * back to '0'.
   */
  mine: string = mineIds.find((id) => id === ChosenOptions.get(MINE)[0]?.titleId) ?? '0';
  readonly granted = new Set<CallRight>();
}

/**
 * Drops empty texts before joining: ['1', null, '2'] gives '1,2', and an empty list gives null
 * instead of ''.
 */
const joined = (texts: (string | null)[]) => texts.filter(Boolean).join(',') || null;

/** The calls for help by their state: those of all machines, or of the one whose page this is a tab of. */
export class CallFragmentController extends DvPageController {
  readonly state = new CallFragmentState();
  /**
   * The lists are found by tab number, so the values of CallTab must run from 0 in the order they
   * are declared.
   */
  readonly lists = Object.values(CallTab).map((tab) => new CallListController(this, tab));

  /**
   * Number of the latest count request, by which older answers are recognised.
   */
  private countings = 0;

  constructor(
    route: Route,
    readonly home?: DeviceHome,
  ) {
    super(route);
  }

  override onInit() {
    this.lists[this.state.tab]!.isOpen = true;
    void this.getPermissions();
    void this.getOptions();
    void this.requestQtyData();
  }

  /**
   * Computed at each use, so that lists and counts see the present filters. The machine of home
   * goes before a chosen one.
   */
  get query(): CallQuery {
    const { machineId, chosenTypes, mine } = this.state;
    return {
      machineId: this.home?.macId ?? machineId,
      callTypeId: joined(chosenTypes.map(({ titleId }) => titleId)),
      callType: joined(chosenTypes.map(({ title }) => title)),
      myCall: mine,
    };
  }

  selectTab(tab: CallTab) {
    this.state.tab = tab;
    // A list that has been opened stays open, so going back to its tab does not start it afresh.
    this.lists[tab]!.isOpen = true;
    this.update();
  }

  chooseMachine(id: string | null) {
    this.state.machineId = id;
    this.reload();
  }

  chooseTypes(types: DropDownOption[]) {
    this.state.chosenTypes = types;
    ChosenOptions.set(TYPES, types);
    this.reload();
  }

  chooseMine(option: DropDownOption) {
    this.state.mine = option.titleId!;
    ChosenOptions.set(MINE, [option]);
    this.reload();
  }

  /** Counts the calls anew, and reads the lists of these tabs, or of all. */
  reload(tabs: CallTab[] = Object.values(CallTab)) {
    void this.requestQtyData();
    // The revision is the list's key on the page, so raising it replaces the list with a new one.
    for (const tab of tabs) this.lists[tab]!.revision++;
    this.update();
  }

  /** Calls for help, and shows the call among those that wait. */
  async addCall() {
    const called = await goAddCall({ id: this.home?.macId ?? null, name: this.home?.macName ?? null });
    if (!called) return;
    this.selectTab(CallTab.pending);
    this.reload([CallTab.pending]);
  }

  /**
   * If the filters change twice quickly, requests 1 and 2 are both under way. Should answer 1 come
   * last, 1 no longer equals countings and it is dropped, so the tabs keep the counts for the
   * newest filters.
   */
  private async requestQtyData() {
    const count = ++this.countings;
    const { code, data } = await this.send(CallApi.getCallQty(this.query));
    if (code !== '1' || !data || count !== this.countings) return;
    this.state.counts = data;
    this.update();
  }

  private async getOptions() {
    const { state } = this;
    // An answer without data becomes an empty list, so the menus still have something to work
    // with.
    const ask = async (type: Parameters<typeof DropDownApi.getNormalDropdownOption>[0]) =>
      (await this.send(DropDownApi.getNormalDropdownOption(type))).data ?? [];
    // Both are asked for at once; with a home there is no machine menu, so machines are not
    // requested.
    const [callTypes, machines] = await Promise.all([ask(DropType.callTypes), this.home ? [] : ask(DropType.machines)]);
    Object.assign(state, { callTypes, machines: machines.map(withNumber) });
    this.update();
  }

  private async getPermissions() {
    const { call = {} } = await PermissionUtil.getDefinePermission();
    const granted = await PermissionUtil.apply(
      this,
      rights.map((right) => call[right]),
    );
    // The answers are looked up by the permission entry, not by the name of the right, hence the
    // way through call[right].
    for (const right of rights) if (granted.get(call[right])) this.state.granted.add(right);
    this.update();
  }
}
