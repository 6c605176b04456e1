/*
 * Turns procedures into a form section of name and number rows, hidden when the list is null or
 * empty.
 */
import type { ProcedureListEntity } from '@/entity/task/ProcedureListEntity';
import { S } from '@/resources/S';
import { detail, gap, type Rows, section } from '@/ui_kit/DvForm/DvFormEntity';

/** What is done in a work centre, folded away at first. */
export function procedureRows(procedures: ProcedureListEntity[] | null) {
  const { procedure, procedure_name, procedure_no } = S.loaded;
  const rows = (procedures ?? []).flatMap(({ procedureName, procedureNo }, n) => [
    ...(n ? [gap()] : []),
    detail(procedure_name, procedureName),
    detail(procedure_no, procedureNo),
  ]);
  // The row indices become the keys: two procedures give five rows, 0 to 4, with the gap at 2.
  return section<Rows>(procedure, Object.fromEntries(rows.entries()), { open: false, hidden: !rows.length });
}
