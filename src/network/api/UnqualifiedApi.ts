import { entity, listOf, text } from '@/core_kit/json/entity';
import { DateLineEntity } from '@/entity/DateLineEntity';
import { LinkFileEntity } from '@/entity/LinkFileEntity';
import {
  ConclusionsDetailEntity,
  ListProductDefectiveEntity,
  ProductDefectiveDetailEntity,
  ProductDefectiveNumEntity,
} from '@/entity/unqualified/UnqualifiedEntities';
import { Api, type Values } from '../Api';

type Id = string | null;

/** An operation of which the answer says no more than that it was done. */
const tell = (operation: string, form: Values) => Api.post(`v1/POST/${operation}`, undefined, { form, showLoading: true });

/** With `onlySave` "0" the record is handed on; else what is written is only kept, which does no harm a second time. */
const save = (operation: string, form: Values & { onlySave: '0' | '1' }) =>
  Api.post(`v1/POST/${operation}`, undefined, { form, isRepeatable: form.onlySave === '1' });

/** Products that are not as they should be. */
export const UnqualifiedApi = {
  productDefectiveNum: (query: Values) =>
    Api.get('v1/GET/productDefectiveNum', ProductDefectiveNumEntity, { query, showErrorMsg: false }),
  listProductDefective: (query: Values) => Api.get('v1/GET/listProductDefective', ListProductDefectiveEntity.list, { query }),
  productDefectiveDetail: (unqualifiedId: Id) =>
    Api.get('v1/GET/productDefectiveDetail', ProductDefectiveDetailEntity, { query: { unqualifiedId } }),
  /** What has happened to them. */
  processInfo: (unqualifiedId: Id) => Api.get('v1/GET/processInfo', DateLineEntity.list, { query: { unqualifiedId } }),

  autoProductDefectiveNo: () => Api.get('v1/GET/autoProductDefectiveNo', entity({ unqualifiedNo: text })),
  addProductDefective: (form: Values) => tell('addProductDefective', form),
  /** `returnFlag` "1" hands a record in again that had been taken back. */
  editProductDefective: (form: Values & { returnFlag: string }) =>
    Api.post('v1/POST/editProductDefective', undefined, { form, showLoading: true, isRepeatable: form.returnFlag !== '1' }),
  deleteProductDefective: (unqualifiedId: Id) => tell('deleteProductDefective', { unqualifiedId }),

  startReview: (unqualifiedId: Id) => tell('startReview', { unqualifiedId }),
  revokeProductDefective: (unqualifiedId: Id) => tell('revokeProductDefective', { unqualifiedId }),
  returnProductDefective: (unqualifiedId: Id, returnReason: string) =>
    tell('returnProductDefective', { unqualifiedId, status: '0', returnReason, returnMode: '2' }),
  /** "1" passes them, "0" returns them to their analysis. */
  confirmProductDefective: (unqualifiedId: Id, status: '0' | '1', returnReason?: string) =>
    tell('confirmProductDefective', { unqualifiedId, status, returnReason }),
  saveExecutorForUnqualified: (form: Values) => tell('saveExecutorForUnqualified', form),

  conclusionsDetail: (unqualifiedId: Id) =>
    Api.get('v1/GET/conclusionsDetail', ConclusionsDetailEntity, { query: { unqualifiedId } }),
  /** Those who analyse the record have it next. */
  saveConclusion: (form: Parameters<typeof save>[1]) => save('saveConclusion', form),
  /** A further conclusion alone, … */
  saveOneConclusion: (conclusionId: Id, conclusionContent: string) =>
    Api.post('v1/POST/saveOneConclusion', undefined, {
      form: { conclusionId, conclusionContent },
      isRepeatable: true,
    }),
  /** … and with what was noted beside it. */
  conclusionDetail: (conclusionId: Id) =>
    Api.get(
      'v1/GET/conclusionDetail',
      entity({
        conclusionName: text,
        conclusionContent: text,
        remark: text,
        createUserName: text,
        createTime: text,
        linkFile: listOf(LinkFileEntity),
      }),
      { query: { conclusionId }, showLoading: true },
    ),
  saveConclusionDetail: (form: Values) => tell('saveConclusionDetail', form),

  /** Those who confirm it have it next. `auto` "1": nobody has asked for it. */
  saveMeasure: (form: Parameters<typeof save>[1] & { auto: '0' | '1' }) => save('saveMeasure', form),
};
