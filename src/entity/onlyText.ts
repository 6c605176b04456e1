import type { Field } from '@/core_kit/json/entity';

/** A text where nothing but a text makes sense: of a number or the like, nothing is read. */
export const onlyText: Field<string | null> = {
  read: (value) => (typeof value === 'string' ? value : null),
  write: (value) => value,
};
