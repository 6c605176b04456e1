import { flag, type Field } from '@/core_kit/json/entity';

/** What the app keeps in a record beside what the server sends: it begins with a value of its own and is never written. */
export const unsent = <T>(begin: () => T): Field<T> => ({ read: begin, write: () => undefined });

/** A text where nothing but a text makes sense: of a number or the like, nothing is read. */
export const onlyText: Field<string | null> = {
  read: (value) => (typeof value === 'string' ? value : null),
  write: (value) => value,
};

export const trueIfMissing: Field<boolean> = { read: (value) => flag.read(value) ?? true, write: (value) => value };
