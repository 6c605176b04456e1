import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A part of a product: how many go into one, and with which mould on which machine it is usually made. */
export const ImmBOMChildProductEntity = entity({
  productId: text,
  productName: text,
  qty: text,
  output: text,
  mouldId: named('relMoldId', text),
  mouldName: named('relMoldName', text),
  machineId: named('deviceId', text),
  machineName: named('deviceName', text),
  connectWay: text,
});
export type ImmBOMChildProductEntity = RecordOf<typeof ImmBOMChildProductEntity>;
