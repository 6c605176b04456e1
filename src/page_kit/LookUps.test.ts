/*
 * Checks in which order `LookUps` hands on answers and how long `settled` waits for them. The
 * answers are promises with set delays, and each test collects what was taken in `taken`, so its
 * order shows the order of the calls.
 */
import { expect, test, vi } from 'vitest';
import { textOrEmpty } from '@/core_kit/json/entity';
import { readResponse } from '@/network/ApiResponse';
import { LookUps } from './LookUps';

/**
 * The delay runs from this call on, not from the moment when the promise is handed to `ask`.
 */
const answer = async (data: string, delay: number) => {
  await new Promise((done) => setTimeout(done, delay));
  return readResponse({ code: '1', data }, textOrEmpty);
};

test('of several answers the newest counts, and waiting ends with the last one', async () => {
  const lookUps = new LookUps();
  const taken: string[] = [];
  // The old answer comes after 30 ms, when the new one has been there since 10 ms, and must not be
  // taken any more.
  void lookUps.ask('time', answer('old', 30), (data) => taken.push(data));
  void lookUps.ask('time', answer('new', 10), async (data) => {
    await answer('', 50);
    taken.push(data);
    // Asked from within a callback that itself takes 50 ms: `settled` must wait for the callback
    // and for the question that it leads to.
    void lookUps.ask('weight', answer('what follows', 10), (next) => taken.push(next));
  });
  await lookUps.settled();
  expect(taken).toEqual(['new', 'what follows']);
});

test('goes on once several questions were answered, and takes what is to hold without an answer', async () => {
  const lookUps = new LookUps();
  const taken: string[] = [];
  const take = (data: string) => taken.push(data);
  const failing = Promise.resolve(readResponse({ code: '0', data: 'no' }, textOrEmpty));
  // Each `{}` is an object of its own, so these are two questions. The failing one is ready first,
  // and so `none` comes before `mould`.
  const questions = [lookUps.ask({}, answer('mould', 30), take), lookUps.ask({}, failing, take, 'none')];
  void lookUps.after(questions, () => lookUps.ask('end', answer('what follows', 10), take));
  await lookUps.settled();
  expect(taken).toEqual(['none', 'mould', 'what follows']);
});

test('waits but a moment for what only saves some typing, unless it is needed by then', async () => {
  vi.useFakeTimers();
  const lookUps = new LookUps();
  const taken: string[] = [];
  const take = (data: string) => taken.push(data);
  let isNeeded = false;
  const isSettled = vi.fn();
  void lookUps.propose('customer', answer('late', 20_000), take);
  void lookUps.propose('weight', answer('weight', 5000), take, () => isNeeded);
  void lookUps.settled().then(isSettled);
  await vi.advanceTimersByTimeAsync(900);
  expect(isSettled).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(isSettled).toHaveBeenCalled();

  isNeeded = true;
  // The clock stands at 1100 ms and goes on to 5100: the weight, due at 5000, is waited for, the
  // customer, due at 20,000, is not.
  await Promise.all([lookUps.settled(), vi.advanceTimersByTimeAsync(4000)]);
  expect(taken).toEqual(['weight']);
  vi.useRealTimers();
});
