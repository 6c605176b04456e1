import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { unsent } from '../fields';

/** A label on some material. */
export const MaterialTagEntity = entity({
  materialId: text,
  materialLabelId: text,
  materialNo: text,
  materialName: text,
  remark: text,
  supplier: text,
  spec: text,
  unit: text,
  batchNo: text,
  /** Which one it is of the `pageAll` that were printed together. */
  page: text,
  labelCode: text,
  pageAll: text,
  /** "0" was printed by the system, "1" comes from elsewhere. */
  isSystem: text,
  /** How much there is of the material. */
  pageAmount: text,
  /** What was scanned, of a label from elsewhere. */
  scanningContent: text,
  /** "1" was verified. */
  verificationStats: text,
  unitPackages: text,
  materialLabelDetailId: text,
  bindingCount: text,
  bindedCount: text,
  scanContent: text,
  amount: text,
  bindedAmount: text,
  isBindedAll: text,
  isChecked: text,
  isCanChange: text,
  /** How much of it the user wants to bind. */
  inputBindAmount: unsent<string | null>(() => null),
});
export type MaterialTagEntity = RecordOf<typeof MaterialTagEntity>;

/** What is printed on a label. */
export type PrintedLabel = Pick<
  MaterialTagEntity,
  'materialNo' | 'materialName' | 'spec' | 'batchNo' | 'supplier' | 'pageAmount' | 'unit' | 'labelCode' | 'remark'
> & { page: string | number | null; pageAll: string | number | null };
