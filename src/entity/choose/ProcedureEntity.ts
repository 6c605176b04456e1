import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A step of a process route. */
export const ProcedureEntity = entity({
  id: named('procedureId', text),
  no: named('procedureNo', text),
  name: named('procedureName', text),
  type: named('procedureType', text),
});
export type ProcedureEntity = RecordOf<typeof ProcedureEntity>;
