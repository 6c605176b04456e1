import type { DvFormEntity, Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { BoxUploadUtil } from './BoxUploadUtil';

type Texts = Record<string, string>;

function fillRow(row: DvFormEntity, texts: Texts) {
  if (row.type === 'section') {
    for (const inner of Object.values(row.value)) fillRow(inner, texts);
    return;
  }
  const { key = '' } = row;
  const [value, second] = (typeof key === 'string' ? [key, key] : key).map((name) => texts[name]);
  if (row.type === 'range') row.value = [value ?? row.value[0], second ?? row.value[1]];
  if (!value) return;
  if (row.type === 'edit' || row.type === 'radio') row.value = value;
  if (row.type === 'number') row.value = Number(value);
  if (row.type === 'switcher') row.value = value === '1';
  if (row.type === 'imageBox') row.value = BoxUploadUtil.stored(value);
  if (row.type === 'select') row.value = { id: value, name: second ?? null };
}

/**
 * Puts into the rows what a record holds under the names that they are sent by. A row for which it holds nothing keeps its default, and
 * one that the record calls by another name is set by the page.
 */
export function fill<R extends Rows>(rows: R, record: object): R {
  const texts = Object.fromEntries(Object.entries(record).filter(([, value]) => value && typeof value === 'string')) as Texts;
  for (const row of Object.values(rows)) fillRow(row, texts);
  return rows;
}
