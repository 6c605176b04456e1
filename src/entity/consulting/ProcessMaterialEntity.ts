import { entity, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** A material that a question can be about. */
export const ProcessMaterialEntity = entity(choosable('code', 'fullName'));
export type ProcessMaterialEntity = RecordOf<typeof ProcessMaterialEntity>;
