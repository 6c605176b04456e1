import { type Entity, entity, flag, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

const material = { materialId: text, materialName: text, materialNo: text, unit: text };
/** What requisitions and returns call alike. */
const common = { remark: text, isBack: flag, isRevocation: flag, isCanRevocation: flag, isCanDelete: flag };

/** An order to bring material from the store to some tasks, as the lists show it. */
export const MaterialReceiveRecordsEntity = entity({
  ...common,
  id: text,
  orderNo: named('receiveNo', text),
  taskNum: text,
  applicant: named('applyUserName', text),
  appliedAt: named('applyTime', text),
  /** Who has prepared or inspected the material, … */
  handler: named('prepareName', text),
  handledAt: named('prepareTime', text),
  /** … and who has fetched it or put it into the store. */
  receiver: named('receiveName', text),
  receivedAt: named('receiveTime', text),
  materials: named(
    'materialItems',
    listOf(entity({ ...material, quantity: named('applyReceiveNum', text), received: named('actualReceiveNum', text) })),
  ),
  /** Not all of it was fetched. */
  isPartial: named('isPartialPicking', flag),
  /** It is prepared by scanning the labels of the material. */
  isScan: named('materialReceiveScanStats', flag),
  /** Of a return: why, and what the inspection has found, by their ids. */
  reason: named('returnReason', text),
  result: text,
});
/** A requisition or a return. */
export type MaterialOrder = RecordOf<typeof MaterialReceiveRecordsEntity>;

/** An order to bring material of some tasks back to the store, as the lists show it. */
export const ReturnMaterialListEntity: Entity<MaterialOrder> = entity({
  ...common,
  id: named('returnId', text),
  orderNo: named('returnNo', text),
  taskNum: text,
  applicant: named('createUserName', text),
  appliedAt: named('createDate', text),
  handler: named('checkUserName', text),
  handledAt: named('checkDate', text),
  receiver: named('storageUserName', text),
  receivedAt: named('storageDate', text),
  materials: named(
    'materialList',
    listOf(entity({ ...material, quantity: named('actualReturnNum', text), received: named('allStorageNum', text) })),
  ),
  isPartial: named('isPartialPicking', flag),
  isScan: named('materialReceiveScanStats', flag),
  reason: named('returnReason', text),
  result: text,
});
