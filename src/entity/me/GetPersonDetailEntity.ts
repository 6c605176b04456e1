import { entity, flagOrFalse, orNull, text } from '@/core_kit/json/entity';

/** The user's profile. */
export const GetPersonDetailEntity = entity({
  isBindWx: flagOrFalse,
  baseInfo: orNull(entity({ name: text, gender: text, picUrl: text })),
});
