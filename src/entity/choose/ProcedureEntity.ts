/*
 * Takes a step from its `procedure…` keys or, through `renamed`, from the spellings that it shares
 * with the task lists; a change to those reaches both.
 */
import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';
import { renamed } from '../fields';
import { procedureSpellings } from '../task/ProcedureListEntity';

/** A step of a process route. */
export const ProcedureEntity = renamed(
  entity({
    id: named('procedureId', text),
    no: named('procedureNo', text),
    name: named('procedureName', text),
    type: named('procedureType', text),
  }),
  procedureSpellings,
);
export type ProcedureEntity = RecordOf<typeof ProcedureEntity>;
