import { text } from '@/core_kit/json/entity';
import type { NodeEntity } from '@/entity/craftSheet/SheetCells';
import type { CustomEntity } from '@/entity/CustomEntity';

/** Numbers, choices, and all the rest, as sheets call them. */
const typeOf = ({ type }: CustomEntity) => (type === '2' ? '0' : type === '3' ? '1' : '2');

function newRow(field: CustomEntity): NodeEntity {
  const choices = field.type === '3' && field.values?.length ? field.values : null;
  const nameOf = (choice: unknown) => text.read((choice as Record<string, unknown>).value);
  return {
    type: typeOf(field),
    value: null,
    chName: null,
    bigType: 'Custom',
    options: choices && choices.map((choice) => ({ title: nameOf(choice), value: nameOf(choice) })),
    disabled: null,
    title: field.name,
    isRequired: field.isRequired,
  };
}

/** The plant's own rows of a sheet, by what the plant wants now. A sheet that has some keeps them as long as there are any. */
export function customRows(fields: CustomEntity[], rows: NodeEntity[] | null) {
  if (!fields.length) return null;
  if (!rows?.length) return fields.map(newRow);
  return rows.map((row) => {
    const field = fields.find((one) => row.title !== null && one.name === row.title && typeOf(one) === row.type);
    return field ? { ...row, isRequired: field.isRequired } : row;
  });
}
