import { entity, type Field, text } from '@/core_kit/json/entity';

/** The id of a plan that was just made: it comes by itself or in a record. */
export const newPlanId: Field<string | null> = {
  read: (data) => text.read(data) ?? entity({ planId: text }).read(data).planId,
  write: (id) => id,
};
