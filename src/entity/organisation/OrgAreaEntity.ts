import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A country or region with its dialling code, such as "+86", and the lengths that its phone numbers can have. */
export const OrgAreaEntity = entity({ code: text, country: text, phonePlace: text });
export type OrgAreaEntity = RecordOf<typeof OrgAreaEntity>;
