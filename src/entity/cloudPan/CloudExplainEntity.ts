import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** On which production a recommendation of parameters rests. */
export const CloudExplainEntity = entity({
  /** Percent */
  badRate: text,
  workNum: text,
  /** Seconds, as the next one. */
  avgCycle: text,
  standCycle: text,
  planNo: text,
  taskNo: text,
  backupDate: text,
  /** "recent" or "best" */
  fileType: text,
});
export type CloudExplainEntity = RecordOf<typeof CloudExplainEntity>;
