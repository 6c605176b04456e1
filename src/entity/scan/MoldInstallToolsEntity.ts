import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** What is needed to install a mould in a machine. */
export const MoldInstallToolsEntity = entity({ name: text, spec: text, num: text, unit: text, remark: text });
export type MoldInstallToolsEntity = RecordOf<typeof MoldInstallToolsEntity>;
