/*
 * Checks the rules for options, limits and numbers, and then how `Conclusions` and a real
 * `AutoSave` keep an item and a pretended server in step. A `World` holds both sides, and a story
 * of words drives it: each word types, chooses, changes the network or moves the fake clock. At
 * the end the test compares what shows, whether it counts as saved, and everything that was sent.
 * Two more tests cover the identity of records and choices that wait for permission.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { readResponse } from '@/network/ApiResponse';
import { AutoSave, type SavingPage } from '../form/AutoSave';
import { getSubmitValueFormat, isErrorValue, isFixedChoose, isSaved, kindOf } from './conclusionRules';
import { Conclusions } from './Conclusions';

/**
 * The same id unless another is given, so that repeated readings meet the same record in `renew`.
 */
const item = (fields: object) => CheckItemEntity.read({ itemId: '7', ...fields });
const wait = (time: number) => new Promise((done) => setTimeout(done, time));
/**
 * Ids count from '1': in the stories below 正常 is sent as 1, 异常 as 2 and 停用 as 3.
 */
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

// The limits themselves are allowed: 10 passes while 9.9 and 20.01 do not. What is empty or no
// number is not called wrong.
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
  // With the same limits, an item of type '1' is not measured against them.
  expect(isErrorValue({ ...measured, conclusionType: '1' }, value)).toBe(false);
});

test('a number loses the point that it ends with', () => {
  const formatted = (value: string, conclusionType = '3') => getSubmitValueFormat(item({ conclusionType }), value);
  // Only a point after a digit goes: "-." stays as it is, "5.0" keeps its zero, and a text keeps
  // its full stop.
  expect([formatted('12.'), formatted('-.'), formatted('5.0'), formatted('etc.', '1')]).toEqual(['12', '-.', '5.0', 'etc.']);
  expect(kindOf(item({ conclusionType: '9' }))).toBe('text');
});

/**
 * Set before each test, so a `World` can only be built inside one: it takes the signal at once.
 */
let life: AbortController;

/** What an item goes through: the user, the server and the network, one word after the other. */
class World {
  /**
   * Changes only when a send succeeds, and is laid over the item at each reading.
   */
  readonly server: Partial<CheckItemEntity> = { conclusionId: '1', conclusionName: '正常' };
  /**
   * Noted before the answer, so tries that fail are in it too.
   */
  readonly told: string[] = [];
  isDown = false;
  readonly page = {
    route: {},
    update() {},
    every: (period: number, work: () => void) => setInterval(work, period),
    cancelToken: life.signal,
    isWorking: false,
  } as unknown as SavingPage;
  readonly all = new Conclusions<CheckItemEntity>(this.page, {
    save: (_, conclusionId) => ({
      // The answer takes 100 ms and `soon` only 50, so a choice is still unsaved after one `soon`.
      // Whether the network is down is looked at when the answer is due, not when the sending
      // starts.
      send: async () => {
        this.told.push(conclusionId);
        await wait(100);
        if (this.isDown) return readResponse({ code: '0' });
        const { options } = this.item;
        // What was typed matches no option, and then the value is its own name.
        const conclusionName = options?.find((option) => option.conclusionId === conclusionId)?.conclusionName ?? conclusionId;
        Object.assign(this.server, { conclusionId, conclusionName });
        return readResponse({ code: '1' });
      },
    }),
  });
  item: CheckItemEntity;

  constructor(private readonly kind: 'text' | 'buttons') {
    // The page and its `AutoSave` need each other, so this one is added afterwards. That is early
    // enough, as `Conclusions` looks for it only when an item changes.
    Object.assign(this.page, { autoSave: new AutoSave(this.page) });
    this.item = this.read();
  }

  readonly read = () => {
    const fields = this.kind === 'buttons' && { conclusionType: '4', optListConclusion: options('正常', '异常', '停用') };
    // `renew` gives back the record it already knows, with the new reading merged in, so `item`
    // stays one object through a story.
    return (this.item = this.all.renew([{ ...item({ conclusionType: '2', ...fields }), ...this.server }])[0]!);
  };
  readonly words: Record<string, () => unknown> = {
    down: () => (this.isDown = true),
    up: () => (this.isDown = false),
    // The assignment yields true, so one expression marks the server as down and the browser as
    // offline.
    offline: () => vi.stubGlobal('navigator', { onLine: !(this.isDown = true) }),
    // `stubGlobal` returns `vi`, which is truthy, so the event follows once the browser counts as
    // online.
    online: () => vi.stubGlobal('navigator', { onLine: !(this.isDown = false) }) && dispatchEvent(new Event('online')),
    read: this.read,
    soon: () => vi.advanceTimersByTimeAsync(50),
    // Long enough for the wait after typing and for the answer.
    pause: () => vi.advanceTimersByTimeAsync(700),
    // Long enough for a failed save to be tried again.
    later: () => vi.advanceTimersByTimeAsync(11_000),
    // While this is set, a refused choice is kept and tried again; otherwise it is taken back, as
    // the story with "pause later" shows.
    leaves: () => Object.assign(this.page, { isWorking: true }),
    stays: () => Object.assign(this.page, { isWorking: false }),
  };
  /** Any other word is typed, or chosen. */
  async go(word: string) {
    // Waits until the option stands in the item, not until it is saved; the clock words do that. A
    // text item has no options, so there other words are typed.
    const option = this.item.options?.find(({ conclusionName }) => conclusionName === word);
    if (this.words[word]) await this.words[word]();
    else if (option) await this.all.choose(this.item, option);
    else this.all.type(this.item, word);
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  life = new AbortController();
});
afterEach(() => life.abort());

// In "48 1 pause" the user returns to the 1 that the server has, so nothing is sent. After a
// failed save it is no longer known what the server has, and the same 1 does go out: "48,1". In "4
// 48. pause" two entries make one request, without the point that still shows.
test.each([
  // what happens → what shows, whether it counts as saved, what the server was told
  ['text', '4 48. pause', '48. saved', '48'],
  ['text', '48. soon', '48. unsaved', ''],
  ['text', '48. pause read', '48. saved', '48'],
  ['text', '48. read pause', '48. saved', '48'],
  ['text', '48 1 pause', '1 saved', ''],
  ['text', 'down 48 pause', '48 unsaved', '48'],
  ['text', 'down 48 pause read up later read', '48 saved', '48,48'],
  ['text', 'offline 48 pause online soon soon soon', '48 saved', '48,48'],
  ['text', 'down 48 pause up 49 pause read later', '49 saved', '48,49'],
  ['text', 'down 48 pause 1 up pause', '1 saved', '48,1'], // the server may have had it
  ['buttons', '异常 soon', '异常 unsaved', '2'],
  ['buttons', '异常 soon soon soon', '异常 saved', '2'],
  ['buttons', 'down 异常 pause later', '正常 saved', '2'],
  ['buttons', 'down 异常 soon 停用 up pause', '停用 saved', '2,3'],
  ['buttons', 'down 异常 leaves pause stays read later up later', '异常 saved', '2,2,2'],
  ['buttons', 'offline 异常 pause online pause', '异常 saved', '2,2'],
] as const)('%s: %s → %s', async (kind, story, shows, told) => {
  const world = new World(kind);
  for (const word of story.split(' ')) await world.go(word);
  expect(`${world.item.conclusionName} ${isSaved(world.item) ? 'saved' : 'unsaved'}`).toBe(shows);
  expect(world.told.join()).toBe(told);
});

test('an item stays the same record, also when it was not among the last, and takes what others have found', () => {
  const { all } = new World('text');
  // Each reading gives its items the joined ids as conclusion, so the name tells which reading
  // came last: first "1,2", then "1".
  const read = (...ids: string[]) =>
    all.renew(ids.map((itemId) => item({ itemId, conclusionId: ids.join(), conclusionName: ids.join() })));
  const [one] = read('1', '2');
  // Leaves item 1 out; its record must outlast that.
  read('2');
  expect(read('1')[0]).toBe(one);
  expect(one!.conclusionName).toBe('1');
});

test('of two choices the later one holds, whichever of them the server permits first', async () => {
  const answers: ((isAllowed: boolean) => void)[] = [];
  const { page, item: sheet } = new World('buttons');
  const all = new Conclusions<CheckItemEntity>(page, { mayEdit: () => new Promise((answer) => answers.push(answer)) });
  const [, second, third] = sheet.options!;
  // Each call runs up to its question to `mayEdit` before it returns, so both answers are waiting
  // when the loop starts.
  const choices = [all.choose(sheet, second!), all.choose(sheet, third!)];
  // The third option is permitted first and put into the item. When the second is permitted, it is
  // no longer the last wish and is dropped.
  for (const answer of answers.reverse()) answer(true);
  await Promise.all(choices);
  expect(sheet.conclusionName).toBe('停用');
});
