/*
 * Tests the layouts by what they give for a sheet: the rows they draw, the backup they make, and
 * the values that tidy leaves behind. The grid tests take their sheets from fullSheet, which fills
 * in whatever cells the record knows, so a parameter added to a section but to no row makes them
 * fail. The row and backup counts are written out and change with the sections.
 */
import { expect, test } from 'vitest';
import type { SheetEntity } from '@/entity/craftSheet/SheetCells';
import { dv } from './dv';
import { dynamic } from './dynamic';
import type { Grid } from './gridLayout';
import { normal } from './normal';
import { qztr } from './qztr';
import type { SheetSource } from './SheetLayout';
import { vko } from './vko';

/** A sheet with all parameters of its layout, each called by its place. */
function fullSheet<S extends SheetEntity>({ sections, record }: Pick<Grid<S>, 'sections' | 'record'>, more: object = {}) {
  const names = Object.keys(sections);
  // Reading empty sections makes the record name its cells; those keys are then filled and read a
  // second time.
  const empty = record.read(Object.fromEntries(names.map((name) => [name, {}]))) as unknown as Record<string, object>;
  // For shootOut_B.speed1 the chName is that whole path while the bigType is shootOut, so a backup
  // shows both which group a cell went to and which section it came from.
  const cellOf = (name: string, cell: string) => ({ chName: `${name}.${cell}`, bigType: name.replace('_B', ''), value: '1.0' });
  const fill = (name: string) => Object.fromEntries(Object.keys(empty[name]!).map((cell) => [cell, cellOf(name, cell)]));
  return record.read({ ...Object.fromEntries(names.map((name) => [name, fill(name)])), ...more });
}
const parametersOf = (sheet: object) =>
  Object.entries(sheet).flatMap(([section, cells]) =>
    cells && typeof cells === 'object' ? Object.keys(cells).map((cell) => `${section}.${cell}`) : [],
  );

/**
 * Counts from one: a count of 7 for segment.segment gives segment.segment1 to segment.segment7.
 */
const numbered = (path: string, count: number) => Array.from({ length: count }, (_, n) => path + (n + 1));
const unseen = ['temperature.motorTemperature', 'temperature.oilTemperature', 'pressurePreserving.pressure'];
const hidden = [...numbered('temperature.actualTemperature', 8), ...unseen];

// The number is that of the rows without smart mode; the list holds the parameters that no variant
// of the rows shows. The normal sheet is a QZT4 one, as its sixth holding stage would otherwise be
// missing from the rows.
test.each<[name: string, layout: Grid<any>, more: object, rows: number, hidden: string[]]>([
  ['normal', normal, { otherInfo: { submitCtrlType: 'QZT4' } }, 30, hidden],
  ['dv', dv, {}, 30, hidden],
  ['vko', vko, { type: '1' }, 32, [...numbered('temperature.curTemp', 8), ...numbered('segment.segment', 7)]],
  ['qztr', qztr, {}, 30, [...hidden, ...hidden.map((path) => path.replace('.', '_B.'))]],
])('the sheet of a %s machine shows each of its parameters, side by side', (_, layout, more, count, expected) => {
  const plain = fullSheet(layout, more);
  const smart = { ...plain, smartMode: true };
  expect(layout.rows(plain, '')).toHaveLength(count);
  // Plain rows, smart rows and those of the second unit are taken together, because one variant
  // alone may leave out what another shows.
  const rows = [layout.rows(plain, ''), layout.rows(smart, ''), layout.rows(plain, '_B')].flat();
  for (const { cells } of rows) {
    const ends = cells.map(({ at, width = 1 }) => at + width);
    // The slice shifts the index by one, so ends[i] belongs to the cell on the left. A cell at 0.5
    // with no width ends at 1.5, and the next may begin right there.
    cells.slice(1).forEach(({ at }, i) => expect(at).toBeGreaterThanOrEqual(ends[i]!));
  }
  const shown = new Set(rows.flatMap(({ cells }) => cells.flatMap(({ path }) => path ?? [])));
  const all = parametersOf(plain).filter((path) => !path.startsWith('otherInfo'));
  // Checked both ways: no row names a parameter that the sheet lacks, and those left out are
  // exactly the expected ones.
  expect([...shown].filter((path) => !all.includes(path))).toEqual([]);
  expect(all.filter((path) => !shown.has(path)).toSorted()).toEqual(expected.toSorted());
});

const values = (backup: unknown) => Object.values(backup as Record<string, object>).flatMap((group) => Object.entries(group));

test('a backup lists what the machine uses, by groups and names', () => {
  const custom = { bigType: 'Custom', title: '干燥温度', chName: null, value: null };
  const sheet = fullSheet(dv, { customOptions: [custom, { ...custom, bigType: null, title: '无分组' }] });
  // Only one of the two plant rows counts, as the other has no bigType; the null value of the
  // first is kept as an empty text.
  expect(values(dv.toBackup(sheet))).toHaveLength(126 + 1);
  expect(dv.toBackup(sheet)).toMatchObject({ openMold: { 'openMold.speed5': '1.0' }, Custom: { 干燥温度: '' } });
  const smart = dv.toBackup({ ...sheet, smartMode: true });
  expect(values(smart)).toHaveLength(108 + 1);
  expect(smart).not.toHaveProperty('openMold');
  expect(values(vko.toBackup(fullSheet(vko)))).toHaveLength(106);
});

test('a machine with two injection units has a backup for each', () => {
  const [a, b] = qztr.toBackup(fullSheet(qztr)) as Record<string, object>[];
  expect(a).toMatchObject({ openMold_A: { 'openMold.speed1': '1.0' }, shootOut_A: { 'shootOut.speed1': '1.0' } });
  // Both backups take openMold from the same section, under a group name for each unit, whereas
  // the second takes its injection from shootOut_B.
  expect(b).toMatchObject({ openMold_B: { 'openMold.speed1': '1.0' }, shootOut_B: { 'shootOut_B.speed1': '1.0' } });
  expect([a, b].map((backup) => values(backup).length)).toEqual([130, 130]);
});

test('a backup of a sheet that the plant has arranged holds it as the server writes it', () => {
  const dataList = [{ title: '射出', hasChild: 1, hasParam: 0, paramList: null, childList: [] }];
  expect(dynamic.toBackup(dynamic.record.read({ dataList }))).toEqual(dataList);
});

const cells = (of: Record<string, string>) => Object.fromEntries(Object.entries(of).map(([name, value]) => [name, { value }]));

// `first` and `third` are closing positions, `open` is the last opening position. For a QZT4
// machine, the first comes from openMold.position5, 180, and `open` follows it; a backup keeps its
// 320.
test.each<[controller: string, source: SheetSource, expected: Record<string, string>]>([
  ['', 'machine', { first: '320', third: '66', open: '320' }],
  ['QZT4', 'machine', { first: '180', third: '', open: '180' }],
  ['QZT4', 'backup', { first: '320', third: '', open: '320' }],
])(
  'controller "%s", the sheet of a %s: the mould moves between zero and where it has opened to',
  (submitCtrlType, source, expected) => {
    const sheet = normal.record.read({
      otherInfo: { submitCtrlType },
      combinedModel: cells({ position1: '320', position3: '66', position6: '5' }),
      openMold: cells({ position1: '3', position5: '180', position6: '7' }),
      dieEntry: cells({ startPos1: '1', startPos3: '40' }),
      dieRetreat: cells({ startPos1: '2' }),
    });
    normal.tidy!(sheet, source);
    const { combinedModel: close, openMold: open, dieEntry, dieRetreat } = sheet;
    expect(close!.position1!.value).toBe(expected.first);
    expect(close!.position3!.value).toBe(expected.third);
    expect(open!.position6!.value).toBe(expected.open);
    expect([close!.position6!.value, open!.position1!.value]).toEqual(['0.0', '0.0']);
    // dieEntry.startPos1 takes dieRetreat.startPos3, which was not given; dieRetreat.startPos1
    // takes the 40 of dieEntry.startPos3.
    expect([dieEntry!.startPos1!.value, dieRetreat!.startPos1!.value]).toEqual([null, '40']);
  },
);

test('an inspection keeps what was typed where the controller reports nothing', () => {
  const sheet = normal.record.read({
    otherInfo: { submitCtrlType: 'QZT4' },
    combinedModel: cells({ position1: '1', position3: '66', position6: '5' }),
    openMold: cells({ position5: '180', position6: '7' }),
  });
  normal.tidy!(sheet, 'item');
  const { position1, position3 } = sheet.combinedModel!;
  expect([position1!.value, position3!.value]).toEqual(['180', '']);
  // Both change together because an item counts as tidy only while they are equal. With one alone,
  // the next tidy would put 180 back and clear the third position.
  position1!.value = sheet.openMold!.position6!.value = '175';
  position3!.value = '20';
  normal.tidy!(sheet, 'item');
  expect([position1!.value, position3!.value]).toEqual(['175', '20']);
});
