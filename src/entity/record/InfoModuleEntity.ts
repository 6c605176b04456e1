import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A value that is recorded with every shot. It shows when `enable` is "1". */
export const InfoModuleEntity = entity({ title: text, titleId: text, enable: text });
export type InfoModuleEntity = RecordOf<typeof InfoModuleEntity>;
