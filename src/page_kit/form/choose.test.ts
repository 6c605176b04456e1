/*
 * Checks how the choosers turn a row's value into arguments for a picker, and the picker's result
 * into a new value. `Navigator.push` is mocked, so no picker opens: its resolved value plays the
 * user's choice, and its second argument shows what the picker was given.
 */
import { expect, test, vi } from 'vitest';
import { Navigator } from '@/core_kit/pages/Navigator';
import { choose } from './choose';

/** What the picker is closed with; nothing when the user leaves it. */
const close = vi.spyOn(Navigator, 'push');
const openedWith = () => close.mock.lastCall![1];
const [valve, pump] = [
  { id: '1', name: '阀门' },
  { id: '2', name: '水泵' },
];
/**
 * Ids and names are joined by commas and belong together by position.
 */
const row = { title: '', value: { id: '1,2', name: '阀门,水泵' } };

test.each([
  ['machines', choose.machines(), { chosenData: [valve, pump] }],
  ['products', choose.products(() => ({ maxChosenCount: 4 })), { chosenData: [valve, pump], maxChosenCount: 4 }],
  ['routes', choose.routes(), { routeIds: '1,2' }],
  ['departments', choose.departments(), { chosenIds: '1,2', isMultiChoose: true }],
  ['business types', choose.businessTypes(), { initStr: '1,2' }],
] as const)('%s are chosen from those that the row holds', async (_, chooseSeveral, args) => {
  close.mockResolvedValueOnce([pump]);
  expect(await chooseSeveral(row)).toMatchObject({ id: '2', name: '水泵' });
  expect(openedWith()).toMatchObject(args);
  // An empty list is a choice of nothing and clears the value, whereas `undefined` means that the
  // picker was left and gives no value at all.
  close.mockResolvedValueOnce([]);
  expect(await chooseSeveral(row)).toMatchObject({ id: '', name: '' });
  close.mockResolvedValueOnce(undefined);
  expect(await chooseSeveral(row)).toBeUndefined();
});

test('a colour that was made up is offered again, chosen or not', async () => {
  const red = { id: 'C1', name: '红', isAdded: false, isSelect: true };
  const [lime, mint] = ['荧光绿', '薄荷'].map((name) => ({ id: name, name, isAdded: true, isSelect: name === '荧光绿' }));
  const colors = choose.colors();
  close.mockResolvedValue([lime, mint, red]);
  const value = (await colors({ value: null }))!;
  expect(value).toMatchObject({ id: '荧光绿,C1', name: '荧光绿,红' });
  // Both made-up colours come back, mint too, though the value does not name it. Lime loses its
  // `isSelect`, as `defaultColorIds` says what is chosen; red was not made up and appears only
  // there.
  await colors({ value });
  expect(openedWith()).toEqual({ addColors: [{ ...lime, isSelect: false }, mint], defaultColorIds: '荧光绿,C1' });
});
