/*
 * Checks the exact texts that `collect` makes of form rows, and that `fill` and `filled` agree
 * with it. The rows are built without a page, and no picture rows are among them, so nothing is
 * uploaded. The last test also follows a stored record through `keepStored`, a change of the rows,
 * `collect` and `filled`, in that order.
 */
import { expect, test } from 'vitest';
import {
  type Choice,
  choiceOf,
  clear,
  edit,
  groups,
  lines,
  newLine,
  number,
  range,
  section,
  select,
  switcher,
} from '@/ui_kit/DvForm/DvFormEntity';
import { collect, filled, keepStored, Stored } from './collect';
import { fill } from './fill';

/**
 * A function, because `fill` writes into the rows it is given: each use needs fresh ones.
 */
const rowsOf = () => ({
  note: edit('', { key: 'note' }),
  hidden: edit('', { key: 'hidden', hidden: true, value: 'sent' }),
  absent: edit('', { key: 'absent', absent: () => true, value: 'not sent' }),
  shown: edit('', { value: 'has no key' }),
  more: section('', {
    machine: select('', null, { key: ['id', 'name'], value: choiceOf('A07', '7') }),
    count: number('', { key: 'count', value: 3 }),
  }),
  time: range('', { key: ['from', 'to'], value: ['5', '90'] }),
  isUrgent: switcher('', { send: (urgent) => ({ urgent }) }),
});

test('what the user cannot see is sent, what is absent is not, and a record fills the same rows again', async () => {
  const rows = rowsOf();
  // The number 3 becomes '3' through JSON. `urgent` is 'false' and not '0', since the switcher's
  // own `send` takes the place of `underKey`.
  const sent = { note: null, hidden: 'sent', id: '7', name: 'A07', count: '3', from: '5', to: '90', urgent: 'false' };
  expect(await collect(Object.values(rows))).toEqual(sent);

  // `urgent` keeps its value here: that switcher has no key by which `fill` could find it.
  const record = { ...sent, note: 'warm', id: '8', name: 'A08', count: '4', to: '95' };
  expect(await collect(Object.values(fill(rowsOf(), record)))).toEqual(record);
});

test('lines and groups go as JSON, and nothing of them as nothing', async () => {
  const spareParts = lines('', {
    required: true,
    choose: async () => undefined,
    send: (used) => ({ parts: used.map(({ id, quantity }) => ({ id, quantity })) }),
  });
  // Without a `send`, the collected groups go under the row's key.
  const steps = groups('', [{ name: edit('', { key: 'name', value: 'drill' }) }], { key: 'steps' });
  expect(await collect([spareParts, steps])).toEqual({
    parts: '[{"id":null,"quantity":"1"}]',
    steps: '[{"name":"drill"}]',
  });
  // No `Stored` is passed, so an empty list becomes null and not '[]'.
  spareParts.value = [];
  steps.value = [];
  expect(await collect([spareParts, steps])).toEqual({ parts: null, steps: null });
});

test('what was stored and is gone goes out as empty, also where nothing else does that is', async () => {
  const machine = select('', null, { key: ['id', 'name'], value: choiceOf('A07', '7') });
  const pair = select<Choice>('', null, { key: ['mould', 'repair'], value: { id: '1', name: '2' } });
  const rows = [
    edit('', { key: 'note', value: 'warm' }),
    section('', { machine }),
    lines('', { value: [newLine()], choose: async () => undefined, send: (parts) => ({ parts }) }),
    pair,
  ];
  const stored = new Stored();
  // Must come before `clear`, as it notes what the rows hold at this moment.
  keepStored(stored, rows);
  clear(...rows);
  // Added after `keepStored`, so its empty text does not count as something lost.
  rows.push(edit('', { key: 'never', value: '' }));
  pair.value = { id: '3', name: null };
  const gone = { note: '', id: '', name: '', parts: '[]', mould: '3', repair: '' };
  const values = await collect(rows, false, stored);
  expect(values).toEqual({ ...gone, never: '' });
  // `never` is dropped, while the other empty texts stay because `collect` has noted their keys in
  // `stored.gone`.
  expect(filled(values!, stored)).toEqual(gone);
});
