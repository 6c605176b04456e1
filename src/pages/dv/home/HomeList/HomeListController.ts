import { AccountUtils } from '@/account/AccountUtils';
import { SpUtil } from '@/account/SpUtil';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { finds } from '@/core_kit/finds';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DeviceGroupEntity } from '@/entity/home/DeviceGroupEntity';
import type { HomeDeviceEntity } from '@/entity/home/HomeDeviceEntity';
import { HomePageApi } from '@/network/api/HomePageApi';
import { S } from '@/resources/S';

/** A group of machines; the one without an id holds all. */
export interface DeviceGroup {
  title: string;
  titleId: string;
}

/** The state tabs, in their order; every machine whose state has no tab of its own counts as a fault. */
const tabOf: Record<string, number> = { 2: 1, 1: 2, 0: 4 };
const faultTab = 3;

export class HomeListController extends DvPageController {
  /** The machines by state tab, the first with all of them; null until the first answer. */
  tabs: HomeDeviceEntity[][] | null = null;
  tab = 0;
  search = '';
  /** How many machines the last answer held. */
  count = 0;
  groups: DeviceGroup[] = [];
  group?: DeviceGroup;
  /** The group whose machines show; the user may have chosen another one since. */
  private groupShown?: string;
  /** 1 picture, 2 one line, 3 product and progress */
  style = Number(DvSpUtil.getString('styleType', '2'));
  /** Only the first cards after the start slide in. */
  animate = true;
  /** How many notices stand above the machines, or stood there last time as long as nobody knows. */
  noticeCount = Number(DvSpUtil.getString('noticeCount'));
  /** The user has switched every machine off in the display settings. */
  allHidden = false;
  /** The machines could not be read, and there are none from before. */
  isUnread = false;
  private stopTimer?: () => void;

  /** What the first tab is called: the chosen group, in four characters at most. */
  get groupTitle() {
    return this.group?.titleId ? this.group.title.slice(0, 4) : S.loaded.all;
  }

  /** The machines of the chosen tab that the search keeps. */
  get shown() {
    const { tabs, tab, search } = this;
    const machines = tabs?.[tab] ?? [];
    if (!search) return machines;
    return machines.filter(({ machineName, productName, T1, T2 }) => finds(search, [machineName, productName, T1, T2]));
  }

  /** A page that shows again would slide its cards in once more, away from under a quick finger. */
  override didPushNext() {
    this.animate = false;
    this.update();
  }

  override didPopNext() {
    void this.resume();
  }

  /** Starts anew: another factory or plant type was chosen, or none was shown yet. */
  async reload() {
    this.search = '';
    this.tab = 0;
    this.tabs = null; // the machines of another plant never stand under the name of this one
    this.groups = [];
    this.group = storedGroup();
    this.startTimer();
    this.update();
    await this.refresh(true).finally(Loading.hold());
  }

  /** Goes on after the list was out of sight, or its settings were changed. */
  async resume() {
    this.startTimer();
    await this.refresh();
  }

  async refresh(anew = false) {
    dispatchEvent(new Event('readNotices')); // heard by the notices above the list, once they have joined it
    await this.loadMachines(anew);
  }

  selectTab(tab: number) {
    this.tab = tab;
    this.animate = false;
    this.update();
  }

  private startTimer() {
    this.stopTimer?.();
    this.stopTimer = SpUtil.getAutoRefresh() ? this.every(10_000, () => void this.loadMachines()) : undefined;
  }

  /** Reads the groups, then the machines of the chosen one. Only a list that starts anew says that they could not be read. */
  private async loadMachines(anew = false) {
    if (this.tabs) this.animate = false;
    const groups = await this.send(HomePageApi.getListGroups());
    if (groups.code === '2') return;
    if (groups.code === '1') this.takeGroups(groups.data ?? []);

    const groupId = this.group?.titleId;
    const { code, data } = await this.send(HomePageApi.getHomePageMachineList(groupId), { showErrorMsg: anew });
    if (groupId !== this.group?.titleId) return; // an answer for another group
    this.count = code === '1' ? (data?.length ?? 0) : 0;
    if (code === '1' || anew || !this.tabs || groupId !== this.groupShown) {
      this.tabs = byState(data ?? []);
      this.groupShown = groupId;
      this.isUnread = code !== '1';
    }
    this.allHidden = code === '1' && !this.count && Boolean((await this.send(HomePageApi.getCustomMacDisplay())).data?.length);
    this.update();
  }

  private takeGroups(groups: DeviceGroupEntity[]) {
    this.groups = groups.map(({ id, groupName }) => ({ titleId: id ?? '', title: groupName ?? '' }));
    if (!groups.length) {
      this.group = undefined;
      return;
    }
    const all = { titleId: '', title: S.loaded.all };
    this.groups.unshift(all);
    this.group = this.groups.find(({ titleId }) => titleId === this.group?.titleId) ?? all; // it may be called otherwise by now
  }
}

/** Where the phone keeps which group the user has chosen here. */
export const groupKey = (name: string) => `${name}${AccountUtils.getUserId()}${AccountUtils.getFactoryId()}`;
/** What the user last chose in this factory, if it was in this plant type. */
function storedGroup(): DeviceGroup | undefined {
  const titleId = DvSpUtil.getString(groupKey('deviceGroupId'));
  if (!titleId || DvSpUtil.getString(groupKey('deviceGroupSystemType')) !== AccountUtils.getSystemType()) return undefined;
  return { titleId, title: DvSpUtil.getString(groupKey('deviceGroupName')) ?? S.loaded.all };
}

function byState(machines: HomeDeviceEntity[]) {
  const tabs: HomeDeviceEntity[][] = [machines, [], [], [], []];
  for (const machine of machines) tabs[tabOf[machine.deviceState ?? ''] ?? faultTab]!.push(machine);
  return tabs;
}
