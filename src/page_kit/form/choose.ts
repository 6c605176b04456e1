import { dateOf, toDay, toMinute } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import type { ApiResponse } from '@/network/ApiResponse';
import { plain } from '@/resources/punctuation';
import { S } from '@/resources/S';
import {
  goAddressPickPage,
  goChooseActiveMoldPage,
  goChooseDevicePage,
  goChooseMoldPage,
  goChooseProcedurePage,
  goChooseProductPage,
  goChooseSparePartsPage,
  goChooseUserPage,
  goSelectTaskPage,
  type AddressPickArgs,
  type ChooseActiveMoldArgs,
  type ChooseDeviceArgs,
  type ChosenDevice,
  type ChooseMoldArgs,
  type ChosenMold,
  type ChooseProductArgs,
  type ChooseSparePartsArgs,
  type ChooseUserArgs,
  type SelectTaskArgs,
} from '@/router/ChooseRoute';
import { goSelectMoldListPage, type SelectMoldArgs } from '@/router/MouldRoute';
import { goSelectDepartment, goSelectDepartments, goSelectSystemType, goUserAreaPage } from '@/router/OrganisationRoute';
import {
  goProcessRoutePage,
  goProductColorPage,
  goSelectOnlyProductColorPage,
  goSelectProductPage,
  type OnlyProductColorArgs,
  type ProcessRouteArgs,
  type SelectProductArgs,
} from '@/router/ProductRoute';
import { goChooseProgramPage } from '@/router/TaskRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { choiceOf, type Choice } from '@/ui_kit/DvForm/DvFormEntity';
import type { Options } from '../list/Filter';

interface Row {
  title: string;
  value: Choice | null;
}
/** Several records as one value: ids and names joined by commas. What was read from a record knows no more of them. */
export interface Several<T extends Choice> extends Choice {
  all?: T[];
}
export const several = <T extends Choice>(all: T[], separator = ','): Several<T> => ({
  id: all.map(({ id }) => id).join(),
  name: all.map(({ name }) => name).join(separator),
  all,
});
export function partsOf<T extends Choice>(value: Several<T> | null): (T | Choice)[] {
  const names = value?.name?.split(',');
  return value?.all ?? (value?.id ? value.id.split(',').map((id, i) => ({ id, name: names?.[i] ?? null })) : []);
}
/** Opens a picker for several things, with those that the row holds chosen already. */
const severalFrom =
  <T extends Choice>(open: (chosen: (T | Choice)[], ids: string) => Promise<T[] | undefined>, separator?: string) =>
  async ({ value }: { value: Several<T> | null }) => {
    const all = await open(partsOf(value), value?.id ?? '');
    return all && several(all, separator);
  };
export const numbered = (name: string | null, no?: string | null) => (no ? `${name ?? ''}[${no}]` : name);

type Entries<T> = T[] | (() => Promise<ApiResponse<T[]>>);
/** None when the server has failed, or when Back has given up the wait. */
async function entriesOf<T>(list: Entries<T>, none = S.loaded.no_data) {
  if (Array.isArray(list)) return list;
  const answer = await untilBack(list());
  if (answer?.code === '1' && !answer.data?.length) DvToast.showNormal(none);
  return answer?.data ?? [];
}

type Bounds = () => { min?: Date; max?: Date };
/** For what has happened already. */
export const untilNow: Bounds = () => ({ max: new Date() });

async function chooseDate({ title, value }: Row, unit: 'day' | 'hour' | 'minute', bounds?: Bounds) {
  const { min, max } = bounds?.() ?? {};
  const date = await DvBottomSheetManager.showDateTimePicker({
    title: S.loaded.select_hint(plain(title)),
    value: dateOf(value?.name),
    minDateTime: min,
    maxDateTime: max,
    unit,
  });
  return (date && choiceOf(unit === 'day' ? toDay(date) : toMinute(date))) ?? undefined;
}

/** What a row of a form is chosen from. */
export const choose = {
  machine: (args?: ChooseDeviceArgs) => async (): Promise<ChosenDevice | undefined> =>
    (await goChooseDevicePage({ title: S.loaded.choose_device, isOnlyChooseMonitor: false, ...args }))?.[0],
  /** The same, called by its name and number, as repairs do. */
  numberedMachine: (args?: ChooseDeviceArgs) => async () => {
    const machine = await choose.machine(args)();
    return machine && { ...machine, name: numbered(machine.name, machine.machineSN) };
  },
  machines: (args?: ChooseDeviceArgs, separator?: string) =>
    severalFrom<ChosenDevice>((chosenData) => goChooseDevicePage({ isSingleChoose: false, ...args, chosenData }), separator),
  // What these go with may be another row: `args` are asked when the user taps.
  mould: (args?: () => ChooseMoldArgs) => async () => (await goChooseMoldPage(args?.()))?.[0],
  /** The same under letters, where the mould stands for itself and not for what it makes. */
  archivedMould: (args?: () => SelectMoldArgs) => () => goSelectMoldListPage({ isPerMold: false, ...args?.() }),
  moulds: (args?: ChooseMoldArgs, separator?: string) =>
    severalFrom<ChosenMold>((chosenData) => goChooseMoldPage({ isSingleChoose: false, ...args, chosenData }), separator),
  /** One of the moulds that a machine works with. */
  activeMould: (args: () => ChooseActiveMoldArgs) => () => goChooseActiveMoldPage(args()),
  product: (args?: () => SelectProductArgs) => () => goSelectProductPage(args?.()),
  products: (args?: () => ChooseProductArgs) =>
    severalFrom<ProductEntity>((chosenData) => goChooseProductPage({ ...args?.(), chosenData })),
  color: (args: () => OnlyProductColorArgs) => () => goSelectOnlyProductColorPage(args()),
  /** Any colours of the factory. Those that the user makes up are offered again when he comes back to the row. */
  colors() {
    let addColors: ProductColorEntity[] = [];
    return severalFrom<ProductColorEntity>(async (_, defaultColorIds) => {
      const all = await goProductColorPage({ addColors, defaultColorIds });
      if (!all) return undefined;
      addColors = all.filter(({ isAdded }) => isAdded).map((color) => ({ ...color, isSelect: false }));
      return all.filter(({ isSelect }) => isSelect);
    });
  },
  route: (args?: () => ProcessRouteArgs) => async () => (await goProcessRoutePage({ ...args?.(), isOnly: true }))?.[0],
  routes: () => severalFrom((_, routeIds) => goProcessRoutePage({ routeIds })),
  procedure: () => async () => (await goChooseProcedurePage())?.[0],
  program: () => () => goChooseProgramPage(),
  sparePart: (args: () => ChooseSparePartsArgs) => () => goChooseSparePartsPage(args()),
  department: () => goSelectDepartment,
  departments: () => severalFrom((_, ids) => goSelectDepartments(ids)),
  businessTypes: () => severalFrom((_, ids) => goSelectSystemType(ids)),
  /** With a dialling code come the lengths that its phone numbers can have. */
  diallingCode: () => async () => {
    const area = await goUserAreaPage();
    return area && { ...area, id: area.code, name: area.code };
  },
  /** A province with its city and district, or a country abroad, as one text. */
  region:
    (args?: AddressPickArgs, between = '') =>
    async () =>
      choiceOf((await goAddressPickPage(args))?.join(between)) ?? undefined,
  /** A production task, called by its number. */
  task: (args: SelectTaskArgs) => async () => {
    const [task] = (await goSelectTaskPage(args)) ?? [];
    return task && { ...task, id: task.taskNo, name: task.taskNo };
  },
  /** One person, or several joined by commas. */
  user:
    (args: Omit<ChooseUserArgs, 'title'>) =>
    async ({ title, value }: Row) => {
      const chosen = { chosenDataIds: value?.id, chosenDataNames: value?.name };
      const users = await goChooseUserPage({ ...args, ...chosen, title: S.loaded.select_hint(plain(title)) });
      return users && { id: users.ids, name: users.names };
    },
  /** A moment, to the minute; the bounds are asked when the user taps. */
  time: (bounds?: Bounds) => (row: Row) => chooseDate(row, 'minute', bounds),
  /** The same to the hour. */
  hour: () => (row: Row) => chooseDate(row, 'hour'),
  day: (bounds?: Bounds) => (row: Row) => chooseDate(row, 'day', bounds),
  /** An entry of a list that has been asked for already. It may not have come yet: Back gives up the wait. */
  option: (options: Options) => async () => {
    const arrival = options.arrival?.();
    if (arrival) await untilBack(arrival);
    const chosen = await DvDialog.showListDialog(options(), { nameConvert: ({ title }) => title ?? '' });
    return chosen && { id: chosen.item.titleId, name: chosen.item.title };
  },
  /** An entry of a list that the server gives, or of one that is known. `none` is said when the server has nothing to offer. */
  entry:
    <T extends Choice>(list: Entries<T>, none?: string) =>
    async () =>
      (await DvDialog.showListDialog(await entriesOf(list, none), { nameConvert: ({ name }) => name ?? '' }))?.item,
  /** The same with short texts, as tiles: what the server has given once is not asked for again. */
  tile<T extends Choice>(title: string, list: Entries<T>) {
    let known: T[] = [];
    return async () => {
      if (!known.length) known = await entriesOf(list);
      return known.length ? DvDialog.showReasonDialog(title, known, { nameConvert: ({ name }) => name ?? '' }) : undefined;
    };
  },
};
