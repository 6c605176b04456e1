import { type DvFormEntity, holds } from '@/ui_kit/DvForm/DvFormEntity';

function filled(row: DvFormEntity): unknown {
  if (holds(row.hidden) || holds(row.absent)) return null;
  switch (row.type) {
    case 'section':
      return Object.values(row.value).map(filled);
    case 'groups':
      return row.value.flatMap((group) => Object.values(group).map(filled));
    case 'lines':
      return row.value.map(({ name, quantity, weight, code }) => [name, quantity, weight, code]);
    case 'select':
      return row.value?.name;
    case 'edit':
    case 'range':
    case 'number':
    case 'radio':
    case 'switcher':
      return row.value;
    default:
      return null;
  }
}

/** All that the user can see in a row of what will be sent, as one text: it tells whether an answer has filled in any of it. */
export const filledIn = (row: DvFormEntity) => [filled(row)].flat(Infinity).filter(Boolean).join('\n');
