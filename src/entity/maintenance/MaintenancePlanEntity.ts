import { entity, flagOrFalse, listOf, named, text, type Field, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** What is done to machines or moulds again and again. */
export const MaintenancePlanEntity = entity({
  ...choosable('planId', 'planName'),
  /** Without items there is nothing to do. */
  hasItems: named('planItemFlag', flagOrFalse),
});
export type MaintenancePlanEntity = RecordOf<typeof MaintenancePlanEntity>;

const Offer = entity({ hasTemplate: text, templateList: listOf(MaintenancePlanEntity) });

/** The plans for a machine or mould; some servers send the bare list. `hasTemplate` "0": none was made for it, so all are offered. */
export const MaintenancePlans: Field<RecordOf<typeof Offer>> = {
  read: (json) => Offer.read(Array.isArray(json) ? { templateList: json } : json),
  write: Offer.write,
};
