import type { Field } from '@/core_kit/json/entity';

/** Whether the user has chosen the record in a list. The server knows nothing of it. */
export const isChosen: Field<boolean> = { read: () => false, write: () => undefined };
