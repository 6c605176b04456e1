import { entity, flagOrFalse, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';

/** All that is known of a plan. */
export const ImmAllotPlanDetailEntity = entity({
  planNo: text,
  productId: text,
  productNo: text,
  productName: text,
  planQty: text,
  planStartDate: text,
  planEndDate: text,
  urgent: flagOrFalse,
  orderNo: text,
  customerName: text,
  /** Names and ids, joined by commas. */
  productColor: text,
  productColorId: text,
  specificationModel: text,
  materialNo: text,
  materialName: text,
  colorPowderNo: text,
  colorPowderName: text,
  productWeight: text,
  /** The material that is needed, in kilograms. */
  plannedSingleAccessVolume: text,
  productRemark: text,
  remarks: text,
  customVo: listOf(CustomEntity),
  /** Of a plan for several parts: "1" when those of its plans that have not begun can be deleted. */
  allHasProduction: text,
});
export type ImmAllotPlanDetailEntity = RecordOf<typeof ImmAllotPlanDetailEntity>;
