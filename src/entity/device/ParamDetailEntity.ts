import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** What a station has recorded for a task. */
export const ParamDetailEntity = entity({ name: text, value: text });
export type ParamDetailEntity = RecordOf<typeof ParamDetailEntity>;
