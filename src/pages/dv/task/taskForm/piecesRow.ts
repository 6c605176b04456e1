import { S } from '@/resources/S';
import { edit, type EditRow } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** How many pieces a row asks for; null unless it is a whole number. */
export const piecesOf = ({ value }: EditRow) => (/^\d+$/.test(value ?? '') ? Number(value) : null);

/** A number of pieces. */
export const piecesRow = (title: string, rest: Partial<EditRow> = {}): EditRow =>
  edit(title, {
    required: true,
    input: 'decimal',
    formatter: decimal(),
    check: (value) => !/^\d+$/.test(value ?? '') && S.loaded.please_input + title,
    ...rest,
  });
