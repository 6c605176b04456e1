/*
 * Checks how a machine's tabs are completed, granted and kept, with orders written as short
 * strings that `read` and `write` turn into entries and back. The login set before each test
 * decides under which key the stored order is found.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { UserChoices } from '@/account/UserChoices';
import { KeyValueNativeUtil } from '@/core_kit/host/KeyValueNativeUtil';
import { completeOrder, HomeFunctions } from './HomeFunctions';

vi.mock('@/core_kit/host/KeyValueNativeUtil', () => ({ KeyValueNativeUtil: { getString: vi.fn() } }));
// Names are functions, read only when called, so the list builds without texts.
vi.mock('@/resources/S', () => ({ S: {} }));

/**
 * Must match the key built from the login below, whose address lacks the final slash.
 */
const key = 'home_functions_IMM_U1_F1_http://plant/';

beforeEach(() => {
  const login = { userId: 'U1', factoryId: 'F1', serverIp: 'http://plant' };
  for (const [name, value] of Object.entries(login)) localStorage.setItem(name, value);
});

/** "5 -3" are the functions 5, switched on, and 3, switched off. */
const read = (order: string) =>
  order
    .split(' ')
    .filter(Boolean)
    .map((id) => ({ id: id.replace('-', ''), enable: !id.startsWith('-') }));
const write = (order: ReturnType<typeof read>) => order.map(({ id, enable }) => (enable ? id : `-${id}`)).join(' ');

// In "5 2 -3", 4 goes behind 3, its nearest predecessor; 6 goes behind 5, and 7 to 11 follow it,
// ahead of 2.
test.each([
  ['nothing', '', '2 3 4 5 6 7 8 9 10 11'],
  ['some, in an order of their own', '5 2 -3', '5 6 7 8 9 10 11 2 -3 4'],
  ['all but a new one', '2 3 4 5 6 7 8 -9 11', '2 3 4 5 6 7 8 -9 10 11'],
  ['only the last', '-11', '2 3 4 5 6 7 8 9 10 -11'],
  ['one that is no more', '99 11 10 9 8 7 6 5 4 3 2', '11 10 9 8 7 6 5 4 3 2'],
])('completes an order that holds %s', (_, order, complete) => {
  expect(write(completeOrder(read(order)))).toBe(complete);
});

// Four ids give three functions in the third case, since two grant the same one; unknown ids grant
// nothing.
test.each([
  [['1', '4', '16'], '2 3 5'],
  [['3', '1'], '2 -11'],
  [['17', '7', '12', '13'], '-7 -8 -9'],
  [['99', ''], ''],
])('offers for the granted functions %j of the workbench: %s', (workIds, functions) => {
  expect(write(HomeFunctions.defaults(workIds))).toBe(functions);
});

// The whole completed order is stored, even what is not granted, but only the granted 5, 2 and 10
// come back.
test('keeps the order of an older version, and adds to it what is new', async () => {
  localStorage.setItem(key, JSON.stringify(read('5 -2 3 4 6 7 8 9 11')));
  expect(write(await HomeFunctions.load(['9', '1', '16']))).toBe('5 -2 10');
  expect(write(JSON.parse(localStorage.getItem(key)!))).toBe('5 -2 3 4 6 7 8 9 10 11');
});

// Function 10 starts switched off unless the phone's flag is "1"; defaults are returned without
// being stored.
test.each([
  [null, '2 -10'],
  ['1', '2 10'],
])('starts a new user with all functions on where others have arranged theirs: %j', async (arranged, functions) => {
  vi.mocked(KeyValueNativeUtil.getString).mockResolvedValue(arranged);
  expect(write(await HomeFunctions.load(['9', '1']))).toBe(functions);
  expect(localStorage.getItem(key)).toBeNull();
});

// An entry without `enable` counts as on, and a stored order lacking function 2 hides the tab,
// even an empty one.
test.each([
  [undefined, true],
  ['[]', false],
  ['[{"id":"2"}]', true],
  ['[{"id":"2","enable":false}]', false],
  ['[{"id":"3","enable":true}]', false],
])('with the order %s, the tab of the tasks is there: %s', (order, isThere) => {
  if (order) localStorage.setItem(key, order);
  expect(UserChoices.isTaskFunctionEnable()).toBe(isThere);
});
