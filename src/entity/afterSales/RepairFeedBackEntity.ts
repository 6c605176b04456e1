import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

/** What the user has told the partner's service, and its reply. Files go by their paths in its store. */
export const RepairFeedBackEntity = entity({
  date: named('FEEDBACKDATE', text),
  content: named('HLHJY', text),
  files: named('SCWDFWQ', listOf(text)),
  reply: named('HF', text),
  replyFiles: named('HFSCWDFWQ', listOf(text)),
});
export type RepairFeedBackEntity = RecordOf<typeof RepairFeedBackEntity>;
