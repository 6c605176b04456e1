import { cellsOf, entity, real, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';
import { reportFields } from './LmtReportEntity';

/** A table with a line over it: labels and values belong together by their places. */
export const OutputReport = entity({
  ...reportFields,
  chartXList: cellsOf(entity({ title: textOrEmpty })),
  chartYList: cellsOf(entity({ value: real })),
});
export type OutputReport = RecordOf<typeof OutputReport>;
