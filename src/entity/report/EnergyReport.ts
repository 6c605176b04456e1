import { entity, listOf, raw, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';

/** How much electricity the plant uses. Of its other lists nobody has written down what they hold. */
export const EnergyReport = entity({
  electricStatementList: listOf(entity({ title: textOrEmpty, value: textOrEmpty })),
  electricCompareList: raw,
  electricProportionList: raw,
});
export type EnergyReport = RecordOf<typeof EnergyReport>;
