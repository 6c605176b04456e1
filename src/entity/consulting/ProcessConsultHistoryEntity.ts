import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A question about the process of a machine, as the list shows it. */
export const ProcessConsultHistoryEntity = entity({
  id: text,
  content: text,
  machineName: named('deviceName', text),
  createTime: text,
  /** "0" somebody works on it, "1" it has been answered. */
  status: text,
});
export type ProcessConsultHistoryEntity = RecordOf<typeof ProcessConsultHistoryEntity>;
