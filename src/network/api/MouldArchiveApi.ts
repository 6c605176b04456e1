import { entity, text } from '@/core_kit/json/entity';
import { listOrNone } from '@/entity/fields';
import {
  ArchivedMoldEntity,
  MoldDeedEntity,
  MoldRecordEntity,
  MoldStatusEntity,
  MoldStatusesEntity,
} from '@/entity/mould/MoldArchiveEntities';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';

type Id = string | null;

export const MouldArchiveApi = {
  /** All of them at once. */
  getMoldList: () => Api.get('v2/GET/getMoldList', listOrNone(ArchivedMoldEntity)),
  getMoldDetails: (mouldId: Id) =>
    Api.get('v2/GET/getMoldDetails', MoldRecordEntity, { query: { moldId: mouldId, isQRCode: '1' } }),
  addMold: (form: Values) => Api.post('v2/POST/addMold', undefined, { form, ...atOnce }),
  updateMoldInfo: (mouldId: Id, form: Values) =>
    Api.post('v2/POST/updateMoldInfo', undefined, { form: { moldId: mouldId, ...form }, isRepeatable: true, ...atOnce }),
  deleteMold: (mouldId: Id) => Api.post('v2/POST/deleteMold', undefined, { form: { moldId: mouldId }, ...atOnce }),

  /** What a new mould can begin with. */
  getMoldStatus: () => Api.get('v2/GET/getMoldStatus', MoldStatusEntity.list),
  getMoldStatusNew: (mouldId: Id) => Api.get('v2/GET/getMoldStatusNew', MoldStatusesEntity, { query: { moldId: mouldId } }),
  /** The answer names the state that stands for all. */
  moldStatusUpdate: (mouldId: Id, status: string | null) =>
    Api.post('v2/POST/moldStatusUpdate', entity({ status: text }), {
      form: { moldId: mouldId, status },
      isRepeatable: true,
      ...atOnce,
    }),

  /** What was done with it, the latest first. */
  getMoldDetailedList: (mouldId: Id, pageIndex: number) =>
    Api.get('v1/GET/getMoldDetailedList', listOrNone(MoldDeedEntity), { query: { moldId: mouldId, pageIndex } }),
};
