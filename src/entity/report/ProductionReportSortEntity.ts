import { entity, named, text, textOrEmpty, type Field, type RecordOf } from '@/core_kit/json/entity';

const shown: Field<boolean> = { read: (value) => text.read(value) === '1', write: (value) => (value ? '1' : '0') };
/** Only read: the server knows it. */
const unwritten: Field<string | null> = { ...text, write: () => undefined };

/** A column of the production records, or of what machines record with every shot, as the user wants it. */
export const ProductionReportSortEntity = entity({
  id: named('titleId', textOrEmpty),
  name: named('title', unwritten),
  enable: shown,
});
export type ProductionReportSortEntity = RecordOf<typeof ProductionReportSortEntity>;
