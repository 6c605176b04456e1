import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** The machine (type "1") or mould (type "2") on which a code of the plant's own was stuck. */
export const QrRecordEntity = entity({ resultId: text, resultType: text, machineType: named('macType', text), systemType: text });
export type QrRecordEntity = RecordOf<typeof QrRecordEntity>;
