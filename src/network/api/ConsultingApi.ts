/*
 * Gathers what a question needs, sends it and reads back earlier ones. The materials, products and
 * the machine's present product help to fill in the form; submitting it yields an `h5Url`, and
 * past questions can then be paged through or opened by their id.
 */
import { entity, text } from '@/core_kit/json/entity';
import { ProductEntity } from '@/entity/choose/ProductEntity';
import { ConsultationEntity } from '@/entity/consulting/ConsultationEntity';
import { ProcessConsultHistoryEntity } from '@/entity/consulting/ProcessConsultHistoryEntity';
import { ProcessMaterialEntity } from '@/entity/consulting/ProcessMaterialEntity';
import { listOrNone } from '@/entity/fields';
import { Api, type Values } from '../Api';

/** Questions about the process of a machine, which the service answers. */
export const ConsultingApi = {
  getMaterials: () => Api.get('v1/GET/getMaterialDicInfoList', ProcessMaterialEntity.list),
  // `{type}` is no template placeholder of the language: it stays in the string for `Api` to fill
  // in.
  getProducts: () => Api.get('v4/{type}/GET/getProductList', ProductEntity.list),
  /** What the machine makes now. */
  getProductInfoByMachineId: (machineId: string) =>
    Api.get('v1/GET/getProductInfoByMachineId', entity({ partId: text, productName: text }), { query: { machineId } }),

  // Not marked `isRepeatable`, so `Api` is not told that sending the form twice does the same as
  // sending it once.
  submitManufactureAdvisory: (form: Values) =>
    Api.post('v1/POST/submitManufactureAdvisory', entity({ h5Url: text }), { form, showLoading: true }),
  listManufactureAdvisory: (pageIndex: number) =>
    Api.get('v1/GET/listManufactureAdvisory', listOrNone(ProcessConsultHistoryEntity), { query: { pageIndex } }),
  manufactureAdvisoryDetail: (id: string | null) =>
    Api.get('v1/GET/manufactureAdvisoryDetail', ConsultationEntity, { query: { id } }),
};
