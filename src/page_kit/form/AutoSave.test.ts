/*
 * Runs `AutoSave` on a fake clock against a pretend server that needs a second for an answer.
 * `change` raises a thing's number and reports it with `soon`, `save` notes in `told` what arrived
 * or was refused, and `wait` moves the clock. The tests compare `told` at chosen moments.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { readResponse } from '@/network/ApiResponse';
import { AutoSave } from './AutoSave';

const every = (period: number, work: () => void) => setInterval(work, period);
let life: AbortController;
let autoSave: AutoSave;
/** Each thing as it is now, and what the server was told: "a1" after a second, "a1!" if it was refused then. */
let things: Record<string, number>;
let told: string[];
let refuses: string[];

async function save(thing: string) {
  // Read before the second passes: `told` shows the value as it was when the request went out.
  const value = thing + things[thing];
  await new Promise((done) => setTimeout(done, 1000));
  const code = refuses.includes(value) ? '0' : '1';
  told.push(code === '1' ? value : `${value}!`);
  return readResponse({ code });
}
const change = (thing: string) => {
  things[thing] = (things[thing] ?? 0) + 1;
  autoSave.soon(thing, save);
};
const wait = (time: number) => vi.advanceTimersByTimeAsync(time);

beforeEach(() => {
  vi.useFakeTimers();
  [things, told, refuses] = [{}, [], []];
  life = new AbortController();
  autoSave = new AutoSave({ route: {}, every, cancelToken: life.signal } as unknown as DvPageController);
});
// Takes the listener for `online` off the window, or the `AutoSave` of an earlier test would also
// answer the event sent below.
afterEach(() => life.abort());

test('things go side by side, the values of one thing one after the other', async () => {
  for (const thing of ['a', 'b', 'c']) change(thing);
  await wait(600);
  change('a');
  // The first three go out at 500 ms and arrive at 1500. These changes come at 600, while a1 is
  // under way, so a3 follows at 1500 and arrives at 2500; a2 is never sent.
  change('a');
  await wait(1000);
  expect(told).toEqual(['a1', 'b1', 'c1']);
  await wait(1000);
  expect(told).toEqual(['a1', 'b1', 'c1', 'a3']);
});

test('what goes out whole goes out in turn, each time as it is by then', async () => {
  things = { a: 1 };
  const broken = autoSave.inTurn(() => Promise.reject(new Error('Broken off')));
  const sent = [1, 2].map(() => autoSave.inTurn(() => save('a')));
  await expect(broken).rejects.toThrow('Broken off'); // the next ones go out all the same
  // The first request has already read 1. The second starts only after that one has ended, and so
  // reads 2.
  things.a = 2;
  await wait(2000);
  await Promise.all(sent);
  expect(told).toEqual(['a1', 'a2']);
});

test('who waits is told of the first failure, and of nothing that was saved since', async () => {
  refuses = ['a1'];
  change('a');
  await wait(900);
  change('b');
  // a1 has been out since 500 ms and is refused at 1500, which ends this wait although b1 is under
  // way until 1900.
  const isSaved = autoSave.now();
  await wait(600);
  expect(await isSaved).toBe(false);
  expect(told).toEqual(['a1!']);
  change('a');
  const isSavedNow = autoSave.now();
  await wait(2000);
  expect(await isSavedNow).toBe(true);
  expect(told).toEqual(['a1!', 'b1', 'a2']);
});

test('what has failed is tried again after some seconds, and when the network is back', async () => {
  refuses = ['a1'];
  change('a');
  // Refused at 1500 ms, a1 goes out again with the event at 5000 and is refused at 6000. The
  // regular retry at 10,000 then succeeds, after which nothing is due and the later retries send
  // nothing.
  await wait(5000);
  dispatchEvent(new Event('online'));
  await wait(1000);
  expect(told).toEqual(['a1!', 'a1!']);
  refuses = [];
  await wait(10_000);
  expect(told).toEqual(['a1!', 'a1!', 'a1']);
  await wait(60_000);
  expect(told).toHaveLength(3);
});
