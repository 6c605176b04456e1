import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { ProcedureListEntity } from './ProcedureListEntity';

/** A work centre of an assembly plant's process route. */
export const WorkCenterEntity = entity({
  workCenterId: text,
  workCenterName: text,
  workCenterMergeId: text,
  procedureList: listOf(ProcedureListEntity),
});
export type WorkCenterEntity = RecordOf<typeof WorkCenterEntity>;
