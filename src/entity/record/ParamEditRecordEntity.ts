import { entity, listOf, int, named, text, type RecordOf } from '@/core_kit/json/entity';

/** Something that was changed on a machine, as CNC plants write it down, … */
export const ParamEditRecordCNCEntity = entity({
  machineName: text,
  time: named('addTime', text),
  change: named('operation', text),
  /** The step that it worked on. */
  procedureName: named('processName', text),
});
export type ParamEditRecord = RecordOf<typeof ParamEditRecordCNCEntity>;

/** … and as the others do, which do not know the step. Their answer counts its pages itself. */
export const ParamEditResponse = entity({
  generalPage: named('totalPage', int),
  data: listOf(
    entity({
      machineName: named('platformNumber', text),
      time: named('modificationTime', text),
      change: named('modifyInformation', text),
      procedureName: text,
    }),
  ),
});
