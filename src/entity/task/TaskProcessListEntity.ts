import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A step of a task, and how far it has come. */
export const TaskProcessListEntity = entity({
  procedureId: named('processId', text),
  procedureNo: named('processNo', text),
  procedureName: named('processName', text),
  /** "3" goes on, "4" is done. */
  processState: text,
  finishPercent: text,
  finishQty: text,
  /** What has been reported. */
  actInstockNum: text,
});
export type TaskProcessListEntity = RecordOf<typeof TaskProcessListEntity>;
