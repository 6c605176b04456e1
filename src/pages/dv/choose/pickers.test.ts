/*
 * Tests the controllers of the pickers without drawing their pages. The tests put the server's
 * data into `answers`, open a controller, tap rows by name and check what reaches the mocked
 * `close`, the toasts or the recorded requests. One fake stands in for both Api.get and Api.post,
 * yet its data still goes through the readers of the program. The recorded state is renewed before
 * each test, so the tests don't depend on their order.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { DvToast } from '@/core_kit/DvToast';
import type { Route } from '@/core_kit/pages/DvPageController';
import { Api } from '@/network/Api';
import { readResponse } from '@/network/ApiResponse';
import { buttonsOf } from '@/page_kit/action/Action';
import type { PickerController } from '@/page_kit/picker/PickerController';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { ChooseDeviceController } from './ChooseDevice/ChooseDeviceController';
import { ChooseMoldController } from './ChooseMold/ChooseMoldController';
import { ChooseOrganizeController } from './ChooseOrganize/ChooseOrganizeController';
import { ChooseProductController } from './ChooseProduct/ChooseProductController';
import { ChooseProductionRecordController } from './ChooseProductionRecord/ChooseProductionRecordController';
import { ChooseSparePartsController } from './ChooseSpareParts/ChooseSparePartsController';
import { SelectDeptController } from './SelectDept/SelectDeptController';
import { SelectOnlyProductColorController } from './SelectOnlyProductColor/SelectOnlyProductColorController';
import { SelectProcessRouteController } from './SelectProcessRoute/SelectProcessRouteController';
import { SelectProductColorController } from './SelectProductColor/SelectProductColorController';

const close = vi.fn();
const toast = vi.spyOn(DvToast, 'showNormal');
/** What the server says, by the last part of the path. */
let answers: Record<string, unknown>;
let asked: { path: string; values: unknown }[];

beforeEach(() => {
  // Calls from an earlier test would otherwise still show up in `lastCall` and in the checks of
  // the toasts.
  vi.clearAllMocks();
  toast.mockReturnValue(undefined);
  // Set before a controller is built, since texts are read from here. The expected words in the
  // tests, such as '无', are those of `zh`.
  S.loaded = zh;
  answers = {};
  asked = [];
  const answer: typeof Api.get = (path, reader, options = {}) => ({
    async send() {
      // A path that is no string is awaited, and the first value of the resulting object is used.
      // Only the part after the last slash names the answer.
      const name = (typeof path === 'string' ? path : Object.values(await path)[0]!).split('/').at(-1)!;
      // Query and form are recorded as one object, so a test need not know which of them carried a
      // value. If both have a name, the form wins.
      asked.push({ path: name, values: { ...options.query, ...(options as { form?: object }).form } });
      // Looked up when the request is sent, not when it is made, so a test can change `answers`
      // after opening the controller.
      const data = answers[name];
      // For getDistributeResult an array is a queue, and each request takes the next item off it.
      // Other arrays are the data itself and go back whole.
      return readResponse(
        { code: '1', data: Array.isArray(data) && name === 'getDistributeResult' ? data.shift() : data },
        reader,
      );
    },
  });
  vi.spyOn(Api, 'get').mockImplementation(answer);
  vi.spyOn(Api, 'post').mockImplementation(answer);
});

/**
 * Runs a controller up to the end of its first load. The answers for that load have to be in place
 * before the call.
 */
async function open<C extends PickerController<any, any>>(Controller: new (route: Route) => C, args: object = {}) {
  const controller = new Controller({ name: '', args, params: {}, close });
  controller.onInit();
  await vi.waitUntil(() => controller.isLoaded);
  return controller;
}
/**
 * Takes the first row of that name, going through the lists in order. It throws when there is
 * none, which also lets vi.waitFor repeat the tap until the row has been loaded.
 */
function tap(controller: PickerController<any, any>, name: string) {
  for (const list of controller.lists) {
    const row = list.sections.flatMap(({ rows }) => rows).find((one) => one.name === name);
    if (row) return controller.tap(list, row);
  }
  throw new Error(`${name} is not offered`);
}
/**
 * What the route was last closed with, or undefined when it has not been closed.
 */
const result = () => close.mock.lastCall?.[0];

test('keeps the moulds of one group while others are chosen in the next', async () => {
  answers.getMoldGroupList = [
    { id: 'A', groupName: '大模' },
    { id: 'B', groupName: '小模' },
  ];
  answers.getMoldListByGroupId = [{ moldId: '1', moldName: '上盖' }];
  // The mould with id '9' is in neither group, so it can only come back if the choice is kept
  // apart from the rows on show.
  const controller = await open(ChooseMoldController, { isSingleChoose: false, chosenData: [{ id: '9', name: '底壳' }] });
  tap(controller, '上盖');
  // Has to change before showGroup, which sends the next request.
  answers.getMoldListByGroupId = [{ moldId: '2', moldName: '齿轮' }];
  controller.showGroup(controller.groups[1]!);
  await vi.waitFor(() => tap(controller, '齿轮'));
  controller.confirm();
  expect(result()).toMatchObject([{ name: '底壳' }, { name: '上盖' }, { name: '齿轮' }]);
  expect(asked.at(-1)).toEqual({ path: 'getMoldListByGroupId', values: { groupId: 'B' } });
});

test('refuses more products than the caller wants', async () => {
  answers.getProductGroupList = [{ id: 'A' }];
  answers.getProductListByGroupId = [
    { productId: '1', productName: '上盖' },
    { productId: '2', productName: '下盖' },
  ];
  const controller = await open(ChooseProductController, { maxChosenCount: 1, overMaxChosenHint: '最多一个' });
  // Both taps are accepted, although one product is the limit. The refusal comes on confirming.
  for (const name of ['上盖', '下盖']) tap(controller, name);
  controller.confirm();
  expect(toast).toHaveBeenCalledWith('最多一个');
  // A second tap takes the product out again. One is left, which is within the limit.
  tap(controller, '上盖');
  controller.confirm();
  expect(result()).toMatchObject([{ id: '2', name: '下盖' }]);
});

test('gives back people and roles apart, and only what was asked for', async () => {
  // The person, the role and the department share the id '1', so a choice kept by id alone would
  // mix them up.
  answers.getAllPeoples = [{ pid: '1', name: '张伟', phone: '138' }];
  answers.getOrganizeList = {
    company: { organize: { role: [{ pid: '1', name: '班组长' }], branch: [{ pid: '1', name: '品质部' }] } },
  };
  // The names are null here, so the name in the result has to come from the loaded data. The
  // department is dropped because dataTypes does not ask for it.
  const chosenData = { roles: [{ id: '1', name: null }], departments: [{ id: '1', name: null }] };
  const controller = await open(ChooseOrganizeController, { dataTypes: ['role', 'user'], chosenData });
  tap(controller, '张伟');
  controller.confirm();
  const rest = { picUrl: null, sectionType: null };
  expect(result()).toEqual({
    roles: [{ id: '1', name: '班组长', phone: null, ...rest }],
    users: [{ id: '1', name: '张伟', phone: '138', ...rest }],
  });
});

test('does not take what could not be loaded for an empty choice', async () => {
  // getOrganizeList gets no answer, so only the people can be loaded.
  answers.getAllPeoples = [{ pid: '1', name: '张伟' }];
  const chosenData = { roles: [{ id: '1', name: '班组长' }] };
  const some = await open(ChooseOrganizeController, { chosenData });
  some.confirm();
  // The people were loaded, so an empty list is a true answer for them. Roles must be left out: an
  // empty list would tell the caller that the role chosen before was taken away.
  expect(result()).toEqual({ users: [] });
  const none = await open(ChooseOrganizeController, { dataTypes: ['role'], chosenData });
  expect(none.canConfirm).toBe(false);
});

test('gives back a colour that was made up, also when it is not chosen', async () => {
  answers.getNormalDropdownOption = [
    { dropid: 'C1', name: '黑色' },
    { dropid: 'C2', name: '白色' },
  ];
  const typed = vi.spyOn(DvDialog, 'showInputDialog');
  const controller = await open(SelectProductColorController, { addColors: [], defaultColorIds: 'C2' });
  // The first name belongs to C1 already, so the question is put again and the second name is
  // taken.
  typed.mockResolvedValueOnce('黑色').mockResolvedValueOnce('荧光绿');
  await controller.add();
  expect(toast).toHaveBeenCalledWith('颜色已存在');
  // A new colour starts out chosen, so this tap clears it. It still comes back, with isSelect
  // false, whereas C1, neither made up nor chosen, does not.
  tap(controller, '荧光绿');
  controller.confirm();
  expect(result()).toMatchObject([
    { name: '荧光绿', isAdded: true, isSelect: false },
    { id: 'C2', isSelect: true },
  ]);
});

test("adds to the form's own colours, and takes away from them", async () => {
  answers.getColorTheProductAssociation = { productColors: [], otherColors: [{ colorId: 'C1', colorName: '黑色' }] };
  // The controller changes this very array, so the test looks at it directly and never confirms.
  const addColors: { name: string | null }[] = [];
  const controller = await open(SelectOnlyProductColorController, { productId: 'P', addColors });
  vi.spyOn(DvDialog, 'showInputDialog').mockResolvedValue('荧光绿');
  await controller.add();
  expect(addColors).toMatchObject([{ id: '荧光绿' }]);
  controller.remove(controller.own.rows[0]!);
  expect(addColors).toEqual([]);
});

test('answers with a route without an id when there is to be none', async () => {
  answers.getTddocRouteList = [];
  const controller = await open(SelectProcessRouteController, { isOnly: true, isShowWu: true });
  controller.chooseNone();
  // Even with isOnly the answer is an array, here with one route whose id is null.
  expect(result()).toMatchObject([{ id: null, name: '无' }]);
});

test('searches all spare parts, or those of the category that is tapped then', async () => {
  answers.getSparePartChooseList = [
    { categoryName: '液压件', sparePartDetailModelList: [{ spareName: '油管', spec: 'M8' }] },
    { categoryName: '电气件', sparePartDetailModelList: [{ spareName: '热电偶', spec: 'm8' }, { spareName: '继电器' }] },
  ];
  const controller = await open(ChooseSparePartsController);
  const list = controller.lists[0]!;
  const names = () => list.sections.flatMap(({ rows }) => rows.map(({ name }) => name));
  // The second category is on show when the search begins, yet the search finds parts in both.
  // 'M8' also finds 'm8', so case does not count.
  controller.showGroup(controller.groups[1]);
  controller.search(list, 'M8');
  expect(names()).toEqual(['油管', '热电偶']);
  // A category tapped during a search narrows what was found to its own parts.
  controller.showGroup(controller.groups[0]);
  expect(names()).toEqual(['油管']);
  controller.showGroup(controller.groups[1]);
  // With the search text gone, the tapped category shows all its parts again, also the one without
  // a spec.
  controller.search(list, '');
  expect(names()).toEqual(['热电偶', '继电器']);
});

test('moves people into the department that is tapped', async () => {
  answers.getOrganizeList = { company: { organize: { branch: [{ pid: '7', name: '品质部' }] } } };
  vi.spyOn(DvToast, 'showSuccess').mockReturnValue(undefined);
  const controller = await open(SelectDeptController, { moved: { ids: ['1', '2'], from: '3' } });
  tap(controller, '品质部');
  // The page closes only after the server has answered, hence the wait.
  await vi.waitFor(() => expect(close).toHaveBeenCalledWith(true));
  expect(asked.at(-1)!.values).toEqual({ pid: '7', pidList: '1,2', locPid: '3', organizeType: 'branch' });
});

test.each([
  ['success', 'showSuccess', 1],
  ['error', 'showError', 0],
] as const)('sends a program to a machine until the server says %s', async (state, say, closes) => {
  // The controller pauses between its questions to the server. Fake time lets the test pass over
  // these pauses at once.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  answers.getDeviceListChoose = { monitor: [{ machineId: 'M', machineName: '一号机' }] };
  // The first answer makes the controller ask again; the second ends it, either way.
  answers.getDistributeResult = [{ state: 'continue' }, { state, message: '说明' }];
  const ask = vi.spyOn(DvDialog, 'showConfirmDialog').mockResolvedValue(true);
  vi.spyOn(DvDialog, 'showLoading').mockReturnValue(() => {});
  const said = vi.spyOn(DvToast, say).mockReturnValue(undefined);
  const controller = await open(ChooseDeviceController, { forWho: 'programDistribute', relDataId: 'P' });
  tap(controller, '一号机');
  await vi.advanceTimersByTimeAsync(5000);
  expect(ask).toHaveBeenCalledWith(expect.any(String), { title: '一号机' });
  expect(said).toHaveBeenCalledWith('说明');
  expect(controller.isWorking).toBe(false);
  expect(asked.find(({ path }) => path === 'distributeProgram')!.values).toEqual({ programId: 'P', machineId: 'M' });
  // Success closes the page once. After an error it stays open, and isWorking is false again in
  // both cases.
  expect(close).toHaveBeenCalledTimes(closes);
});

test('begins with the production records that the caller wants, and says when none is chosen', async () => {
  const args = { isMultiChoose: true, defaultChosenReportStatus: 1, emptyChosenHint: '请选择生产记录' };
  // Built by hand instead of with `open`, as the filters can be checked right after onInit,
  // without waiting for a load.
  const controller = new ChooseProductionRecordController({ name: '', args, params: {}, close });
  controller.onInit();
  // The caller's 1 turns into '2' in the query.
  expect(controller.filters[1]!.query).toEqual({ isReport: '2' });
  buttonsOf(controller, controller.menu, undefined)[0]!.onTap();
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('请选择生产记录'));
  expect(close).not.toHaveBeenCalled();
});
