/*
 * Checks how `linesOf` turns answers of unknown shape into figures, rankings and tables, and how
 * it names their columns.
 */
import { expect, test } from 'vitest';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';
import { linesOf } from './answer';

// Titles are looked up in `S.loaded` on each call, so the texts must be there before a test runs.
S.loaded = zh;

test('shows single values as figures, lists of names with a number as a ranking, and all others as tables', () => {
  const answer = {
    planList: [
      { productId: '7', productName: '灯罩', planQty: 1200, doneQty: 800, color: '#FF453A' },
      { productId: '8', productName: '齿轮', planQty: 90 },
    ],
    reasonList: [
      { reason: '待料', duration: '4.5h' },
      { reason: '换模', duration: '9h' },
    ],
    productList: [
      { planNum: 38, productNo: 1003, productName: '车灯支架' },
      { planNum: 19, productNo: 1004, productName: null },
    ],
    totalQty: 12345,
  };
  const lines = linesOf(answer, [
    [/reasonList/, '停机原因'],
    [/^total/, '总产量'],
    [/Name$/, '产品名称'],
    [/Qty$/, '数量'],
  ]);
  // The figures come first although `totalQty` is the last field. `planList` has two amounts
  // beside its name and so becomes a table; in `productList` the second field is a code, which
  // leaves one amount and makes a ranking.
  expect(lines).toEqual([
    { figures: [{ label: '总产量', value: '12,345' }] },
    { table: expect.anything() },
    { heading: '停机原因' },
    { bar: { title: '待料', label: '4.5h', value: 4.5, most: 9 } },
    { bar: { title: '换模', label: '9h', value: 9, most: 9 } },
    { bar: { title: '车灯支架 | 1003', label: '38', value: 38, most: 38 } },
    { bar: { title: '1004', label: '19', value: 19, most: 38 } },
  ]);
  const { reportCate, reportData } = (lines[1] as { table: any }).table;
  // Both amounts match the word for `Qty`, so each adds its field name to stay distinct.
  expect(reportCate.map(({ title }: { title: string }) => title)).toEqual(['产品名称', '数量 planQty', '数量 doneQty']);
  expect(reportData[0].data).toEqual(['灯罩', '1,200', '800'].map((value) => ({ value, color: '#FF453A' })));
  // The second record has no `doneQty`; its cell is empty, not 0.
  expect(reportData[1].data[2].value).toBe('');
});

test('calls fields by what they say', () => {
  const stops = [{ stopReason: '待料', stopTimes: 2, duration: '4.5h', durationRate: '9%', operateDate: '05-03' }];
  // `stopTimes` is a quantity and not a duration, and `durationRate` is a percentage because that
  // pattern is tried earlier.
  const titles = ['名称', '日期', '数量', '时长', '百分比'];
  expect(linesOf(stops)).toMatchObject([{ table: { reportCate: titles.map((title) => ({ title })) } }]);
});

test('takes a table as the server has laid it out, and nothing where there is nothing', () => {
  const laidOut = { reportCate: [{ title: '设备' }, { title: '1月' }], reportData: [{ name: 'A01', data: [{ value: 5 }] }] };
  expect(linesOf(laidOut)).toMatchObject([{ table: { reportData: [{ name: 'A01', data: [{ value: '5' }] }] } }]);
  for (const nothing of [[], {}, { list: [] }, 'soon', null]) expect(linesOf(nothing)).toEqual([]);
});
