import { S } from '@/resources/S';
import { edit, type EditRow } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** How many pieces a row asks for; null unless it is a whole number. */
export const piecesOf = ({ value }: EditRow) => (/^\d+$/.test(value ?? '') ? Number(value) : null);

/** A number of pieces. */
export const piecesRow = (title: string, rest: Partial<EditRow> = {}): EditRow =>
  edit(title, {
    required: true,
    input: 'numeric',
    formatter: decimal(),
    check: (value) => !/^\d+$/.test(value ?? '') && S.loaded.public_input_hint(title),
    ...rest,
  });

/** How many of them one task makes: at least one. */
export function assignedPiecesRow(rest: Partial<EditRow> = {}): EditRow {
  const { assign_qty_label, assign_qty_must_than_zero_hint } = S.loaded;
  const row = piecesRow(assign_qty_label, rest);
  return { ...row, check: (value) => row.check?.(value) || (Number(value) <= 0 && assign_qty_must_than_zero_hint) };
}

/** How many of a part go into so many products. Both numbers have up to four places after the point; their product is exact. */
export const neededOf = (products: string | number | null, each: string | null) =>
  Number((Number(products) * Number(each)).toFixed(8));
