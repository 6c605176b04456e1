import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';

const AuxiliaryInfoEntity = entity({ title: text, content: text });

/** An auxiliary machine among the others of its machine, with its key figures. */
export const OverviewEntity = entity({
  auxiliaryId: text,
  auxiliaryName: text,
  auxiliaryCondition: text,
  /** The key of its picture. */
  auxiliaries: text,
  auxiliaryInfo: listOf(AuxiliaryInfoEntity),
});
export type OverviewEntity = RecordOf<typeof OverviewEntity>;
