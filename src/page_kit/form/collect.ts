import { holds, type DvFormEntity, type FormValues } from '@/ui_kit/DvForm/DvFormEntity';
import { BoxUploadUtil } from './BoxUploadUtil';

/** What one row gives under its keys, where nothing has to be uploaded. */
function valuesOf(row: DvFormEntity): FormValues {
  const { key = '' } = row;
  switch (row.type) {
    case 'edit':
    case 'radio':
      return { [key]: row.value };
    case 'number':
      return { [key]: String(row.value) };
    case 'range':
      return { [key]: row.value[0], [row.upperKey ?? '']: row.value[1] };
    case 'select':
      return { [key]: row.value?.id ?? null, [row.nameKey ?? '']: row.value?.name ?? null };
    case 'switcher': {
      const [on, off] = row.words ?? ['1', '0'];
      return { [key]: row.value ? on : off };
    }
    case 'lines':
      return { [key]: row.value.length ? JSON.stringify(row.value.map((line) => row.write(line))) : null };
    case 'own':
      return row.values?.() ?? {};
    default:
      return {};
  }
}

/** What a form sends of its rows. Their pictures go to the store first; nothing when one has not arrived, of which the user was told. */
export async function collect(rows: DvFormEntity[]): Promise<FormValues | undefined> {
  const values: FormValues = {};
  for (const row of rows) {
    if (holds(row.absent)) continue;
    const { key = '' } = row;
    if (row.type === 'imageBox') {
      const images = await BoxUploadUtil.ossUpload(row.value, row.folder);
      if (images === false) return undefined;
      values[key] = images;
    } else if (row.type === 'section') {
      const own = await collect(Object.values(row.value));
      if (!own) return undefined;
      Object.assign(values, own);
    } else if (row.type === 'groups') {
      const groups: FormValues[] = [];
      for (const group of row.value) {
        const own = await collect(Object.values(group));
        if (!own) return undefined;
        groups.push(own);
      }
      Object.assign(values, row.write ? row.write(groups) : { [key]: groups.length ? JSON.stringify(groups) : null });
    } else Object.assign(values, valuesOf(row));
  }
  delete values['']; // of rows without a key
  return values;
}

/** Without what is empty: some requests take an empty text for a value. */
export const filled = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null && value !== ''));
