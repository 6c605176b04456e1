/*
 * Reads spare parts by category, each category holding its own parts.
 */
import { entity, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/**
 * Both quantities are read as whole numbers, the rest as text.
 */
export const SparePartEntity = entity({
  id: text,
  name: named('spareName', text),
  no: named('spareNum', text),
  spec: text,
  unit: text,
  position: text,
  quantity: int,
  safeQuantity: int,
});
export type SparePartEntity = RecordOf<typeof SparePartEntity>;

/**
 * `parts` can be null, so check it before going through it.
 */
export const SparePartCategoryEntity = entity({
  ...choosable('categoryId', 'categoryName'),
  parts: named('sparePartDetailModelList', listOf(SparePartEntity)),
});
export type SparePartCategoryEntity = RecordOf<typeof SparePartCategoryEntity>;
