/*
 * Checks how the fields a plant has added to a form get their values from three sources: the
 * record, what they quote from a machine or task, and the user's typing. Answers are queued on the
 * mocked `send` of a page, in the order in which `load` and `quote` will ask for them. The outcome
 * is read from the rows, from `records`, or from what `collect` makes of them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { CustomEntity } from '@/entity/CustomEntity';
import { readResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { Questions } from '../Questions';
import { collect } from './collect';
import { CustomFields } from './CustomFields';

const answer = (...fields: object[]) => readResponse({ code: '1', data: fields }, CustomEntity.list);

class Page extends DvPageController {
  readonly questions = new Questions(this);
  override send = vi.fn();
}

// Has to be set before a `CustomFields` is made: its constructor takes this as the default hint,
// and calls it with the title of a field when it builds the row.
S.loaded.public_input_hint = (title) => `请输入${title}`;
let page: Page;
beforeEach(() => {
  page = new Page({ name: '/', args: null, params: {}, close() {} });
});

test('a quoted field takes the type of what it quotes, and is empty again without it; others stay as they are', async () => {
  const customs = new CustomFields(page, 'equipmentCustomColumn');
  const sent = async () => JSON.parse((await collect([customs]))!.customs!) as { type: string; value: string }[];

  page.send.mockResolvedValueOnce(
    answer({ key: 'a', type: '1', name: '吨位' }, { key: 'b', type: '2', value: 'x', name: '分钟' }),
  );
  // The record's value wins over the "x" that came with the field. The record says nothing of `a`,
  // which keeps what its own field has.
  await customs.load([CustomEntity.read({ key: 'b', value: '1,250.5' })]);
  // Here `b` comes with type 2 and not as a quoted field, so its 7 is passed over and the record's
  // 1,250.5 stays.
  const quoted = (value: string) => answer({ key: 'a', type: '1', value }, { key: 'b', type: '2', value: '7' });
  // The JSON inside the value brings the real type along. "2,500" counts as a number, since
  // `parseFloat` reads at least the 2.
  page.send.mockResolvedValueOnce(quoted('{"type":"2","value":"2,500"}'));
  await customs.quote({ machineId: '1' });
  expect(await sent()).toMatchObject([{ type: '2', value: '2,500' }, { value: '1,250.5' }]);

  // As a number, "unknown" can't be read, so the row is set to null, which goes out as an empty
  // text.
  page.send.mockResolvedValueOnce(quoted('{"type":"2","value":"unknown"}'));
  await customs.quote({ machineId: '2' });
  expect(await sent()).toMatchObject([{ type: '2', value: '' }, { value: '1,250.5' }]);

  // Needs no answer in the queue: without a thing to quote from, the read-only rows are cleared
  // and nothing is asked.
  await customs.quote(null);
  expect(await sent()).toMatchObject([{ value: '' }, { value: '1,250.5' }]);
});

test('what a field quotes may come before the field does, and goes when another thing is quoted', async () => {
  const customs = new CustomFields(page, 'reportCustomColumn');
  const quoted = () => customs.value[0]?.custom1;
  page.send.mockResolvedValueOnce(answer({ key: 'custom1', type: '1', value: 'K-1' }));
  // No field is there to take K-1 yet. It is kept among the quoted values until `show` puts the
  // fields in and fills them from there.
  await customs.quote({ taskNo: '1' });
  customs.show([CustomEntity.read({ key: 'custom1', type: '1', name: '客户料号', isRequired: '1' })], false);
  expect(quoted()).toMatchObject({ value: 'K-1', required: false }); // nobody could fill it in

  // The old value is cleared as soon as the task changes from 1 to 2, before the answer. So a
  // refusal can't leave K-1 beside the wrong task.
  page.send.mockResolvedValueOnce(readResponse({ code: '0' }, CustomEntity.list));
  await customs.quote({ taskNo: '2' });
  expect(quoted()).toMatchObject({ value: null });
});

test('what a record has quoted goes when it is about another thing', async () => {
  const customs = new CustomFields(page, 'planCustomColumn');
  page.send.mockResolvedValueOnce(answer({ key: 'a', type: '1' }, { key: 'b', type: '0' }));
  // The second argument only notes that the record is about machine 1. Without it, the change to
  // machine 2 would not be noticed and the old value of `a` would stay.
  await customs.load(
    ['a', 'b'].map((key) => CustomEntity.read({ key, value: 'ZC-1' })),
    { machineId: '1' },
  );
  page.send.mockResolvedValueOnce(answer());
  await customs.quote({ machineId: '2' });
  // Only `a` is emptied, as quoted fields are read-only; `b` is the user's own and keeps its
  // value.
  expect(customs.records.map(({ value }) => value)).toEqual(['', 'ZC-1']);
});

test('fields that the network has kept away are asked for again before the form is sent', async () => {
  const customs = new CustomFields(page, 'moldInfoCustomColumn');
  page.send.mockResolvedValueOnce(readResponse({ code: '0' }, CustomEntity.list));
  await customs.load([CustomEntity.read({ key: 'a', type: '0', value: 'ZC-1' })]);
  // `touched` marks the value as typed. When the fields arrive later, `put` carries such a value
  // over instead of setting the record's ZC-1 again.
  Object.assign(customs.value[0]!.a!, { value: 'ZC-2', touched: true });
  page.send.mockResolvedValueOnce(answer({ key: 'a', type: '0' }, { key: 'b', type: '0' }));
  await page.questions.settled();
  expect(customs.records.map(({ value }) => value)).toEqual(['ZC-2', '']);
  await page.questions.settled(); // asks no more
});

test('a record goes out with its own fields while nobody says which there are', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  const customs = new CustomFields(page, 'planCustomColumn');
  // This request never ends. `settled` must give up within the second that the fake clock moves
  // on, and the record's own fields are what is left to send.
  page.send.mockReturnValueOnce(new Promise(() => {}));
  void customs.load([CustomEntity.read({ key: 'a', type: '0', value: 'ZC-1' })]);
  const settled = page.questions.settled();
  await vi.advanceTimersByTimeAsync(1000);
  await settled;
  expect(customs.records).toMatchObject([{ key: 'a', value: 'ZC-1' }]);
  vi.useRealTimers();
});

test('a late answer leaves alone what was typed into the fields of the record', async () => {
  const customs = new CustomFields(page, 'moldInfoCustomColumn');
  const stored = [
    CustomEntity.read({ key: 'a', type: '0', value: 'ZC-1' }),
    CustomEntity.read({ key: 'b', type: '2', value: '1,250.5' }), // written elsewhere
  ];
  // The rows stand before `load` asks, as in a form that shows its record at once. `load` puts the
  // same record in again and keeps the group and its rows.
  customs.show(stored, false);
  page.send.mockResolvedValueOnce(answer({ key: 'a', type: '0' }, { key: 'b', type: '2' }, { key: 'c', type: '0' }));
  const loading = customs.load(stored);
  const [group] = customs.value;
  // Typed while the answer is still awaited: the stored ZC-1 must not replace it, whereas the
  // untouched `b` is set from the record again.
  const typedIn = Object.assign(group!.a!, { value: 'ZC-2', touched: true });
  await loading;
  expect(customs.value[0]).toBe(group); // by that they keep the focus, …
  expect(group!.a).toBe(typedIn); // … and by that
  expect(customs.records.map(({ value }) => value)).toEqual(['ZC-2', '1,250.5', '']);
});
