import { entity, flag, listOf, raw, text, type RecordOf } from '@/core_kit/json/entity';

/** A field that the plant has added to a form, or what a record holds in one. */
export const CustomEntity = entity({
  key: text,
  name: text,
  type: text,
  value: text,
  enabled: text,
  moduleName: text,
  isRequired: flag,
  values: listOf(raw),
});
export type CustomEntity = RecordOf<typeof CustomEntity>;
