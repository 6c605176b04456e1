import type { Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { BoxUploadUtil } from './BoxUploadUtil';

/**
 * Puts into the rows what a record holds under the names that they are sent by. A row for which it holds nothing keeps its default, and
 * one that the record calls by another name is set by the page.
 */
export function fill<R extends Rows>(rows: R, record: object): R {
  const texts = Object.fromEntries(Object.entries(record).filter(([, value]) => value && typeof value === 'string'));
  for (const row of Object.values(rows)) {
    const value: string | undefined = texts[row.key ?? ''];
    if (!value) continue;
    if (row.type === 'edit' || row.type === 'radio') row.value = value;
    if (row.type === 'switcher') row.value = value === '1';
    if (row.type === 'imageBox') row.value = BoxUploadUtil.stored(value);
    if (row.type === 'select') row.value = { id: value, name: texts[row.nameKey ?? row.key!] ?? null };
  }
  return rows;
}
