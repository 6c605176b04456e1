import { type Entity, type Field, flag, named, readRows, text } from '@/core_kit/json/entity';

/** What the app keeps in a record beside what the server sends: it begins with a value of its own and is never written. */
export const unsent = <T>(begin: () => T): Field<T> => ({ read: begin, write: () => undefined });

/** A text where nothing but a text makes sense: of a number or the like, nothing is read. */
export const onlyText: Field<string | null> = {
  read: (value) => (typeof value === 'string' ? value : null),
  write: (value) => value,
};

/** A number to reckon with exactly, as it was written; what is not written out digit by digit is none. */
export const decimal: Field<string | null> = {
  read: (value) => (/^-?\d+(\.\d+)?$/.test(text.read(value) ?? '') ? text.read(value) : null),
  write: (value) => value,
};

export const trueIfMissing: Field<boolean> = { read: (value) => flag.read(value) ?? true, write: (value) => value };

/** What makes a record one that can be chosen, and how the server names the two. */
export const choosable = (id: string, name: string) => ({ id: named(id, text), name: named(name, text) });

/** A record that some answers spell differently: each field is looked for under its own name, then under the others. */
export function renamed<R>({ list, ...record }: Entity<R>, names: Record<string, string[]>): Entity<R> {
  const read = (json: unknown) => {
    const values = { ...(json as Record<string, unknown>) };
    for (const [name, others] of Object.entries(names)) {
      const used = [name, ...others].find((other) => other in values);
      if (used) values[name] = values[used];
    }
    return record.read(values);
  };
  return { ...record, read, list: { ...list, read: (json) => readRows(json, read) } };
}

/** For lists in whose place the server may send something else when there is nothing to list. */
export const listOrNone = <R>({ list }: Entity<R>): Field<R[]> => ({
  ...list,
  read: (json) => (Array.isArray(json) ? list.read(json) : []),
});
