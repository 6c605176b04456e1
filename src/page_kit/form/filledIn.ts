import { type DvFormEntity, holds } from '@/ui_kit/DvForm/DvFormEntity';

function filled(row: DvFormEntity): unknown {
  if (row.isReckoned || holds(row.hidden) || holds(row.absent)) return null;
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

/** What an answer can have chosen in a row, of all that the user sees there and sends, as one text: it tells whether one has. */
export const filledIn = (row: DvFormEntity) => [filled(row)].flat(Infinity).filter(Boolean).join('\n');
