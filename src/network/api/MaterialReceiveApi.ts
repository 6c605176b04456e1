import { entity, text } from '@/core_kit/json/entity';
import { DateLineEntity } from '@/entity/DateLineEntity';
import { FindMaterialGetRecordEntity, GetReceiveRecordByTaskNoEntity } from '@/entity/material/GetReceiveRecordByTaskNoEntity';
import { MaterialReceiveRecordsEntity } from '@/entity/material/MaterialOrderEntities';
import { ReceivingTaskEntity } from '@/entity/material/OrderLineEntities';
import {
  GetMaterialPrepareDetailsEntity,
  GetMaterialReceiveDetailsEntity,
  GetPrepareReceiveDetailsEntity,
  GetReceiveInfoByReceiveIdEntity,
  GetReceiveInfoByTaskNoEntity,
} from '@/entity/material/RequisitionEntities';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';
import type { LabelQuery } from './MaterialLabelApi';

type Id = string | null;

const path = (operation: string, version = 'v1') => `${version}/{type}/${operation}`;
const tell = (operation: string, form: Values, version?: string) =>
  Api.post(path(`POST/${operation}`, version), undefined, { form, ...atOnce });
const loading = { showLoading: true };

/** Orders to bring material from the store to some tasks. */
export const MaterialReceiveApi = {
  // `receiveType` is "1" for what was planned, "2" beyond that; `applyType` "0" for everybody's orders, "1" for the user's own.

  countMaterialReceiveRecords: (query: Values) =>
    Api.get(
      path('GET/countMaterialReceiveRecords'),
      entity({ waitSubmitNum: text, waitAuditNum: text, waitPrepareNum: text, waitReceiveNum: text }),
      { query, showErrorMsg: false },
    ),
  findMaterialReceiveRecords: (query: Values) =>
    Api.get(path('GET/findMaterialReceiveRecords'), MaterialReceiveRecordsEntity.list, { query }),
  getMaterialReceiveDetails: (receiveId: Id) =>
    Api.get(path('GET/getMaterialReceiveDetails'), GetMaterialReceiveDetailsEntity, { query: { receiveId } }),
  getPrepareReceiveDetails: (receiveId: Id) =>
    Api.get(path('GET/getPrepareReceiveDetails'), GetPrepareReceiveDetailsEntity, { query: { receiveId } }),
  /** What has happened to the order. */
  receiveOperationRecord: (receiveId: Id) =>
    Api.get(path('GET/receiveOperationRecord'), DateLineEntity.list, { query: { receiveId } }),

  getReceiveNo: () => Api.get(path('GET/getReceiveNo'), entity({ receiveNo: text })),
  /** The user's own department. */
  findDepartmentByUserId: () =>
    Api.get(path('GET/findDepartmentByUserId'), entity({ departmentId: text, fullName: text }), { showErrorMsg: false }),
  /** What these tasks need. The message says how many of them need nothing, which do not come along. */
  getTaskOfMaterialInfo: (taskNos: string, receiveType: Id) =>
    Api.get(path('GET/getTaskOfMaterialInfo'), ReceivingTaskEntity.list, { query: { taskNos, receiveType }, ...loading }),
  saveMaterialReceive: (form: Values) => tell('saveMaterialReceive', form, 'v2'),
  editMaterialReceive: (form: Values) => tell('editMaterialReceive', form, 'v2'),
  deleteMaterialReceive: (receiveId: Id) => tell('deleteMaterialReceive', { receiveId }),

  /** "2" lets an order pass, "1" sends it back, for which there has to be a reason, "0" takes it back. */
  updateMaterialReceiveState: (receiveId: Id, operationType: '0' | '1' | '2', operationRemark?: string) =>
    tell('updateMaterialReceiveState', { receiveId, operationType, operationRemark }),
  /** The material has been fetched. */
  finishReceive: (receiveId: Id) => tell('finishReceive', { receiveId }),

  /** The materials of an order, to prepare one after the other, … */
  getReceiveInfoByReceiveId: (receiveId: Id) =>
    Api.get(path('GET/getReceiveInfoByReceiveId'), GetReceiveInfoByReceiveIdEntity.list, { query: { receiveId } }),
  /** … and one of them with the tasks that get it. */
  getReceiveInfoByTaskNo: (receiveId: Id, materialId: Id) =>
    Api.get(path('GET/getReceiveInfoByTaskNo'), GetReceiveInfoByTaskNoEntity, { query: { receiveId, materialId } }),
  getMaterialPrepareDetails: (receiveId: Id, materialId: Id) =>
    Api.get(path('GET/getMaterialPrepareDetails'), GetMaterialPrepareDetailsEntity.list, { query: { receiveId, materialId } }),
  /** Replaces what was saved of this material before. */
  saveMaterialPrepareDetails: (form: Values) =>
    Api.post(path('POST/saveMaterialPrepareDetails'), undefined, { form, ...atOnce, isRepeatable: true }),
  /** All materials of the order have been prepared. */
  saveReceiveResult: (receiveId: Id) => tell('saveReceiveResult', { receiveId }),

  /** Whether a label is one of this material, and whether it is bound to a plan already. */
  checkoutLabel: (label: LabelQuery, materialId: Id) =>
    Api.post(path('POST/checkoutLabel'), entity({ planNo: text, labelCode: text }), {
      form: { ...label, materialId },
      ...loading,
      onlyAsks: true,
    }),
  /** Replaces all labels of what was prepared for a task. */
  saveMaterialLabel: (form: Values) =>
    Api.post(path('POST/saveMaterialLabel'), undefined, { form, ...atOnce, isRepeatable: true }),

  /** What has come for a task, … */
  getReceiveRecordByTaskNo: (taskNo: string) =>
    Api.get(path('GET/getReceiveRecordByTaskNo', 'v2'), GetReceiveRecordByTaskNoEntity, { query: { taskNo } }),
  /** … and what of one material. */
  findMaterialGetRecord: (taskNo: string, materialId: string) =>
    Api.get(path('GET/findMaterialGetRecord'), FindMaterialGetRecordEntity, { query: { taskNo, materialId } }),
};
