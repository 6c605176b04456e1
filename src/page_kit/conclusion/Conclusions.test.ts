import { beforeEach, expect, test, vi } from 'vitest';
import { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { getSubmitValueFormat, isErrorValue, isFixedChoose, kindOf } from './conclusionRules';
import { Conclusions } from './Conclusions';

const item = (fields: object) => CheckItemEntity.read({ itemId: '7', ...fields });
const options = (...names: string[]) => names.map((conclusionName, n) => ({ conclusionId: String(n + 1), conclusionName }));

test.each([
  [['OK', 'NG'], true],
  [['正常', '异常', '停用'], true],
  [['清澈的', '浑浊的', '黑'], false],
  [['a', 'b', 'c', 'd'], false],
  [['', ''], false],
  [['thirteen long', ''], false],
])('%s stand side by side: %s', (names, areButtons) => {
  expect(isFixedChoose(item({ optListConclusion: options(...names) }).options)).toBe(areButtons);
});

test.each([
  ['9.9', true],
  ['10', false],
  [' 15 ', false],
  ['20.01', true],
  ['abc', false],
  ['', false],
])('%s between 10 and 20 is wrong: %s', (value, isWrong) => {
  const measured = item({ conclusionType: '2', lowerValues: '10', upValues: '20' });
  expect(isErrorValue(measured, value)).toBe(isWrong);
  expect(isErrorValue({ ...measured, conclusionType: '1' }, value)).toBe(false);
});

test('a number loses the point that it ends with', () => {
  const formatted = (value: string, conclusionType = '3') => getSubmitValueFormat(item({ conclusionType }), value);
  expect([formatted('12.'), formatted('-.'), formatted('5.0'), formatted('etc.', '1')]).toEqual(['12', '-.', '5.0', 'etc.']);
  expect(kindOf(item({ conclusionType: '9' }))).toBe('text');
});

const answers: string[] = [];
const saved = vi.fn();
const page = { update() {} } as never;
const conclusions = () =>
  new Conclusions<CheckItemEntity>(page, {
    save: (_, value) => ({
      send: async () => {
        saved(value);
        await new Promise((done) => setTimeout(done, 100));
        return { code: answers.shift() ?? '1' } as never;
      },
    }),
  });

/** What a promise holds once the server has answered. */
const answered = async (promise: Promise<unknown>) => {
  await vi.advanceTimersByTimeAsync(1000);
  return promise;
};

beforeEach(() => {
  vi.useFakeTimers();
  saved.mockClear();
  answers.length = 0;
});

test('saves what is typed after a pause, and once more when that has failed', async () => {
  const all = conclusions();
  const oil = item({ conclusionType: '2', conclusionId: '40' });
  for (const text of ['4', '41', '41.']) all.type(oil, text);
  answers.push('0');
  await vi.advanceTimersByTimeAsync(600);
  expect(saved.mock.calls).toEqual([['41']]);
  expect(oil.conclusionName).toBe('41.');
  expect(await answered(all.settle())).toBe(true);
  expect(saved).toHaveBeenCalledTimes(2);
});

const door = () =>
  item({ conclusionType: '4', optListConclusion: options('正常', '异常', '停用'), conclusionId: '1', conclusionName: '正常' });

test('takes back a choice that could not be saved', async () => {
  const all = conclusions();
  const row = door();
  answers.push('0');
  await all.choose(row, row.options![1]!);
  await vi.advanceTimersByTimeAsync(200);
  expect(row).toMatchObject({ conclusionId: '1', conclusionName: '正常' });
  expect(await answered(all.settle())).toBe(true);
  expect(saved).toHaveBeenCalledOnce();
});

test('keeps the next choice when the one before could not be saved', async () => {
  const all = conclusions();
  const row = door();
  answers.push('0');
  await all.choose(row, row.options![1]!);
  await all.choose(row, row.options![2]!);
  await vi.advanceTimersByTimeAsync(200);
  expect(row.conclusionName).toBe('停用');
  expect(saved.mock.calls).toEqual([['2'], ['3']]);
});

test('tries a choice again for a user who leaves', async () => {
  const all = conclusions();
  const row = door();
  answers.push('0');
  await all.choose(row, row.options![1]!);
  expect(await answered(all.settle())).toBe(false);
  expect(row.conclusionName).toBe('异常');
  expect(await answered(all.settle())).toBe(true);
  expect(saved.mock.calls).toEqual([['2'], ['2']]);
});

test('brings items up to date, but not what is being typed', async () => {
  const all = conclusions();
  const read = (fields: object = {}) =>
    [
      { itemId: '1', conclusionType: '2', conclusionId: '40', conclusionName: '40' },
      { itemId: '2', conclusionId: 'ok', conclusionName: 'ok', ...fields },
    ].map((one) => item(one));
  const [oil, note] = all.renew(read());
  all.type(oil!, '41.');
  expect(all.renew(read({ conclusionName: 'fine', conclusionId: 'fine' }))).toEqual([oil, note]);
  expect([oil!.conclusionName, note!.conclusionName]).toEqual(['41.', 'fine']);
  await vi.advanceTimersByTimeAsync(600);
  const [saved41] = read();
  all.renew([{ ...saved41!, conclusionId: '41', conclusionName: '41' }]);
  expect(oil!.conclusionName).toBe('41.'); // he may type on
  all.renew(read());
  expect(oil!.conclusionName).toBe('40'); // somebody else has changed it
});
