/*
 * Follows values from the server's JSON text through the fields into records, and back again.
 * Parsing may leave a number as a string, so the fields have to take both forms; the table pins
 * down what each makes of them.
 */
import { expect, test } from 'vitest';
import { cellsOf, entity, flag, flagOrFalse, int, intOrZero, listOf, named, real, text, textOrEmpty, type Field } from './entity';
import { parseJson } from './parseJson';

test('numbers survive that JavaScript would change', () => {
  const json = '{"id":12345678901234567890,"rate":12.0,"list":[1.50,3.0,-7],"note":"v1.0, \\"2.0\\" ,9007199254740993"}';
  expect(parseJson(json)).toEqual({
    id: '12345678901234567890',
    rate: '12.0',
    list: [1.5, '3.0', -7],
    note: 'v1.0, "2.0" ,9007199254740993',
  });
});

// What a loose server sends, and what each kind of field makes of it.
test.each<[Field<unknown>, [sent: unknown, read: unknown][]]>([
  [
    text,
    [
      [7, '7'],
      ['12.0', '12.0'],
      [0.1 + 0.2, '0.3'],
      [1234567890123456, '1234567890123456'],
      [false, 'false'],
      [[], null],
      [undefined, null],
      ['', ''],
    ],
  ],
  [
    textOrEmpty,
    [
      [null, ''],
      [{}, ''],
    ],
  ],
  [
    int,
    [
      ['12', 12],
      [' 12 ', 12],
      ['1.5', null],
      [2.9, 2],
      [-2.9, -2],
      [true, 1],
      ['abc', null],
      ['12.0', 12],
      ['0x1f', 31],
      ['', null],
    ],
  ],
  [
    intOrZero,
    [
      ['abc', 0],
      [null, 0],
    ],
  ],
  [
    real,
    [
      ['2.5', 2.5],
      [12.34 + 1e-14, 12.34],
      ['', null],
      [' ', null],
      [false, 0],
      ['1e3', 1000],
      ['x', null],
    ],
  ],
  [
    flag,
    [
      ['1', true],
      ['true', true],
      ['0', false],
      [-1, false],
      ['yes', null],
      [null, null],
    ],
  ],
  [
    flagOrFalse,
    [
      ['yes', false],
      [1, true],
    ],
  ],
])('reads field %#', (field, values) => {
  // For `int`, the form matters: the number 2.9 is cut to 2, but the string '1.5' fails the
  // whole-number pattern and gives null. The message names the value that failed.
  for (const [sent, read] of values) expect(field.read(sent), JSON.stringify(sent)).toBe(read);
});

test('a record reads what it declares, and writes it back as the server has it', () => {
  const Part = entity({ no: int });
  const Order = entity({ name: named('RealName', text), weight: real, urgent: flag, parts: listOf(Part) });
  const order = Order.read({ RealName: 5, weight: 3, urgent: null, parts: [{ no: '1', more: 2 }], other: 1 });
  expect(order).toEqual({ name: '5', weight: 3, urgent: null, parts: [{ no: 1 }] });
  // Writing does not restore what was sent: the weight 3 goes out as '3.0', the number 1 as '1',
  // and a flag that is null as 0. Undeclared names such as `other` are gone.
  expect(Order.write(order)).toEqual({ RealName: '5', weight: '3.0', urgent: 0, parts: [{ no: '1' }] });
  expect(() => Order.read('text')).toThrow();
});

// `listOf` filters null rows, whereas `cellsOf` reads a null cell as an empty record, so that the
// second cell keeps index 1 and still matches its title.
test('a row that is null is left out, and a cell that is null keeps its place', () => {
  const Row = entity({ cells: cellsOf(entity({ value: text })) });
  const Table = entity({ rows: listOf(Row) });
  expect(Table.read({ rows: [null, { cells: [null, { value: 7 }] }] })).toEqual({
    rows: [{ cells: [{ value: null }, { value: '7' }] }],
  });
});
