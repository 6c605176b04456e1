import { AccountUtils } from '@/account/AccountUtils';
import { toMinute } from '@/core_kit/dates';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { compareNames, pinyinOf } from '@/core_kit/pinyin';
import type { UserEntity, UserGroupEntity } from '@/entity/choose/UserEntity';
import { ChooseUserApi } from '@/network/api/ChooseUserApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { S } from '@/resources/S';
import type { ChooseUserArgs, ChooseUserReturnData } from '@/router/ChooseRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import { chooseModes } from './chooseModes';

type ChosenUser = Pick<UserEntity, 'id' | 'name'>;

const ALL = 'invalidId';
const idOf = ({ titleId }: DropDownOption) => (titleId === ALL ? null : titleId);

class ChooseUserState {
  readonly allDepartments: DropDownOption = { title: S.loaded.all_department, titleId: ALL };
  readonly allRoles: DropDownOption = { title: S.loaded.all_user, titleId: ALL };
  departments = [this.allDepartments];
  roles = [this.allRoles];
  /** The filters. */
  department = this.allDepartments;
  role = this.allRoles;
  search = '';
  users: UserEntity[] = [];
  /** In the order in which they were chosen. */
  chosen: ChosenUser[] = [];
}

/** Those who were chosen before the page opened. */
function chosenBefore({ chosenDataIds: ids, chosenDataNames, isSingleChoose }: Partial<ChooseUserArgs>): ChosenUser[] {
  if (!ids) return [];
  if (isSingleChoose) return [{ id: ids, name: chosenDataNames ?? null }];
  const names = chosenDataNames?.split(chosenDataNames.includes('、') ? '、' : ',') ?? [];
  return ids.split(',').map((id, i) => ({ id, name: names[i] ?? null }));
}

const joined = (texts: (string | null)[]) => texts.filter(Boolean).join() || null;

export class ChooseUserController extends DvPageController<ChooseUserArgs> {
  readonly state = new ChooseUserState();
  readonly args = (this.route.args ?? {}) as Partial<ChooseUserArgs>;
  readonly mode = chooseModes[this.args.chooseMode!];
  private requests = 0;
  private isFirst = true;
  /** Whom the server has proposed to confirm a call. */
  private proposed?: ChosenUser;

  override onInit() {
    if (!this.mode) return queueMicrotask(() => this.route.close()); // a link cannot say what for
    this.state.chosen = chosenBefore(this.args);
    this.restoreFilters();
    void this.requestOptions();
    void this.refresh(true);
  }

  override onClose() {
    const { department, role } = this.state;
    const filters = [department, role].map(({ title, titleId }) => `${titleId ?? ''}_&_${title ?? ''}`);
    if (this.mode) DvSpUtil.setString(this.filterKey, filters.join('_;_'));
  }

  get shownUsers() {
    const { users, search } = this.state;
    const wanted = search.toLowerCase();
    if (!wanted) return users;
    return users.filter(({ name, jobQty, phone }) => [name, pinyinOf(name), jobQty, phone].join().toLowerCase().includes(wanted));
  }

  searchFor(text: string) {
    this.state.search = text;
    this.update();
  }

  filter(choice: Partial<Pick<ChooseUserState, 'department' | 'role'>>) {
    Object.assign(this.state, choice);
    this.update();
    void this.refresh(true);
  }

  async refresh(showLoading = false) {
    const request = ++this.requests;
    const { department, role } = this.state;
    const { businessType, progressType, id } = this.args;
    const query = {
      departmentId: idOf(department),
      roleId: idOf(role),
      sysType: businessType,
      processType: progressType,
      linkType: this.mode.code,
      id,
    };
    const { code, data } = await this.send(this.mode.getUsers(query), { showLoading });
    if (code !== '1' || request !== this.requests) return;
    this.show(data);
    this.update();
  }

  tap(user: UserEntity) {
    if (this.mode.asksForTime) return void this.chooseTime(user);
    if (this.args.isSingleChoose) return this.finish([user]);
    const { state } = this;
    user.chosen = !user.chosen;
    state.chosen = user.chosen ? [...state.chosen, user] : state.chosen.filter(({ id }) => id !== user.id);
    this.update();
  }

  confirm() {
    const { chosen } = this.state;
    const { emptyChooseHint } = this.args;
    if (emptyChooseHint && !chosen.length) DvToast.showNormal(emptyChooseHint);
    else this.finish(chosen);
  }

  chooseNobody = () => this.finish([]);

  /** Asks when the repair should be done, and closes the page unless the user leaves the question. */
  async chooseTime(user?: UserEntity) {
    const now = new Date();
    const expected = new Date(this.args.expectTime?.replace(' ', 'T') ?? NaN);
    const time = await DvBottomSheetManager.showDateTimePicker({
      title: S.loaded.choose_estimate_fix_finish_time_label,
      skipText: S.loaded.not_allocation_person,
      minDateTime: now,
      maxDateTime: new Date(2100, 11, 1),
      value: expected > now ? expected : now,
    });
    if (time !== undefined) this.finish(user ? [user] : [], time ? toMinute(time) : undefined);
  }

  private finish(users: ChosenUser[], time?: string) {
    const result: ChooseUserReturnData = { ids: joined(users.map(({ id }) => id)), names: joined(users.map(({ name }) => name)) };
    this.route.close(time ? { ...result, time } : result);
  }

  private show(group: UserGroupEntity | null) {
    const { state, args } = this;
    const frequent = (group?.frequentlyUsed ?? []).map((user) => ({ ...user, frequentlyUsed: true }));
    let users = [...frequent, ...(group?.others ?? [])];
    const recommended = users.find(({ name }) => name === args.recommendFixPerson);
    const proposed = args.chooseMode === 'CALL' ? users.filter(({ selected }) => selected).at(-1) : undefined;
    if (!this.mode.keepsOrder) {
      const isFirst = (user: UserEntity) => Number(user.frequentlyUsed || user === recommended || user === proposed);
      users.sort((a, b) => isFirst(b) - isFirst(a) || compareNames(a.name, b.name));
    }
    this.choose(users, proposed);
    const isOffered = (one: ChosenUser): one is UserEntity => users.includes(one as UserEntity);
    if (args.ifChooseOnTop) users = [...new Set([...state.chosen.filter(isOffered), ...users])];
    state.users = users;
  }

  /** Finds those who are chosen among the users. Who is no longer offered is no longer chosen, unless a filter hides him. */
  private choose(users: UserEntity[], proposed?: UserEntity) {
    const { state, mode } = this;
    if (this.isFirst && !state.chosen.length) {
      const isExecutorMode = mode.getUsers === ChooseUserApi.getAllExecutorWithLink;
      state.chosen = users.filter(({ chosen, selected }) => chosen || (isExecutorMode && selected));
    }
    this.isFirst = false;
    if (proposed && !state.chosen.some(({ id }) => id === proposed.id)) {
      state.chosen = [...state.chosen.filter(({ id }) => id !== this.proposed?.id), proposed];
      this.proposed = proposed;
    }
    const isFiltered = Boolean(idOf(state.department) || idOf(state.role));
    state.chosen = state.chosen.flatMap((one) => users.find(({ id }) => id === one.id) ?? (isFiltered ? one : []));
    for (const user of users) user.chosen = state.chosen.includes(user);
  }

  private async requestOptions() {
    const { state } = this;
    const ask = async (name: 'departments' | 'roles', all: DropDownOption) => {
      const { code, data } = await this.send(DropDownApi.getNormalDropdownOption(DropType[name]));
      if (code !== '1') return;
      state[name] = [all, ...(data ?? [])];
      this.update();
    };
    await Promise.all([ask('departments', state.allDepartments), ask('roles', state.allRoles)]);
  }

  private get filterKey() {
    const { businessType = null } = this.args;
    const user = `${AccountUtils.getFactoryId()}${AccountUtils.getUserId()}`;
    return `ChooseUserPage${user}_${businessType}_${this.mode.code}${AccountUtils.getLanguage()}`;
  }

  private restoreFilters() {
    const parts = (DvSpUtil.getString(this.filterKey) ?? '').split('_;_').map((part) => part.split('_&_'));
    const [department, role] = parts.map(([titleId = null, title = null]) => ({ title, titleId }));
    if (role && parts.slice(0, 2).every(({ length }) => length === 2)) Object.assign(this.state, { department, role });
  }
}
