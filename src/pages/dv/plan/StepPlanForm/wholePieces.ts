import { piecesRow } from '@/page_kit/task/piecesRow';
import { S } from '@/resources/S';
import type { EditRow } from '@/ui_kit/DvForm/DvFormEntity';
import { TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** How much is planned. Assembly plants count by the piece. */
export const wholePieces = (planned: number | null | undefined, rest: Partial<EditRow> = {}) =>
  piecesRow(S.loaded.material_info_num, {
    key: 'qty',
    value: planned === undefined ? null : String(planned ?? ''),
    formatter: TextInputFormatUtils.numbers,
    ...rest,
  });
