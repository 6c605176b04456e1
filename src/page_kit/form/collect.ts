import { holds, type DvFormEntity, type FormValues, type Key, type Sent } from '@/ui_kit/DvForm/DvFormEntity';
import { BoxUploadUtil } from './BoxUploadUtil';

function textOf(value: unknown) {
  if (typeof value === 'string') return value;
  const isNothing = value === null || value === undefined || (Array.isArray(value) && !value.length);
  return isNothing ? null : JSON.stringify(value);
}

const under = (key: Key, [first, second]: unknown[]): Sent =>
  typeof key === 'string' ? { [key]: first } : { [key[0]]: first, [key[1]]: second };

/** What a row sends that only has a key. */
function underKey(row: DvFormEntity): Sent {
  const { key = '' } = row;
  switch (row.type) {
    case 'edit':
    case 'radio':
    case 'number':
      return under(key, [row.value]);
    case 'switcher':
      return under(key, [row.value ? '1' : '0']);
    case 'range':
      return under(key, row.value);
    case 'select':
      return under(key, [row.value?.id, row.value?.name]);
    default:
      return {};
  }
}

/** Whether something stands in a row. Those without a value of their own know best. */
function isFilled(row: DvFormEntity) {
  if (row.type === 'select') return Boolean(row.value?.id || row.value?.name);
  return Array.isArray(row.value) ? row.value.length > 0 : row.value !== null && row.value !== '';
}
/** The record that a form changes. */
export class Stored {
  /** What the rows held when something first stood in them. */
  readonly values = new WeakMap<DvFormEntity, unknown>();
  /** What has gone out as empty in place of that. */
  readonly gone = new Set<string>();
}
/** Also in sections and groups. */
export function keepStored(stored: Stored, rows: DvFormEntity[]) {
  for (const row of rows) {
    if (row.type === 'section') keepStored(stored, Object.values(row.value));
    else if (isFilled(row) && !stored.values.has(row)) stored.values.set(row, row.value);
    if (row.type === 'groups') for (const group of row.value) keepStored(stored, Object.values(group));
  }
}

/** What a row sends; nothing when one of its pictures has not arrived. */
async function sentOf(row: DvFormEntity, inBackground: boolean, stored?: Stored): Promise<Sent | undefined> {
  if (row.type === 'section') return collect(Object.values(row.value), inBackground, stored);
  if (row.type === 'imageBox') {
    const images = await (row.upload?.(row.value, inBackground) ?? BoxUploadUtil.ossUpload(row.value, row.folder, inBackground));
    if (images === false) return undefined;
    return row.send?.(images) ?? { [row.key ?? '']: images };
  }
  if (row.type === 'groups') {
    const groups: FormValues[] = [];
    for (const group of row.value) {
      const values = await collect(Object.values(group), inBackground, stored);
      if (!values) return undefined;
      groups.push(values);
    }
    return row.send?.(groups) ?? { [row.key ?? '']: groups };
  }
  return row.send?.(row.value as never) ?? underKey(row);
}

/**
 * What a form sends of its rows. Their pictures go to the store first; nothing when one has not arrived, of which the user was told. What is
 * gone of a `stored` record goes out as empty, also what only belonged to another choice: left out, it would stay as it was.
 */
export async function collect(rows: DvFormEntity[], inBackground = false, stored?: Stored): Promise<FormValues | undefined> {
  const values: FormValues = {};
  for (const row of rows) {
    if (holds(row.absent)) continue;
    const sent = await sentOf(row, inBackground, stored);
    if (!sent) return undefined;
    const isAnother = stored?.values.has(row) && (!isFilled(row) || stored.values.get(row) !== row.value);
    for (const [key, value] of Object.entries(sent)) {
      const text = textOf(value);
      values[key] = text;
      if (!isAnother || text) continue;
      values[key] = Array.isArray(value) || row.type === 'imageBox' ? '[]' : '';
      stored!.gone.add(key);
    }
  }
  delete values['']; // of rows without a key
  return values;
}

/** Without what is empty: some requests take an empty text for a value. What a `stored` record has lost stays among them. */
export const filled = (values: FormValues, stored?: Stored): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([key, value]) => (value !== null && value !== '') || stored?.gone.has(key)));

/** With an empty text for what has no value: some requests always name all of their fields. */
export const allNamed = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, value ?? '']));
