/*
 * Checks the order of the people, what stays chosen, and how late or repeated answers are treated.
 * The network is replaced: each request for people puts a function into answers, and the test
 * calls it to let that answer arrive. So answers[0] belongs to the request made on opening, and
 * answers[1] to the one after a filter or a refresh. What the page returns is read from the calls
 * of close.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { UserGroupEntity } from '@/entity/choose/UserEntity';
import { Api } from '@/network/Api';
import type { ChooseUserArgs } from '@/router/ChooseRoute';
import { ChooseUserController } from './ChooseUserController';

vi.mock('@/network/Api', () => ({ Api: { get: vi.fn() } }));
vi.mock('@/core_kit/DvToast', () => ({ DvToast: {} }));
vi.mock('@/resources/S', () => ({ S: { loaded: {} } }));
vi.mock('@/ui_kit/DvBottomSheet/DvBottomSheetManager', () => ({ DvBottomSheetManager: {} }));

const close = vi.fn();
let answers: ((group: object) => Promise<void>)[];

beforeEach(() => {
  close.mockClear();
  answers = [];
  vi.mocked(Api.get).mockImplementation((path) => {
    // The options of the filters never arrive, so only requests for people land in answers.
    if (String(path).includes('Dropdown')) return { send: () => new Promise(() => {}) };
    const send = () =>
      new Promise<never>((resolve) =>
        answers.push(async (group) => {
          resolve({ code: '1', data: UserGroupEntity.read(group) } as never);
          // Promise callbacks that are waiting run before setImmediate, so the controller has
          // dealt with the answer when this ends.
          await new Promise(setImmediate);
        }),
      );
    return { send };
  });
});

/**
 * The default mode is needed, as onInit closes the page without one. Since args come last, a test
 * can replace it.
 */
function open(args: Partial<ChooseUserArgs>) {
  const controller = new ChooseUserController({ name: '', params: {}, close, args: { chooseMode: 'FIX_DEVICE', ...args } });
  controller.onInit();
  return controller;
}
const users = (...names: string[]) => names.map((userName) => ({ userId: `id of ${userName}`, userName }));
const shown = ({ users }: ChooseUserController) => users.sections.flatMap(({ rows }) => rows);
const namesOf = (controller: ChooseUserController) =>
  shown(controller)
    .map(({ name }) => name)
    .join();
const tap = (controller: ChooseUserController, name: string) =>
  controller.tap(
    controller.users,
    shown(controller).find((user) => user.name === name)!,
  );
/**
 * The second filter is the one for roles. An id other than that of the entry for all makes the
 * controller keep people who are missing from the answer.
 */
function chooseRole({ filters, restart }: ChooseUserController) {
  filters[1]!.choose({ title: '班组长', titleId: '4' });
  void restart();
}

// In the first case 周静 leads because she is often chosen, and the others follow by name. In the
// last, the chosen two keep the order of their ids, 7号 before 安平, and go ahead even of her.
test.each<[string, Partial<ChooseUserArgs>, string]>([
  ['as their names are read, after those often chosen', {}, '周静,安平,陈晨,Emma,7号'],
  ['as the server has them', { chooseMode: 'REPORT_WORK' }, '周静,陈晨,7号,Emma,安平'],
  ['with the recommended repairer among the first', { recommendFixPerson: '陈晨' }, '陈晨,周静,安平,Emma,7号'],
  ['after those who are chosen', { ifChooseOnTop: true, chosenDataIds: 'id of 7号,id of 安平' }, '7号,安平,周静,陈晨,Emma'],
])('lists people %s', async (_, args, names) => {
  const controller = open(args);
  await answers[0]!({ frequentlyUsed: users('周静'), others: users('陈晨', '7号', 'Emma', '安平') });
  expect(namesOf(controller)).toBe(names);
});

// No filter is set here, so the id 'gone' is dropped. The names come in with 、 and go out with a
// comma.
test('no longer chooses who is no longer offered', async () => {
  const controller = open({ chosenDataIds: 'id of 陈晨,gone', chosenDataNames: '陈晨、李娜' });
  await answers[0]!({ others: users('安平', '陈晨') });
  tap(controller, '安平');
  controller.confirm();
  expect(close).toHaveBeenCalledWith({ ids: 'id of 陈晨,id of 安平', names: '陈晨,安平' });
});

test('keeps and shows who is chosen when a filter leaves him out', async () => {
  const controller = open({ chosenDataIds: 'id of 李娜', chosenDataNames: '李娜' });
  chooseRole(controller);
  await answers[1]!({ others: users('陈晨') });
  expect(namesOf(controller)).toBe('李娜,陈晨');
  tap(controller, '陈晨');
  controller.confirm();
  expect(close).toHaveBeenCalledWith({ ids: 'id of 李娜,id of 陈晨', names: '李娜,陈晨' });
});

// The second answer arrives first; the late one must not bring 安平 back.
test('shows the people of the latest filter when an earlier answer comes late', async () => {
  const controller = open({});
  chooseRole(controller);
  await answers[1]!({ others: users('陈晨') });
  await answers[0]!({ others: users('安平', '陈晨') });
  expect(namesOf(controller)).toBe('陈晨');
});

// 安平 is ticked by the server and 周静 by hand. The refresh proposes 陈晨, who takes the place of 安平
// only, and is added at the end.
test('replaces whom the server proposed, and keeps whom the user chose', async () => {
  const controller = open({ chooseMode: 'CALL' });
  const [a, b, c] = users('安平', '陈晨', '周静');
  await answers[0]!({ others: [{ ...a, selected: 1 }, b, c] });
  tap(controller, '周静');
  void controller.refresh();
  await answers[1]!({ others: [a, { ...b, selected: 1 }, c] });
  expect(controller.chosen.map(({ name }) => name)).toEqual(['周静', '陈晨']);
});
