import { entity, named, text, textOrEmpty, type Field, type RecordOf } from '@/core_kit/json/entity';

const shown: Field<boolean> = { read: (value) => text.read(value) === '1', write: (value) => (value ? '1' : '0') };

/** A column of the production records, as the user arranges it. */
export const ProductionReportSortEntity = entity({
  id: named('titleId', textOrEmpty),
  name: named('title', text),
  enable: shown,
});
export type ProductionReportSortEntity = RecordOf<typeof ProductionReportSortEntity>;
