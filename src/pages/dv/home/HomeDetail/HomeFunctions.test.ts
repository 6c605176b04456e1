/*
 * Checks how a stored order of functions is completed and which functions the workbench's grants
 * yield, both written in a short notation that read and write translate.
 */
import { expect, test, vi } from 'vitest';
import { completeOrder, HomeFunctions } from './HomeFunctions';

vi.mock('@/core_kit/host/KeyValueNativeUtil', () => ({ KeyValueNativeUtil: {} }));
vi.mock('@/resources/S', () => ({ S: {} }));

/** "5 -3" are the functions 5, switched on, and 3, switched off. */
const read = (order: string) =>
  order
    .split(' ')
    .filter(Boolean)
    .map((id) => ({ id: id.replace('-', ''), enable: !id.startsWith('-') }));
const write = (order: ReturnType<typeof read>) => order.map(({ id, enable }) => (enable ? id : `-${id}`)).join(' ');

// A missing function follows the one numbered before it: in "5 2 -3", 4 goes behind -3 and 6
// behind 5. Unknown ones such as 99 drop out.
test.each([
  ['nothing', '', '2 3 4 5 6 7 8 9 10 11'],
  ['some, in an order of their own', '5 2 -3', '5 6 7 8 9 10 11 2 -3 4'],
  ['all but a new one', '2 3 4 5 6 7 8 -9 11', '2 3 4 5 6 7 8 -9 10 11'],
  ['only the last', '-11', '2 3 4 5 6 7 8 9 10 -11'],
  ['one that is no more', '99 11 10 9 8 7 6 5 4 3 2', '11 10 9 8 7 6 5 4 3 2'],
])('completes an order that holds %s', (_, order, complete) => {
  expect(write(completeOrder(read(order)))).toBe(complete);
});

// The order of the grants does not count: 3 before 1 still puts 2 ahead of -11.
test.each([
  [['1', '4', '16'], '2 3 5'],
  [['3', '1'], '2 -11'],
  [['17', '7', '12', '13'], '-7 -8 -9'],
  [['99', ''], ''],
])('offers for the granted functions %j of the workbench: %s', (workIds, functions) => {
  expect(write(HomeFunctions.defaults(workIds))).toBe(functions);
});
