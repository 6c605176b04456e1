/*
 * Checks how production rows are sorted, hidden, folded and listed, which pictures a task gets,
 * and how the mould is found. The helpers build server-like JSON and read it through the real
 * entities, so the tests run on the same objects as the app. `arrangeProductionInfo` and
 * `findMouldAndProduct` return nothing but write into what they are given, so those tests look at
 * the detail or snapshot afterwards.
 */
import { expect, test } from 'vitest';
import { HomeMacDetailEntity } from '@/entity/device/HomeMacDetailEntity';
import { ProductionInfoSortEntity } from '@/entity/device/ProductionInfoSortEntity';
import { TempState } from '@/entity/device/TempState';
import { arrangeProductionInfo, findMouldAndProduct, listProductionInfo, sortProductionInfo } from './ProductionInfo';

type Json = Record<string, unknown>;

const detailOf = (...tasks: Json[]) => HomeMacDetailEntity.read({ tasks });
const rows = (ids: string[]) => ids.map((id) => ({ id, title: `${id}!` }));
/**
 * The group must bear exactly this `titleId`, by which the code picks the group to arrange.
 */
const production = (ids: string[], hidden: string[] = []) => ({
  groups: [{ titleId: '生产信息', childs: rows(ids), hideChilds: rows(hidden) }],
});
/** An order in which a minus before an id hides the row. */
const order = (ids: string) =>
  ProductionInfoSortEntity.list.read(ids.split(' ').map((id) => ({ id: id.replace('-', ''), visible: !id.startsWith('-') })));
const idsOf = (list: { id: string | null }[] | null | undefined) => list?.map(({ id }) => id).join(' ');

// In the first case B and A are placed, and C goes behind B, its nearest placed neighbour before
// it: B C A. In the second, A has no placed neighbour before it and goes in front of C; B then
// follows A. Ids in the order that match no row, such as X, are skipped.
test.each([
  ['B A', 'B C A'],
  ['C', 'A B C'],
  ['X Y', 'A B C'],
  ['C X A', 'C A B'],
])('puts rows that the order "%s" leaves out beside their neighbours', (saved, sorted) => {
  const [task] = detailOf(production(['A', 'B', 'C'])).tasks!;
  expect(idsOf(sortProductionInfo(task!.groups![0]!.childs!, order(saved)))).toBe(sorted);
});

// '程序编号' stays away even when the user's order has it visible. In the second case '计划单号' is not in
// the order, so it goes before its neighbour '操作员' and shows by default.
test.each([
  ['without a choice of the user', null, '计划单号 产品名称'],
  ['as the user chose', order('操作员 -产品名称 程序编号'), '计划单号 操作员'],
])('shows rows %s', (_, saved, shown) => {
  const detail = detailOf(production(['计划单号', '操作员'], ['程序编号', '产品名称']));
  arrangeProductionInfo(detail, saved);
  expect(idsOf(detail.tasks![0]!.groups![0]!.showChilds)).toBe(shown);
});

test('folds all but twelve rows that show', () => {
  const ids = Array.from({ length: 15 }, (_, i) => `R${i}`);
  const detail = detailOf(production(ids));
  // The minus hides R0 alone. Of the 14 rows left, R1 to R12 show and R13 and R14 are folded.
  arrangeProductionInfo(detail, order(`-${ids.join(' ')}`));
  const { showChilds, moreChilds } = detail.tasks![0]!.groups![0]!;
  expect(showChilds).toHaveLength(12);
  expect(idsOf(moreChilds)).toBe('R13 R14');
});

test('lists the rows of all tasks once, to be arranged', () => {
  const detail = detailOf(production(['产品名称', '操作员']), { groups: null }, production(['程序编号', '操作员', '计划单号']));
  // '操作员' occurs in two tasks but is listed once, at its first place. It is invisible because it
  // is not among the rows shown by default.
  expect(listProductionInfo(detail, null)).toEqual([
    { id: '产品名称', name: '产品名称!', visible: true },
    { id: '操作员', name: '操作员!', visible: false },
    { id: '计划单号', name: '计划单号!', visible: true },
  ]);
});

// The list of pictures wins over the single one. With neither, there is still one entry, not an
// empty list.
test.each([
  [{ allProductPic: 'a,b', productPicUrl: 'c' }, ['a', 'b']],
  [{ allProductPic: '', productPicUrl: 'c' }, ['c']],
  [{}, ['']],
])('takes the pictures of %o', (task, keys) => {
  const detail = detailOf(task);
  arrangeProductionInfo(detail, null);
  expect(detail.tasks![0]!.productPics.map(({ imgKey }) => imgKey)).toEqual(keys);
});

test('finds the last mould, but looks no further than a group without rows', () => {
  const mould = (relativeId: string) => ({ groups: [{ childs: [{ linkType: '1', relativeId, value: `Mould ${relativeId}` }] }] });
  const find = (...tasks: Json[]) => {
    const snapshot = TempState.read({ detail: { tasks } });
    findMouldAndProduct(snapshot);
    return snapshot.mouldName;
  };
  // A later mould overwrites an earlier one. An empty group ends the whole search, not just its
  // own task, so the second search never gets to mould 2.
  expect(find(mould('1'), mould('2'))).toBe('Mould 2');
  expect(find(mould('1'), { groups: [{ childs: [] }] }, mould('2'))).toBe('Mould 1');
});
