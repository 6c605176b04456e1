import { cellsOf, entity, listOf, raw, real, text, type RecordOf } from '@/core_kit/json/entity';

const DataEntity = entity({ value: text, color: text });
const ReportCateEntity = entity({ title: text, titleId: text });

/** A row. */
export const ReportDataEntity = entity({
  name: text,
  data: cellsOf(DataEntity),
  rId: text,
  maxValue: real,
  avgValue: real,
  fixId: text,
});
export type ReportDataEntity = RecordOf<typeof ReportDataEntity>;

export const reportFields = {
  reportCate: cellsOf(ReportCateEntity),
  reportData: listOf(ReportDataEntity),
  reportChartArrays: listOf(raw),
};
/** A table that the server has laid out. Where the head has a cell more than the rows, the first column shows the rows' names. */
export const LmtReportEntity = entity(reportFields);
export type LmtReportEntity = RecordOf<typeof LmtReportEntity>;

/** One table from its pages; the titles are those of the first. */
export const joinPages = (pages: LmtReportEntity[]): LmtReportEntity | null =>
  pages[0] ? { ...pages[0], reportData: pages.flatMap(({ reportData }) => reportData ?? []) } : null;
