import { entity, real, text, type RecordOf } from '@/core_kit/json/entity';
import { renamed } from '../fields';

/** How some answers spell the fields of a procedure. */
export const procedureSpellings = {
  procedureNo: ['procedureNum', 'processNo'],
  procedureName: ['processName'],
  procedureId: ['processId'],
};

/** A step of a process route. */
export const ProcedureListEntity = renamed(
  entity({ procedureId: text, procedureNo: text, procedureName: text, procedureType: text, cycleTime: real }),
  procedureSpellings,
);
export type ProcedureListEntity = RecordOf<typeof ProcedureListEntity>;
