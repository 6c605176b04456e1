import { entity, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';
import { trueIfMissing } from '../fields';

/** What a tab of the home shell offers: a function of the workbench, or a report with its latest figure. */
export const ReportSortEntity = entity({
  appId: textOrEmpty,
  icon: textOrEmpty,
  title: textOrEmpty,
  value: textOrEmpty,
  reportDate: textOrEmpty,
  level: textOrEmpty,
  /** The user wants to see it. */
  enable: trueIfMissing,
  /** The same, as the user is just changing it. */
  tempEnable: trueIfMissing,
  visible: trueIfMissing,
});
export type ReportSortEntity = RecordOf<typeof ReportSortEntity>;
