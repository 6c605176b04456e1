/*
 * Checks how filters remember, drop and clear choices. A second filter made with the same
 * `saveKey` plays the next visit to the page. Stored values sit in one map that is not emptied
 * between tests, so each test that saves uses a key of its own. Options are handed over as
 * functions, so a test can change them between two expectations.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import { OneOf } from './OneOf';
import { SomeOf } from './SomeOf';

// Vitest lifts this call above the imports, so the map is made inside the factory: a variable of
// the module would not be ready yet.
vi.mock('@/core_kit/DvSpUtil', () => {
  const stored = new Map<string, string>();
  const getString = (key: string, absent: string | null = null) => stored.get(key) ?? absent;
  return {
    DvSpUtil: { getString, setString: (key: string, value: string) => stored.set(key, value), getBool() {}, setBool() {} },
  };
});

const all = { title: '全部设备', titleId: null };
const machines = [
  { title: 'A01 | 101', titleId: '1', name: 'A01' },
  { title: 'A02 | 102', titleId: '2', name: 'A02' },
];
/** They come late. */
let options: DropDownOption[];
beforeEach(() => {
  options = [all];
});

test('a remembered choice counts before the options have come, and goes by its name', () => {
  const make = () => new OneOf('machineId', () => options, { saveKey: 'one' });
  make()
    .column(() => {})
    .onChange(machines[1]!);
  const next = make();
  expect(next.query).toEqual({ machineId: '2' });
  expect(next.column(() => {}).title).toBe('A02');
  // Same id, new name: the title has to follow the option that arrived, not the remembered one.
  options = [all, { ...machines[1]!, name: 'A02 新' }];
  expect(next.column(() => {})).toMatchObject({ title: 'A02 新', chosenId: '2' });
});

test('several remembered choices go out together, and all of them as none', () => {
  const make = () => new SomeOf('ids', '全部设备', () => options, { saveKey: 'some', nameKey: 'names' });
  make()
    .column(() => {})
    .onChoose(machines);
  expect(make().query).toEqual({ ids: '1,2', names: 'A01,A02' });
  expect(make().column(() => {})).toMatchObject({ title: 'A01,A02', chosenIds: ['1', '2'] });
  make()
    .column(() => {})
    .onChoose([]);
  expect(make().query).toEqual({ ids: null, names: null });
  expect(make().column(() => {}).title).toBe('全部设备');
});

test('a remembered choice that is gone is dropped once the options have come, and kept for the next visit', () => {
  let areComing = true;
  const come = Object.assign(() => options, { areComing: () => areComing });
  const makeSome = () => new SomeOf('ids', '全部设备', come, { saveKey: 'gone' });
  makeSome()
    .column(() => {})
    .onChoose(machines);
  const some = makeSome();
  const one = new OneOf('id', come);
  one.recall(machines[0]);
  // No options while they are still coming: dropping now would lose both choices too early.
  options = [];
  expect([some.dropGone(), one.dropGone()]).toEqual([false, false]);
  expect({ ...some.query, ...one.query }).toEqual({ ids: '1,2', id: '1' });
  options = [machines[1]!];
  areComing = false;
  expect([some.dropGone(), one.dropGone()]).toEqual([true, true]);
  // Of 1 and 2, `some` keeps 2; `one` had 1, which is gone, and falls back to the first option.
  expect({ ...some.query, ...one.query }).toEqual({ ids: '2', id: '2' });
  expect([some.dropGone(), one.dropGone()]).toEqual([false, false]); // it is asked for once
  // `dropGone` narrows only the filter's own choice and saves nothing, so a new filter recalls
  // both.
  expect(makeSome().query).toEqual({ ids: '1,2' });
});

test('another workshop lets the machine go, which can only be chosen after one', () => {
  // `machine` is looked up only when `clears` is called, by which time it exists.
  const workshop: OneOf = new OneOf('workshop', () => [{ title: '全部车间', titleId: null }], { clears: () => [machine] });
  const machine: OneOf = new OneOf('machine', () => [all, ...machines], {
    refusal: () => !workshop.value?.titleId && '请先选择车间',
  });
  expect(machine.column(() => {}).refusal).toBe('请先选择车间');
  machine.choose(machines[0]!);
  workshop.choose({ title: '注塑', titleId: '1' });
  expect(machine.query).toEqual({ machine: null });
  expect(machine.column(() => {}).refusal).toBe(false);
});
