/*
 * Checks how `Questions` hands on answers, repeats what was lost and decides how long `settled`
 * waits. The requests are plain objects whose `send` answers after a set delay, so each test can
 * fix the order of arrival and compare it with `taken`. Tests about repeating and waiting use fake
 * timers, which the hook after each test takes back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { textOrEmpty } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { readResponse } from '@/network/ApiResponse';
import { Questions } from './Questions';

/**
 * Code `1` makes a good answer for `Questions`; with any other code only `otherwise` is taken, if
 * it was given.
 */
const later = async (code: string, data: string, delay: number) => {
  await new Promise((done) => setTimeout(done, delay));
  return readResponse({ code, data }, textOrEmpty);
};
/**
 * The delay begins when the request is sent, and anew with each sending.
 */
const answer = (data: string, delay: number) => ({ send: () => later('1', data, delay) });
/** Comes with the second try. */
const lostOnce = (data: string) => ({
  send: vi
    .fn()
    .mockReturnValueOnce(later('0', '', 0))
    .mockImplementation(() => later('1', data, 0)),
});

let taken: string[];
const take = (data: string) => taken.push(data);
beforeEach(() => {
  vi.stubGlobal('document', { hidden: false });
  taken = [];
});
afterEach(() => vi.useRealTimers());
const newQuestions = () => new Questions(new DvPageController({ name: '/', args: null, params: {}, close() {} }));

test('of several answers the newest counts, and waiting ends with the last one', async () => {
  const questions = newQuestions();
  void questions.ask('time', answer('old', 30), take);
  // This replaces the running entry of `time`, so the old answer is no longer the newest when it
  // comes after 30 ms, and is dropped.
  void questions.ask('time', answer('new', 10), async (data) => {
    await later('1', '', 50);
    taken.push(data);
    // The new question is registered before the callback ends, and so before the entry of `time`
    // is removed: the loop in `settled` never finds the map empty in between.
    void questions.ask('weight', answer('what follows', 10), take);
  });
  await questions.settled();
  expect(taken).toEqual(['new', 'what follows']);
});

test('goes on once several questions were answered, and takes what is to hold without an answer', async () => {
  const questions = newQuestions();
  const failing = { send: () => later('0', 'no', 0) };
  // The rows are different objects and so different questions. The failing one takes `none` at
  // once, the other `mould` after 30 ms, and only then does `after` go on.
  const both = [questions.ask({}, answer('mould', 30), take), questions.ask({}, failing, take, { otherwise: 'none' })];
  void questions.after(both, () => questions.ask('end', answer('what follows', 10), take));
  await questions.settled();
  expect(taken).toEqual(['none', 'mould', 'what follows']);
});

test('asks again by itself for what was lost, and before anything is sent', async () => {
  vi.useFakeTimers();
  const questions = newQuestions();
  const [shift, weight, number] = [lostOnce('shift'), lostOnce('weight'), lostOnce('number')];
  void questions.ask('shift', shift, take);
  // `askOnce` leaves nothing behind for a repetition, so after 30 seconds this request has still
  // been sent only once.
  void questions.askOnce('number', number, take);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(taken).toEqual(['shift']);
  // The second answer was good and the question has left the list of failed ones, so later rounds
  // do not send it again.
  expect(shift.send).toHaveBeenCalledTimes(2);
  expect(shift.send, 'the user has been told').toHaveBeenLastCalledWith(expect.objectContaining({ showErrorMsg: false }));
  expect(number.send).toHaveBeenCalledTimes(1);

  void questions.ask('weight', weight, take);
  await vi.advanceTimersByTimeAsync(100);
  // The weight has failed by now. `settled` asks for it again at once, so 100 ms are enough and
  // the page's regular round is not needed.
  await Promise.all([questions.settled(), vi.advanceTimersByTimeAsync(100)]);
  expect(taken).toEqual(['shift', 'weight']);

  void questions.ask('mould', lostOnce('of another machine'), take);
  await vi.advanceTimersByTimeAsync(100);
  // The first try has failed and a second one is due. Dropping the question removes it, so that
  // `of another machine` is never taken.
  questions.drop('mould');
  await vi.advanceTimersByTimeAsync(30_000);
  expect(taken).toEqual(['shift', 'weight']);
});

test('waits but a moment for what only saves some typing, unless it is needed by then', async () => {
  vi.useFakeTimers();
  const questions = newQuestions();
  let isNeeded = false;
  const isSettled = vi.fn();
  void questions.propose('customer', answer('late', 20_000), take);
  void questions.propose('weight', answer('weight', 5000), take, { isNeeded: () => isNeeded });
  void questions.settled().then(isSettled);
  // `settled` gives proposals 1000 ms: at 900 it still waits, at 1100 it has ended though both
  // answers are outstanding.
  await vi.advanceTimersByTimeAsync(900);
  expect(isSettled).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(isSettled).toHaveBeenCalled();

  // `isNeeded` is asked anew in each round of waiting, so the change counts for a question that is
  // already running.
  isNeeded = true;
  // From 1100 ms the clock goes to 5100. Once the first second is over only the weight is awaited,
  // which comes at 5000; the customer would come at 20,000.
  await Promise.all([questions.settled(), vi.advanceTimersByTimeAsync(4000)]);
  expect(taken).toEqual(['weight']);
});
