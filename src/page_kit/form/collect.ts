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
/** Those in which something stands, also in sections and groups. */
export const filledRows = (rows: DvFormEntity[]): DvFormEntity[] =>
  rows.flatMap((row) => {
    if (row.type === 'section') return filledRows(Object.values(row.value));
    if (row.type === 'groups') return row.value.flatMap((group) => filledRows(Object.values(group)));
    return isFilled(row) ? row : [];
  });

/** What a row sends; nothing when one of its pictures has not arrived. */
async function sentOf(row: DvFormEntity, inBackground: boolean, stored?: Set<DvFormEntity>): Promise<Sent | undefined> {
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
 * What a form sends of its rows. Their pictures go to the store first; nothing when one has not arrived, of which the user was told. With
 * `stored`, the rows in which something stood of a record, what is gone goes out as empty: left out, it would stay as it was.
 */
export async function collect(
  rows: DvFormEntity[],
  inBackground = false,
  stored?: Set<DvFormEntity>,
): Promise<FormValues | undefined> {
  const values: FormValues = {};
  for (const row of rows) {
    if (holds(row.absent)) continue;
    const sent = await sentOf(row, inBackground, stored);
    if (!sent) return undefined;
    const nothing = stored?.has(row) ? (Array.isArray(row.value) ? '[]' : '') : null;
    for (const [key, value] of Object.entries(sent)) {
      const text = textOf(value);
      values[key] = stored && !isFilled(row) ? text || nothing : text;
    }
  }
  delete values['']; // of rows without a key
  return values;
}

/** Without what is empty: some requests take an empty text for a value. */
export const filled = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null && value !== ''));

/** With an empty text for what has no value: some requests always name all of their fields. */
export const allNamed = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, value ?? '']));
