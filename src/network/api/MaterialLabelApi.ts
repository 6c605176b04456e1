import type { Field } from '@/core_kit/json/entity';
import { onlyText } from '@/entity/fields';
import { Api, type Values } from '../Api';

/**
 * How a request names a label: one that the system has printed by its `id`, and its `page` among those that were printed together; another
 * one by what it says.
 */
export interface LabelQuery {
  id?: string;
  page?: string;
  scanningContent?: string;
}

/** The labels of materials. Requisitions and bindings know different things of them, and read them by records of their own. */
export const MaterialLabelApi = {
  /** `isReady` "1" for a requisition, "0" to bind it. */
  scanLabel: <Label>(label: Field<Label>, query: LabelQuery & { mount?: string | null; isReady: '0' | '1' }) =>
    Api.get('v1/{type}/GET/scanLabel', label, { query: { ...query }, showLoading: true }),
  getLabelInfo: <Label>(label: Field<Label>, query: Values) =>
    Api.get('v1/{type}/GET/getLabelInfo', label, { query, showLoading: true }),
  /** Says what is known of a label from elsewhere; a second time replaces the first. Answers with its specification. */
  addMaterialLabelForNotSystem: (form: Values) =>
    Api.post('v1/{type}/POST/addMaterialLabelForNotSystem', onlyText, { form, showLoading: true, isRepeatable: true }),
};
