/*
 * Lets the user choose people for the purpose given by chooseMode, which supplies the request,
 * says whether the server's order is kept and whether a time must be asked for. The filters of the
 * last visit are restored before the first request. Each answer is sorted, may change the ticks,
 * and is then offered to the list; the ticks are the state that all this shares. A choice leaves
 * through finish, as ids and names joined by commas.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { dateOf, toMinute } from '@/core_kit/dates';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { compareNames, pinyinOf } from '@/core_kit/pinyin';
import type { UserEntity, UserGroupEntity } from '@/entity/choose/UserEntity';
import { ChooseUserApi } from '@/network/api/ChooseUserApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { ChoiceList, type Choosable } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChooseUserArgs, ChooseUserReturnData } from '@/router/ChooseRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { chooseModes } from './chooseModes';

/**
 * The id of the entries for all departments and all roles. It stays on this side: filterIds turns
 * it into null for the query.
 */
const ALL = 'invalidId';

/** Those who were chosen before the page opened. */
function chosenBefore({ chosenDataIds: ids, chosenDataNames, isSingleChoose }: Partial<ChooseUserArgs>): Choosable[] {
  if (!ids) return [];
  // In single choice the texts are taken whole, so a comma within a name does not split it.
  if (isSingleChoose) return [{ id: ids, name: chosenDataNames ?? null }];
  const names = chosenDataNames?.split(chosenDataNames.includes('、') ? '、' : ',') ?? [];
  // Ids and names are paired by their place. Three ids with two names leave the third name null.
  return ids.split(',').map((id, i) => ({ id, name: names[i] ?? null }));
}

/**
 * If no text is left after null and empty ones are dropped, the result is null instead of an empty
 * string.
 */
const joined = (texts: (string | null)[]) => texts.filter(Boolean).join() || null;

export class ChooseUserController extends PickerController<UserEntity, ChooseUserArgs> {
  readonly args = (this.route.args ?? {}) as Partial<ChooseUserArgs>;
  /**
   * Undefined for an unknown or missing chooseMode. onInit then closes the page before anything is
   * loaded, and onClose stores nothing.
   */
  readonly mode = chooseModes[this.args.chooseMode!];
  readonly title = this.args.title ?? '';
  /**
   * A mode that asks for a time is single in any case, since there a tap leads straight to the
   * question and to the end of the page.
   */
  override readonly isSingle = Boolean(this.args.isSingleChoose || this.mode?.asksForTime);
  override readonly none = this.args.addNoneOption ? S.loaded.wu_label : undefined;

  readonly users = new ChoiceList<UserEntity>(this, {
    texts: ({ name, jobQty, phone }) => [name, pinyinOf(name), jobQty, phone],
    chosen: chosenBefore(this.args),
    isInTapOrder: true,
  });
  readonly lists = [this.users];

  private readonly departments = DropDownApi.getNormalDropdownOption(DropType.departments);
  private readonly roles = DropDownApi.getNormalDropdownOption(DropType.roles);
  override readonly filters = [
    new OneOf('departmentId', optionsOf(this, this.departments, S.loaded.all_department, ALL)),
    new OneOf('roleId', optionsOf(this, this.roles, S.loaded.all_user, ALL)),
  ];
  private isFirst = true;
  /** Whom the server has proposed to confirm a call. */
  private proposed?: UserEntity;

  override onInit() {
    if (!this.mode) return queueMicrotask(() => this.route.close()); // a link cannot say what for
    this.restoreFilters();
    super.onInit();
  }

  override onClose() {
    // A role with id 4 is stored as '4_&_班组长', a filter without a value as '_&_', and '_;_' stands
    // between the two. restoreFilters relies on this form.
    const filters = this.filters.map(({ value }) => `${value?.titleId ?? ''}_&_${value?.title ?? ''}`);
    if (this.mode) DvSpUtil.setString(this.filterKey, filters.join('_;_'));
  }

  /** A department or role may be gone since the last visit. */
  override update() {
    // dropGone has to run on each filter. With some instead of filter, the first that drops its
    // value would keep the next from being checked.
    if (this.filters.filter((filter) => filter.dropGone()).length) this.beginAnew();
    else super.update();
  }

  protected override refusal(chosen: readonly UserEntity[]) {
    return this.args.emptyChooseNeedHint && !chosen.length ? this.args.emptyChooseHint : undefined;
  }

  override tap(list: ChoiceList<UserEntity>, user: UserEntity) {
    if (this.mode.asksForTime) void this.chooseTime(user);
    else super.tap(list, user);
  }

  /** Asks when the repair should be done, and closes the page unless the user leaves the question. */
  async chooseTime(user?: UserEntity) {
    const now = new Date();
    const expected = dateOf(this.args.expectTime);
    const time = await DvBottomSheetManager.showDateTimePicker({
      title: S.loaded.choose_estimate_fix_finish_time_label,
      skipText: S.loaded.not_allocation_person,
      minDateTime: now,
      maxDateTime: new Date(2100, 11, 1),
      value: expected && expected > now ? expected : now,
    });
    // Undefined means that the question was left, and the page stays open. Any other empty value
    // closes it without a time.
    if (time !== undefined) this.finish(user ? [user] : [], time ? toMinute(time) : undefined);
  }

  protected override finish(users: readonly UserEntity[], time?: string) {
    const result: ChooseUserReturnData = { ids: joined(users.map(({ id }) => id)), names: joined(users.map(({ name }) => name)) };
    this.route.close(time ? { ...result, time } : result);
  }

  protected load() {
    const { businessType, progressType, id } = this.args;
    const [departmentId, roleId] = this.filterIds;
    const query = { departmentId, roleId, sysType: businessType, processType: progressType, linkType: this.mode.code, id };
    return this.ask(this.mode.getUsers(query), (group) => this.show(group));
  }

  private show({ frequentlyUsed, others }: UserGroupEntity) {
    const { args, users: list } = this;
    const frequent = (frequentlyUsed ?? []).map((user) => ({ ...user, frequentlyUsed: true }));
    const users = [...frequent, ...(others ?? [])];
    // Looked up after the copies above were made, because the sorting compares these people by
    // identity.
    const recommended = users.find(({ name }) => name === args.recommendFixPerson);
    // If the server marks several, the last one counts.
    const proposed = args.chooseMode === 'CALL' ? users.filter(({ selected }) => selected).at(-1) : undefined;
    if (!this.mode.keepsOrder) {
      // The frequent, the recommended and the proposed form one group at the top, sorted by name
      // within it: a recommended 陈晨 comes before a frequent 周静.
      const isFirst = (user: UserEntity) => Number(user.frequentlyUsed || user === recommended || user === proposed);
      users.sort((a, b) => isFirst(b) - isFirst(a) || compareNames(a.name, b.name));
    }
    // Has to come before the next sorting, which goes by the ticks.
    this.propose(users, proposed);
    if (args.ifChooseOnTop) {
      const places = new Map(list.ticks.chosen.map(({ id }, place) => [id, place]));
      // With two people ticked, they get the places 0 and 1 and all others 2. The sort is stable,
      // so the others keep their order.
      const placeOf = ({ id }: UserEntity) => places.get(id) ?? places.size;
      users.sort((a, b) => placeOf(a) - placeOf(b));
    }
    // Who is no longer offered is no longer chosen, unless a filter leaves him out.
    list.offer(users, this.filterIds.some(Boolean) ? 'show' : 'forget');
  }

  /** Ticks whom the server proposes, unless the user has chosen. */
  private propose(users: UserEntity[], proposed?: UserEntity) {
    const { ticks } = this.users;
    // The marks of the server tick people only with the first answer, and only if nobody is ticked
    // yet.
    if (this.isFirst && !ticks.chosen.length) {
      // Compares the functions themselves, so a mode that wrapped this one in another function
      // would not be recognised.
      const isExecutorMode = this.mode.getUsers === ChooseUserApi.getAllExecutorWithLink;
      ticks.set(users.filter(({ chosen, selected }) => chosen || (isExecutorMode && selected)));
    }
    this.isFirst = false;
    // Someone who is ticked already is not noted as proposed, so a later proposal does not take
    // him away.
    if (!proposed || ticks.has(proposed)) return;
    ticks.set([...ticks.chosen.filter(({ id }) => id !== this.proposed?.id), proposed]);
    this.proposed = proposed;
  }

  private get filterIds() {
    // The defaults turn a filter without a value into null, like the entry for all.
    const [departmentId = null, roleId = null] = this.filters.map(({ value }) =>
      value?.titleId === ALL ? null : value?.titleId,
    );
    return [departmentId, roleId] as const;
  }

  /**
   * The titles are stored as they are shown, so each language has its own entry.
   */
  private get filterKey() {
    const { businessType = null } = this.args;
    const user = `${AccountUtils.getFactoryId()}${AccountUtils.getUserId()}`;
    return `ChooseUserPage${user}_${businessType}_${this.mode.code}${AccountUtils.getLanguage()}`;
  }

  private restoreFilters() {
    const parts = (DvSpUtil.getString(this.filterKey) ?? '').split('_;_').map((part) => part.split('_&_'));
    // Nothing stored gives one part and ends here. So does a filter that does not split into
    // exactly an id and a title.
    if (parts.length < 2 || parts.slice(0, 2).some(({ length }) => length !== 2)) return;
    this.filters.forEach((filter, i) => filter.recall({ titleId: parts[i]![0]!, title: parts[i]![1]! }));
  }
}
