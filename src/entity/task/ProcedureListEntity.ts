import { entity, real, text, type RecordOf } from '@/core_kit/json/entity';
import { renamed } from '../fields';

/** A step of a process route. */
export const ProcedureListEntity = renamed(
  entity({ procedureId: text, procedureNo: text, procedureName: text, procedureType: text, cycleTime: real }),
  { procedureNo: ['procedureNum', 'processNo'], procedureName: ['processName'], procedureId: ['processId'] },
);
export type ProcedureListEntity = RecordOf<typeof ProcedureListEntity>;
