import type { Field } from '@/core_kit/json/entity';

/** What the app keeps in a record beside what the server sends: it begins with a value of its own and is never written. */
export const unsent = <T>(begin: () => T): Field<T> => ({ read: begin, write: () => undefined });
