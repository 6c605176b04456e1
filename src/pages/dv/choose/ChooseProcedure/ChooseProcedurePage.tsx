/*
 * Draws a procedure with its name and number in one heading and its type as the text. An empty
 * part drops out together with its separator, so a procedure without a number shows just its name.
 */
import type { ProcedureEntity } from '@/entity/choose/ProcedureEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseProcedureController } from './ChooseProcedureController';

const Face = ({ row: { name, no, type } }: { row: ProcedureEntity }) => (
  <ChoiceFace name={[name, no].filter(Boolean).join(' | ')} text={type} />
);

export const ChooseProcedurePage = pickerPage(ChooseProcedureController, { Face });
