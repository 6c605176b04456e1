import { entity, listOf, text } from '@/core_kit/json/entity';
import { choosable } from '@/entity/fields';
import {
  MaterialInfoModel,
  OutcomeEntity,
  ReasonEntity,
  RemakeDetailsEntity,
  RemakeListModel,
  type ReworkedProduct,
  StationInfoModel,
} from '@/entity/rework/ReworkEntities';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';

const pathOf = (operation: string) => `nimbra_cnc_produce_task/v1/assembly/${operation}`;

const valuesOf = ({ reworkId, taskNo, productCode }: ReworkedProduct) => ({ repairId: reworkId, taskNo, productCode });

/** Products of assembly lines that go back to be repaired. */
export const ReworkApi = {
  /** `userType` "1" asks for those that the user has made. */
  listRepairRecord: (query: Values) => Api.get(pathOf('GET/listRepairRecord'), RemakeListModel, { query }),
  remakeDetail: (reworkId: string) => Api.get(pathOf('GET/repairDetail'), RemakeDetailsEntity, { query: { repairId: reworkId } }),
  /** One that was started already stays so. */
  startRemake: (reworkId: string | null) =>
    Api.post(pathOf('POST/startRepair'), undefined, { form: { repairId: reworkId }, ...atOnce, isRepeatable: true }),

  /** The tasks that a product can come from, called by its name. */
  getTaskNoList: (productCode: string) =>
    Api.get(pathOf('GET/getTaskNoList'), entity(choosable('taskNo', 'productName')).list, { query: { productCode } }),
  getRepairReasonList: () => Api.get(pathOf('GET/getRepairReasonList'), ReasonEntity.list, { showLoading: true }),
  addRepair: (form: Values) => Api.post(pathOf('POST/addRepair'), undefined, { form, ...atOnce }),

  getRemakeResult: () => Api.get(pathOf('GET/getRepairResultList'), OutcomeEntity.list, { showLoading: true }),
  /** The steps of a task; or those that products can go back to from this one. */
  getProcessList: (taskNo: string | null, productCode: string | null, procedureId?: string | null) =>
    Api.get(pathOf('GET/getProcessList'), entity(choosable('processId', 'processName')).list, {
      query: { taskNo, productCode, processId: procedureId },
      showLoading: true,
    }),
  endRepair: (reworkId: string, form: Values) =>
    Api.post(pathOf('POST/endRepair'), undefined, { form: { ...form, repairId: reworkId }, ...atOnce }),

  getMaterialInfo: (product: ReworkedProduct) =>
    Api.get(pathOf('GET/getMaterialInfo'), MaterialInfoModel.list, { query: valuesOf(product) }),
  /** What a label of material is called among those of a product. */
  getMaterialOnlyCode: (query: { materialLabelId: string; page: number; scanningContent: string }) =>
    Api.get('v1/assembly/GET/getMaterialOnlyCode', text, { query }),
  updateMaterialBindingRepair: (product: ReworkedProduct, materialBindList: string) =>
    Api.post(pathOf('POST/updateMaterialBindingRepair'), undefined, {
      form: { ...valuesOf(product), materialBindList },
      ...atOnce,
      isRepeatable: true,
    }),
  /** What a product has gone through: `getType` "1" the material that it got, "2" the stations that it has passed. */
  getProductInfo: (product: ReworkedProduct, getType: string) =>
    Api.get(
      pathOf('GET/getProductInfo'),
      entity({ materialInfoList: listOf(MaterialInfoModel), stationInfoList: listOf(StationInfoModel) }),
      { query: { ...valuesOf(product), getType } },
    ),
};
