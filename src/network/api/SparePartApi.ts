import { entity, named, text } from '@/core_kit/json/entity';
import { SparePartDetailEntity, SparePartStockEntity } from '@/entity/maintenance/SparePartStockEntity';
import { UsedSparePart } from '@/entity/UsedSparePart';
import { Api, type Values } from '../Api';

const Saved = entity({ id: text });
const Category = entity({ titleId: named('id', text), title: named('categoryName', text) });

/** The spare parts of the plant, and which of them repairs and maintenance have used. */
export const SparePartApi = {
  /** Those of a repair or a maintenance, its `objectId`. */
  getUsed: (query: Values) => Api.get('v1/GET/getSparePartRecordList', UsedSparePart.list, { query }),
  /** Books one that was used; `relationId` names the booking that it changes. */
  saveUsed: (form: Values) => Api.post('v1/POST/saveSparePartRecord', Saved, { form }),
  deleteUsed: (form: Values) => Api.post('v1/POST/deleteSparePartRecord', undefined, { form, showLoading: true }),

  /** What the store holds. */
  getStock: (query: Values) => Api.get('v1/GET/getSpareList', SparePartStockEntity.list, { query, showLoading: true }),
  getCategories: () => Api.get('v1/GET/getSparePartList', Category.list),
  getDetail: (spareId: string | null) => Api.get('v1/GET/findSpareDetial', SparePartDetailEntity, { query: { spareId } }),
};
