import type { ProcedureListEntity } from '@/entity/task/ProcedureListEntity';
import { S } from '@/resources/S';
import { detail, type DvFormEntity, gap, section } from '@/ui_kit/DvForm/DvFormEntity';

/** What is done in a work centre, folded away at first; only a gap when nobody has said so. */
export function procedureRows(procedures: ProcedureListEntity[] | null | undefined): DvFormEntity {
  const { procedure, procedure_name, procedure_no } = S.loaded;
  if (!procedures?.length) return gap();
  const rows = procedures.flatMap(({ procedureName, procedureNo }) => [
    detail(procedure_name, procedureName),
    detail(procedure_no, procedureNo),
    gap(),
  ]);
  return section(procedure, Object.fromEntries(rows.entries()), { open: false });
}
