/** How one value is read from the server's JSON, whatever type it happens to come in, and written back. */
export interface Field<T> {
  read(this: void, value: unknown): T;
  write(this: void, value: T): unknown;
  /** The name in the JSON, where it is not the field's own. */
  key?: string;
}

const wholeNumber = /^\s*([+-]?\d+(\.0)?|0x[\da-f]+)\s*$/i;

/** What a server adds up comes as 0.30000000000000004: the last digits of such a number say nothing. */
const withoutNoise = (number: number) => (Number.isInteger(number) ? number : Number(number.toPrecision(15)));
const readText = (value: unknown) =>
  value === null || value === undefined || typeof value === 'object'
    ? null
    : String(typeof value === 'number' ? withoutNoise(value) : value);
const readInt = (value: unknown) =>
  typeof value === 'string' && !wholeNumber.test(value) ? null : nullable(readReal(value), Math.trunc);
function readReal(value: unknown) {
  if (value === null || value === undefined || typeof value === 'object' || value === '') return null;
  const number = typeof value === 'string' && !value.trim() ? NaN : Number(value);
  return Number.isFinite(number) ? withoutNoise(number) : null;
}
const readFlag = (value: unknown) => value === 'true' || nullable(readReal(value), (number) => number > 0);

const nullable = <A, B>(value: A | null, change: (value: A) => B) => (value === null ? null : change(value));

export const text: Field<string | null> = { read: readText, write: (value) => value };
export const textOrEmpty: Field<string> = { read: (value) => readText(value) ?? '', write: (value) => value };
export const int: Field<number | null> = { read: readInt, write: (value) => nullable(value, String) };
export const intOrZero: Field<number> = { read: (value) => readInt(value) ?? 0, write: String };
export const real: Field<number | null> = {
  read: readReal,
  write: (value) => nullable(value, (number) => (Number.isInteger(number) ? `${number}.0` : String(number))),
};
export const flag: Field<boolean | null> = { read: readFlag, write: (value) => (value ? 1 : 0) };
export const flagOrFalse: Field<boolean> = { read: (value) => readFlag(value) ?? false, write: (value) => (value ? 1 : 0) };
/** The value as it came. */
export const raw: Field<unknown> = { read: (value) => value, write: (value) => value };

/** Reads the rows of a list. A database that found nothing may say so by a row that is null. */
export const readRows = <R>(json: unknown, read: (row: unknown) => R) =>
  (json as unknown[]).filter((row) => row !== null).map(read);

export const listOf = <T>(item: Field<T>): Field<T[] | null> => ({
  read: (value) => (Array.isArray(value) ? readRows(value, item.read) : null),
  write: (value) => nullable(value, (items) => items.map(item.write)),
});

/** A record inside another that may be missing. */
export const orNull = <T>(field: Field<T>): Field<T | null> => ({
  read: (value) => (typeof value === 'object' && value ? field.read(value) : null),
  write: (value) => nullable(value, field.write),
});

/** A field that the JSON calls by another name. */
export const named = <T>(key: string, field: Field<T>): Field<T> => ({ ...field, key });

type Fields = Record<string, Field<any>>;
type ValuesOf<F extends Fields> = { -readonly [K in keyof F]: F[K] extends Field<infer T> ? T : never };

export interface Entity<R> extends Field<R> {
  list: Field<R[]>;
}
export type RecordOf<E> = E extends Entity<infer R> ? R : never;

/** What belongs to something else by its place, such as the cells of a table to their titles: one that is null is empty, and stays. */
export const cellsOf = <R>(cell: Entity<R>): Field<R[] | null> => ({
  ...listOf(cell),
  read: (value) => (Array.isArray(value) ? value.map((one) => cell.read(one ?? {})) : null),
});

/** One declaration of a record: its type, its reader and its writer. Unknown fields are dropped, missing ones are null. */
export function entity<F extends Fields>(fields: F): Entity<ValuesOf<F>> {
  const all = Object.entries(fields);
  const one: Field<ValuesOf<F>> = {
    read(json) {
      if (typeof json !== 'object' || json === null) throw new TypeError('A record was expected');
      const values = json as Record<string, unknown>;
      return Object.fromEntries(all.map(([name, field]) => [name, field.read(values[field.key ?? name])])) as ValuesOf<F>;
    },
    write: (record) => Object.fromEntries(all.map(([name, field]) => [field.key ?? name, field.write(record[name])])),
  };
  const list: Field<ValuesOf<F>[]> = {
    read: (json) => readRows(json, one.read),
    write: (records) => records.map(one.write),
  };
  return { ...one, list };
}
