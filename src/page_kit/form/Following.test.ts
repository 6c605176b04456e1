/*
 * Drives `Following` against a page whose requests stay open until the test answers them, so that
 * answers can come late or in another order. Each `follow` that asks leaves a resolver in
 * `page.answers`; the test calls it, and `page.questions.settled()` then waits until the answer
 * has been dealt with. What counts is the value of the single row.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { textOrEmpty } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { readResponse } from '@/network/ApiResponse';
import { edit, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { Questions } from '../Questions';
import { Following } from './Following';

class Page extends DvPageController {
  readonly questions = new Questions(this);
  /** The answers that are still to come, by what was asked. */
  readonly answers: Record<string, (weight: string | null) => void> = {};
  readonly ask = (choice: string) => ({
    send: () =>
      new Promise<ReturnType<typeof readResponse<string>>>((answer) => {
        // Data of null becomes code '0', which `Following` takes as a failure. Asking for the same
        // choice again replaces its resolver, so only the newest request for it can be answered
        // from here.
        this.answers[choice] = (data) => answer(readResponse({ code: data === null ? '0' : '1', data }, textOrEmpty));
      }),
  });
}
let page: Page;
beforeEach(() => {
  page = new Page({ name: '/', args: null, params: {}, close() {} });
});

function rowsOf({ isProposal = false } = {}) {
  const weight = edit('');
  const take = (answer: string) => suggest(weight, answer);
  const { follow } = new Following(page, { rows: () => [weight], ask: page.ask, take, isProposal });
  // `touched` marks the value as the user's own, which is what a proposal spares when the choice
  // changes.
  const type = (value: string) => Object.assign(weight, { value, touched: true });
  return { weight, follow, type };
}

test('another choice empties what follows from the first, and no late answer fills it again', async () => {
  const { weight, follow, type } = rowsOf();
  type('typed before anything was chosen');
  // No choice came before this one, so nothing is emptied, and the 12 does not replace what was
  // typed.
  void follow('lid');
  page.answers.lid!('12');
  await page.questions.settled();
  expect(weight.value).toBe('typed before anything was chosen');

  void follow('box');
  expect(weight.value).toBeNull();
  type('9');
  void follow('cup');
  expect(weight.value).toBeNull();
  // The answers come in reverse order. `follow('cup')` has dropped the question about box, so the
  // late 80 is ignored and 30 stays.
  page.answers.cup!('30');
  page.answers.box!('80');
  await page.questions.settled();
  expect(weight.value).toBe('30');

  void follow('box');
  void follow(null);
  page.answers.box!('80');
  await Promise.resolve();
  expect(weight.value).toBeNull();
});

test('a proposal holds no longer, but what the user has said himself does', async () => {
  const { weight, follow, type } = rowsOf({ isProposal: true });
  void follow('lid');
  page.answers.lid!('12');
  await page.questions.settled();
  void follow('box');
  expect(weight.value).toBeNull();
  type('9');
  // The 9 has to survive twice: the emptying passes over a touched row, and the 30 is only
  // suggested.
  void follow('cup');
  page.answers.cup!('30');
  await page.questions.settled();
  expect(weight.value).toBe('9');
});

test('the same choice asks again only if the server could not answer', async () => {
  const { weight, follow } = rowsOf();
  const ask = vi.spyOn(page, 'send');
  const first = follow('lid');
  expect(follow('lid')).toBe(first);
  page.answers.lid!(null);
  await first;
  // The failure has cleared `filling`, so this sends a second request. The last `follow('lid')`
  // finds the finished promise and sends nothing, which leaves two.
  void follow('lid');
  page.answers.lid!('12');
  await page.questions.settled();
  await follow('lid');
  expect(weight.value).toBe('12');
  expect(ask).toHaveBeenCalledTimes(2);
});
