import { expect, test, vi } from 'vitest';
import { textOrEmpty } from '@/core_kit/json/entity';
import { readResponse } from '@/network/ApiResponse';
import { Questions } from './Questions';

const answer = async (data: string, delay: number) => {
  await new Promise((done) => setTimeout(done, delay));
  return readResponse({ code: '1', data }, textOrEmpty);
};

test('of several answers the newest counts, and waiting ends with the last one', async () => {
  const questions = new Questions();
  const taken: string[] = [];
  void questions.ask('time', answer('old', 30), (data) => taken.push(data));
  void questions.ask('time', answer('new', 10), async (data) => {
    await answer('', 50);
    taken.push(data);
    void questions.ask('weight', answer('what follows', 10), (next) => taken.push(next));
  });
  await questions.settled();
  expect(taken).toEqual(['new', 'what follows']);
});

test('goes on once several questions were answered, and takes what is to hold without an answer', async () => {
  const questions = new Questions();
  const taken: string[] = [];
  const take = (data: string) => taken.push(data);
  const failing = Promise.resolve(readResponse({ code: '0', data: 'no' }, textOrEmpty));
  const both = [questions.ask({}, answer('mould', 30), take), questions.ask({}, failing, take, 'none')];
  void questions.after(both, () => questions.ask('end', answer('what follows', 10), take));
  await questions.settled();
  expect(taken).toEqual(['none', 'mould', 'what follows']);
});

test('waits but a moment for what only saves some typing, unless it is needed by then', async () => {
  vi.useFakeTimers();
  const questions = new Questions();
  const taken: string[] = [];
  const take = (data: string) => taken.push(data);
  let isNeeded = false;
  const isSettled = vi.fn();
  void questions.propose('customer', answer('late', 20_000), take);
  void questions.propose('weight', answer('weight', 5000), take, () => isNeeded);
  void questions.settled().then(isSettled);
  await vi.advanceTimersByTimeAsync(900);
  expect(isSettled).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(isSettled).toHaveBeenCalled();

  isNeeded = true;
  await Promise.all([questions.settled(), vi.advanceTimersByTimeAsync(4000)]);
  expect(taken).toEqual(['weight']);
  vi.useRealTimers();
});
