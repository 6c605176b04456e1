import { entity, text } from '@/core_kit/json/entity';
import { UsedSparePart } from '@/entity/fix/FixOrderEntity';
import { Api, type Values } from '../Api';

const Saved = entity({ id: text });

/** The spare parts of the plant, and which of them repairs and maintenance have used. */
export const SparePartApi = {
  /** Those of a repair or a maintenance, its `objectId`. */
  getUsed: (query: Values) => Api.get('v1/GET/getSparePartRecordList', UsedSparePart.list, { query }),
  /** Books one that was used; `relationId` names the booking that it changes. */
  saveUsed: (form: Values) => Api.post('v1/POST/saveSparePartRecord', Saved, { form }),
  deleteUsed: (form: Values) => Api.post('v1/POST/deleteSparePartRecord', undefined, { form, showLoading: true }),
};
