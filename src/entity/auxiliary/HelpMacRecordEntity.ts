import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** What was changed in the settings of an auxiliary machine. */
export const ChangeRecordEntity = entity({ time: named('revisionTime', text), content: named('modifyContent', text) });
export const AlarmRecordEntity = entity({ time: named('alarmTime', text), content: named('alertContent', text) });

export type HelpMacRecordEntity = RecordOf<typeof ChangeRecordEntity>;
