import { entity, flagOrFalse, listOf, named, text, type Field, type RecordOf } from '@/core_kit/json/entity';

/** What a spot check is made from. */
export const CheckTemplateEntity = entity({
  id: named('templateId', text),
  name: text,
  checkType: text,
  /** Without items nothing can be checked. */
  hasItems: named('templateItemFlag', flagOrFalse),
});
export type CheckTemplateEntity = RecordOf<typeof CheckTemplateEntity>;

const Offer = entity({ hasTemplate: text, templateList: listOf(CheckTemplateEntity) });

/** The templates for a machine or mould; assembly plants send the bare list. `hasTemplate` "0": none was made for it, so all are offered. */
export const CheckTemplates: Field<RecordOf<typeof Offer>> = {
  read: (json) => Offer.read(Array.isArray(json) ? { templateList: json } : json),
  write: Offer.write,
};
