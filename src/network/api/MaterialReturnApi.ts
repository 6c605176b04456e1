import { entity, text } from '@/core_kit/json/entity';
import { DateLineEntity } from '@/entity/DateLineEntity';
import { GetReturnDetailByReturnIdEntity } from '@/entity/material/GetReturnDetailByReturnIdEntity';
import { ReturnMaterialListEntity } from '@/entity/material/MaterialOrderEntities';
import { ReturningTaskEntity } from '@/entity/material/OrderLineEntities';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';

type Id = string | null;

const path = (operation: string) => `v1/{type}/${operation}`;
const tell = (operation: string, form: Values) => Api.post(path(`POST/${operation}`), undefined, { form, ...atOnce });

/** Orders to bring material of some tasks back to the store. */
export const MaterialReturnApi = {
  // `applyType` is "0" for everybody's orders, "1" for the user's own.

  countReturnStateNum: (query: Values) =>
    Api.get(path('GET/countReturnStateNum'), entity({ submitNum: text, auditNum: text, checkNum: text, storageNum: text }), {
      query,
      showErrorMsg: false,
    }),
  getReturnMaterialList: (query: Values) => Api.get(path('GET/getReturnMaterialList'), ReturnMaterialListEntity.list, { query }),
  getReturnDetailByReturnId: (returnId: Id) =>
    Api.get(path('GET/getReturnDetailByReturnId'), GetReturnDetailByReturnIdEntity, { query: { returnId } }),
  /** What has happened to the order. */
  returnOperationRecord: (returnId: Id) =>
    Api.get(path('GET/returnOperationRecord'), DateLineEntity.list, { query: { returnId } }),

  generateReturnNo: () => Api.get(path('GET/generateReturnNo'), entity({ receiveNo: text })),
  /** What these tasks could give back. */
  getDetailTaskId: (taskNos: string) =>
    Api.get(path('GET/getDetailTaskId'), ReturningTaskEntity.list, { query: { taskNos }, showLoading: true }),
  addNewReturnOrder: (form: Values) => tell('addNewReturnOrder', form),
  updateReturnListByReturnId: (form: Values) => tell('updateReturnListByReturnId', form),
  deleteReturnByReturnId: (returnId: Id) => tell('deleteReturnByReturnId', { returnId }),

  /** "2" lets an order pass, "1" sends it back, for which there has to be a reason, "0" takes it back. */
  changeReturnListStatusByReturnId: (returnId: Id, changeType: '0' | '1' | '2', backReason?: string) =>
    tell('changeReturnListStatusByReturnId', { returnId, changeType, backReason }),
  /** What the inspection has found: "0" qualified, "1" not, "2" accepted by concession. */
  fillConclusionByReturnId: (form: Values) => tell('fillConclusionByReturnId', form),
  storageMaterialByReturnId: (form: Values) => tell('storageMaterialByReturnId', form),
};
