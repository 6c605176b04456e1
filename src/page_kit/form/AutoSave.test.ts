import { expect, test, vi } from 'vitest';
import { failure, readResponse } from '@/network/ApiResponse';
import { AutoSave } from './AutoSave';

test('saves one after another, the newest last, and again what has failed', async () => {
  vi.useFakeTimers();
  let text = '';
  let isDown = false;
  const saved: string[] = [];
  const autoSave = new AutoSave(async (thing) => {
    const sent = thing + text;
    await new Promise((done) => setTimeout(done, 1000));
    if (isDown) return failure('');
    saved.push(sent);
    return readResponse({ code: '1' });
  });
  const type = (typed: string) => {
    text = typed;
    autoSave.soon('a');
  };
  type('1');
  await vi.advanceTimersByTimeAsync(600);
  type('2');
  type('3');
  await vi.advanceTimersByTimeAsync(2000);
  expect(saved).toEqual(['a1', 'a3']);

  isDown = true;
  type('4');
  await vi.advanceTimersByTimeAsync(2000);
  isDown = false;
  const left = autoSave.now();
  await vi.advanceTimersByTimeAsync(1000);
  expect(await left).toBe(true);
  expect(saved).toEqual(['a1', 'a3', 'a4']);
});

test('counts as saved what could not be saved at first, and has changed since', async () => {
  vi.useFakeTimers();
  const answers = ['0', '1'];
  const autoSave = new AutoSave(async () => {
    await new Promise((done) => setTimeout(done, 1000));
    return readResponse({ code: answers.shift()! });
  });
  autoSave.soon('a');
  const saved = autoSave.now();
  await vi.advanceTimersByTimeAsync(500);
  autoSave.soon('a');
  await vi.advanceTimersByTimeAsync(2000);
  expect(await saved).toBe(true);
});
