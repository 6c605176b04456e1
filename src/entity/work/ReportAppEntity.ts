import { entity, text, textOrEmpty } from '@/core_kit/json/entity';

/** A report that the user may see, with its latest figure. */
export const ReportAppEntity = entity({
  appId: text,
  value: textOrEmpty,
  reportDate: textOrEmpty,
  level: textOrEmpty,
  hasHistoryReport: text,
});
