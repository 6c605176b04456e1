import { entity, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

const task = {
  planNo: text,
  productName: text,
  machineName: text,
  productPic: text,
};
const material = { materialName: text, materialNo: text };
const balance = {
  /** How much has not come yet, … */
  missing: named('notReceiveNum', text),
  recycleNum: text,
  recycleStat: text,
};

/** What has come for a task, and when. */
export const GetReceiveRecordByTaskNoEntity = entity({
  ...task,
  productNo: named('partNum', text),
  allProductPic: text,
  materials: named(
    'materialInfoVOS',
    listOf(entity({ ...material, ...balance, unit: text, received: named('alreadyNum', text) })),
  ),
  events: named(
    'materialRecordVOS',
    listOf(
      entity({
        ...material,
        unit: text,
        person: named('operateUserName', text),
        time: named('operateTime', text),
        /** 2 came from another task, 3 went to one. */
        kind: named('operateType', int),
        recycleNum: text,
        quantity: named('operateNum', text),
      }),
    ),
  ),
});
export type GetReceiveRecordByTaskNoEntity = RecordOf<typeof GetReceiveRecordByTaskNoEntity>;

/** The same about one material. */
export const FindMaterialGetRecordEntity = entity({
  ...task,
  ...material,
  ...balance,
  productNo: text,
  received: named('receivedNum', text),
  events: named(
    'materialGetRecord',
    listOf(
      entity({
        time: named('receiveTime', text),
        person: named('applyUserName', text),
        quantity: named('preparedNum', text),
        recycleNum: text,
        /** 1 came from another task. */
        type: int,
      }),
    ),
  ),
});
export type FindMaterialGetRecordEntity = RecordOf<typeof FindMaterialGetRecordEntity>;
