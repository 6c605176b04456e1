import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

/** What several tasks of one mould have in common, and what each part of their product needs. */
export const ImmBulkEditEntity = entity({
  productName: text,
  workNum: text,
  mouldId: named('moldId', text),
  mouldName: named('moldName', text),
  machineId: named('macId', text),
  machineName: named('macName', text),
  subProducts: listOf(entity({ subProductName: text, bomNum: text, tasksNo: text, output: text })),
});
export type ImmBulkEditEntity = RecordOf<typeof ImmBulkEditEntity>;
